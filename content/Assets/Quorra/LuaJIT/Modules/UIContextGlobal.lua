-- Every screen tells of its life here. Whoever cares listens, and gets the screen's context.
local KoNoScenceWinMgr = import "KoNoScenceWinMgr"

UIContextGlobal = {}

function UIContextGlobal.PrepareUI(context)
  EventManager.SendMessage("Screen_Preparing", context)
end

function UIContextGlobal.OpenUI(context)
  KoNoScenceWinMgr.CachedUIOverload()
  EventManager.SendMessage("Screen_Opened", context)
end

function UIContextGlobal.ReopenUI(context)
  EventManager.SendMessage("Screen_Reopened", context)
end
