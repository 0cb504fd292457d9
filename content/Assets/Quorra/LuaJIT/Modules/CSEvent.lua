local GameProcess = import "GameProcess"
local LuaUtil = import "LuaUtil"

CSEvent = {}

-- Every visit of the title initialises the resources, which puts the language back to its default.
function CSEvent.OnGameEnter()
  local language = GameProcess.ChosenLanguage
  if language then
    LuaUtil.SetLocalUserDataLanguage(LuaUtil.EnumToInt(language))
  end
  EventManager.SendMessage("Game_Enter")
end
