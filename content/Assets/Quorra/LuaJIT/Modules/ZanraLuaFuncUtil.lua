local Reply = import "Reply"
local RewardData = import "RewardData"

ZanraLuaFuncUtil = {}

-- The back end has news for the top bar. Listeners get the push's "detail".
function ZanraLuaFuncUtil.OnTopMainMessageUpdate(text)
  EventManager.SendMessage("TopMain_MessageUpdate", Network.Detail(text))
end

-- Credits the "rewards" of a reply to the account as the client knows it.
function ZanraLuaFuncUtil.GetRewards(text)
  RewardData.GetRewardDataList(RewardData.ParseRewardJsonList(Reply.Field(Reply.Detail(text), "rewards")))
end
