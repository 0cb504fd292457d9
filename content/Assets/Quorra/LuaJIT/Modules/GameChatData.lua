local ChatLog = import "ChatLog"
local HqChatSocket = import "HqChatSocket"

GameChatData = GameChatData or {}

-- The player has joined a party, and with it its chat.
function GameChatData.SendMessage_Connect_Room()
  HqChatSocket.instance:SetTeamChannel()
  ChatLog.ForgetParty()
  EventManager.SendMessage("Chat_JoinedRoom")
end

EventManager.AddListener("ChatChannel", GameChatData, function(_, text) ChatLog.Hear(text) end)
