-- What a developer can do in the lobby. Every function of this table is a button of the panel.
local SceneLoading = import "SceneLoading"
local UISceneMgr = import "UISceneMgr"

local CheatModule = { args = {} }

local function goTo(scene)
  UISceneMgr.instance:LoadSceneAsync(scene, SceneLoading.LoadingType.FadeInOut)
end

function CheatModule:OpenMatchTool()
  goTo "gameTool"
end

function CheatModule:OpenDeveloperLobby()
  goTo "developerLobby"
end

return CheatModule
