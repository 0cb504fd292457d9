local CommonFunc = import "CommonFunc"
local DivisionDataManager = import "DivisionDataManager"
local LuaUtil = import "LuaUtil"

GameQualifyCtrl = GameQualifyCtrl or {}

function GameQualifyCtrl.ChangeLargeRankIcon(icon, number, stage)
  CommonFunc.ChangeLargeRankIcon(icon, number, DivisionDataManager.instance:GetDivisionDataByStage(stage))
end

function GameQualifyCtrl.ChangeLittleRankIcon(icon, number, stage)
  local row = Config.GameRank.configs[stage]
  LuaUtil.ChangeRankIcon(row and stage or 0, icon, number)
  number.Object.Active = row ~= nil and row.rank_list ~= "-1"
end
