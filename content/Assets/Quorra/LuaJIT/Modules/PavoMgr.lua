-- Hears the partner's account service.
PavoMgr = {}

-- The game is about to schedule its reminders: the last moment to add one.
function PavoMgr.CheckLocalPush()
  EventManager.SendMessage("Pavo_CheckLocalPush")
end

-- Its answers are events such as "Pavo_OnLoginCallBack", with the message and whether it went well.
for _, name in ipairs {
  "OnLoginCallBack", "OnLogoutCallBack", "OnGetMigrationCallBack", "OnConfirmMigrationCallBack", "OnRemoveUser",
} do
  PavoMgr[name] = function(...)
    EventManager.SendMessage("Pavo_" .. name, ...)
  end
end
