ZanraLuaFuncUtil = {}

-- The back end has news for the top bar. Listeners get the push's "detail".
function ZanraLuaFuncUtil.OnTopMainMessageUpdate(text)
  EventManager.SendMessage("TopMain_MessageUpdate", Network.Detail(text))
end
