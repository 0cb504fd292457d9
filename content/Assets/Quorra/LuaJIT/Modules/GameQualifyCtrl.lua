-- The ladder: where the account stands on it, and the badges of its stages.
local CommonFunc = import "CommonFunc"
local DivisionDataManager = import "DivisionDataManager"
local HttpModule = import "HttpModule"
local LuaUtil = import "LuaUtil"
local Reply = import "Reply"
local UsersDataManager = import "UsersDataManager"
local Utile = import "Utile"

GameQualifyCtrl = {}

function GameQualifyCtrl.ChangeLargeRankIcon(icon, number, stage)
  CommonFunc.ChangeLargeRankIcon(icon, number, DivisionDataManager.instance:GetDivisionDataByStage(stage))
end

function GameQualifyCtrl.ChangeLittleRankIcon(icon, number, stage)
  local row = Config.GameRank.configs[stage]
  LuaUtil.ChangeRankIcon(row and stage or 0, icon, number)
  number.Object.Active = row ~= nil and row.rank_list ~= "-1"
end

local fromLobby, fromResult = 2, 4

local function goOn(from)
  if from == fromLobby then
    Utile.GetRankGameUserInfoAfter()
  elseif from == fromResult then
    local result = import("Ko_GameResult").instance
    if result then result:GetRankInfoAfter() end
  end
end

-- Fetches the account's standing. Then the lobby opens the ladder, and the result of a ranked match closes.
function GameQualifyCtrl.GetRankGameUserInfo(from, button)
  local session = UsersDataManager.instance.playUserData.sid
  Network.Ask(HttpModule.instance:GetRankGameUserInfo(session), function(detail, reply)
    UsersDataManager.OnSuccessGetRankUser(reply)
    -- The back end pays for a season that has ended as it tells of it.
    UsersDataManager.instance:ReadPurses(Reply.Detail(reply))
    UsersDataManager.now_dt = detail.nowdt
    goOn(from)
  end, button)
end
