-- Activities are things that the lobby offers for a time. The only one is ranked play, whose season never ends.
GameActivityMgr = {}

-- The main screen says before its news whether anything is special today: only then a board greets the player.
GameActivityCtrl = {
  CheckIfAllNotShow = true, ifProfitLoginAll = false, ifFirstPay = false, ifReceivedFirstReward = false,
}

local rankedPlay = 16
local opensAt = { [rankedPlay] = "00:00" }

function GameActivityMgr.CheckActivityOpen(activity)
  return opensAt[activity] ~= nil
end

-- Whether it deserves a red dot while it runs: what never ends is no news.
function GameActivityMgr.CheckActivityGoing(activity)
  return false
end

function GameActivityMgr.GetActivityStart(activity)
  return opensAt[activity] or ""
end

-- 1 while it runs.
function GameActivityMgr.CheckActivityStatus(activity)
  return opensAt[activity] and 1 or 0
end
