-- Brings the chat to the strip of the ready room.
local ReadyChat = Behaviour()

function ReadyChat:OnCreated()
  EventManager.AddListener("ChatChannel", self, function(_, text) self.args.chat:Hear(text) end)
end

return ReadyChat
