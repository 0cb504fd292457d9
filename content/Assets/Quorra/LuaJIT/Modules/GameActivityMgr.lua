-- Activities are things that the lobby offers for a time: ranked play, whose season never ends, and the hours in which every
-- match pays double.
local DoubleHours = import "DoubleHours"

GameActivityMgr = {}

-- The main screen says before its news whether anything is special today: only then a board greets the player.
GameActivityCtrl = {
  CheckIfAllNotShow = true, ifProfitLoginAll = false, ifFirstPay = false, ifReceivedFirstReward = false,
}

local doubleHours, rankedPlay = 11, 16

function GameActivityMgr.CheckActivityOpen(activity)
  return activity == rankedPlay or activity == doubleHours and DoubleHours.AreNow
end

-- Whether it deserves a red dot while it runs: what never ends is no news.
function GameActivityMgr.CheckActivityGoing(activity)
  return activity == doubleHours and DoubleHours.AreNow
end

function GameActivityMgr.GetActivityStart(activity)
  if activity == doubleHours then return DoubleHours.Begin end
  return activity == rankedPlay and "00:00" or ""
end

-- 1 if it is to be announced: ranked play always, the hours until they begin.
function GameActivityMgr.CheckActivityStatus(activity)
  return (activity == rankedPlay or activity == doubleHours and DoubleHours.AreAhead) and 1 or 0
end
