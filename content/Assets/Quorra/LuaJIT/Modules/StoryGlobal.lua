-- The story: what the back end says of it, and the way to its screens.
local CommonData = import "CommonData"
local HttpModule = import "HttpModule"
local Loader = import "ZanraGameStoryDataLoader"
local StoryGameMode = import "ZanraLobby2Game+StoryGameMode"
local UIContextMgr = import "UIContextMgr"

StoryGlobal = {}

local storyResult = 82

function StoryGlobal.LoadAndOpen()
  Network.Ask(HttpModule.instance:GetStoryInfo(), function(_, reply)
    -- The chapters hold their texts, and the language may be another by now.
    Loader.LoadStoryMapData()
    Loader.ReadProgress(reply)
    UIContextMgr.Push(import("StoryScreenContext")())
  end)
end

function StoryGlobal.OnReceiveStoryResult(reply, result)
  Loader.ReadProgress(reply)
  result:ReadStoryEarnings(reply)
  result:GetStoryDataAfter()
  UIContextMgr.NotifyCurrentUIUpdate()
end

-- A story match lasts until its result is left. Whichever way the player leaves it or the match, another screen opens.
local function endMatch(_, screen)
  if screen and screen.ID ~= storyResult then
    CommonData.storyGameMode, CommonData.story_stage = StoryGameMode.None, nil
  end
end

EventManager.AddListener("Screen_Opened", StoryGlobal, endMatch)
EventManager.AddListener("Screen_Reopened", StoryGlobal, endMatch)
