local HqChatSocket = import "HqChatSocket"

GameChatData = GameChatData or {}

-- The player has joined a party, and with it its chat.
function GameChatData.SendMessage_Connect_Room()
  HqChatSocket.instance:SetTeamChannel()
  EventManager.SendMessage("Chat_JoinedRoom")
end
