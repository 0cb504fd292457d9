-- Switches that the program reads, and the kind of the party that the player has joined.
GameData = { IsShowPrerogative = true, IsShieldGrade = false }

function GameData.SetRegionLeague(isOn)
  GameData.IsRegionLeague = isOn
end

function GameData.SetCloneMode(isOn)
  GameData.IsCloneMode = isOn
end

function GameData.SetClubMode(isOn)
  GameData.IsClubMode = isOn
end

local function leaveParty(data)
  data.IsRegionLeague, data.IsCloneMode, data.IsClubMode = false, false, false
end

leaveParty(GameData)
EventManager.AddListener("GameData_Clear", GameData, leaveParty)
