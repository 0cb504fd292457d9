local CommonFunc = import "CommonFunc"
local KoPOPWINMgr = import "KoPOPWINMgr"
local LuaUtil = import "LuaUtil"
local ShareWinContext = import "ShareWinContext"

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

-- The picture was taken a moment ago.
function CommonUlities.ShowShareWin()
  KoPOPWINMgr.ShowPOPWin(ShareWinContext(CommonFunc.GetDefaultFilePath() .. "Shot4Share.jpg"))
end
