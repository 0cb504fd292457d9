-- The ladder's stages as scripts read them, out of the program's own list.
local DivisionDataManager = import "DivisionDataManager"

Config = Config or {}

local function rowOf(_, stage)
  local division = DivisionDataManager.instance:GetDivisionDataByStage(stage)
  return division and {
    stage = stage,
    icon = division.icon + 1, -- picture 0 is that of a player without a rank
    rank_list = tostring(division.rank_list > 0 and division.rank_list or -1),
  }
end

Config.GameRank = { configs = setmetatable({}, { __index = rowOf }) }
