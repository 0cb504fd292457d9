local AssetBundleLoader = import "AssetBundleLoader"
local PublicGameData = import "PublicGameData"
local SceneLoading = import "SceneLoading"
local StoryRoll = import "StoryRoll"
local UISceneMgr = import "UISceneMgr"

FirstLogin = {}

local function starter(id, showOff)
  local roll = StoryRoll()
  roll.init_play_id = tonumber(id)
  roll.action_animation = showOff
  return roll
end

-- An account has its name, but not yet the second of its two first characters.
function FirstLogin.ChooseStarter()
  local rules = AssetBundleLoader.LoadTextAsset("assets/zanralobby/text/tables/", "rules.csv").Text
  local forward, guard, centre = rules:match("starter_choices,(%d+)|(%d+)|(%d+)")
  PublicGameData.FRoll = starter(forward, "celebrate_fist")
  PublicGameData.GRoll = starter(guard, "celebrate_point")
  PublicGameData.CRoll = starter(centre, "celebrate_flex")
  UISceneMgr.instance:LoadSceneAsync("gameInit", SceneLoading.LoadingType.None)
end
