local LuaUtil = import "LuaUtil"

CommonUlities = CommonUlities or {}

-- The account is left: every module forgets what it knew of it.
function CommonUlities.ClearPublicData()
  EventManager.SendMessage("GameData_Clear")
end

-- A screen was thrown out of the cache, and with it its script's tables.
function CommonUlities.UnloadAssets(path, kind)
  collectgarbage("step")
end

function CommonUlities.ShowUIPopWinOK(message)
  LuaUtil.ShowPopWinOK(message)
end

CommonUlities.ShowShareWin = StandIn "CommonUlities.ShowShareWin"
