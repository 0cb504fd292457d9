-- Newcomers: what the tutorial gives, and the way from it into the first match.
local LuaUtil = import "LuaUtil"
local PublicGameData = import "PublicGameData"
local Reply = import "Reply"
local RewardData = import "RewardData"
local UsersDataManager = import "UsersDataManager"

Guides = {}

-- Whoever has these behind him may be greeted with offers when he comes to the lobby.
local stepsOfTutorial = { 1000, 10, 30, 50, 60, 70, 100, 120 }

-- The list of all gifts has the form of a reply: by their steps.
EventManager.AddListener("InGameReward", Guides, function(_, text)
  local gifts = Reply.Detail(text)
  for step in pairs(Network.Detail(text)) do
    local rewards = RewardData.ParseRewardJsonList(Reply.Field(gifts, step))
    LuaUtil.DictionarySet(PublicGameData.guideReward, tonumber(step), rewards)
  end
end)

-- The tutorial ends while its match still stands, so the lobby has to be told later.
EventManager.AddListener("Game_FirstFight", Guides, function() Guides.isReadyToPlay = true end)

function Guides.TakeFirstFight()
  local isReady = Guides.isReadyToPlay
  Guides.isReadyToPlay = nil
  return isReady
end

function Guides.EndTutorial()
  local done = UsersDataManager.GuideIDList
  done:Clear()
  for _, step in ipairs(stepsOfTutorial) do done:Add(step) end
end
