CSEvent = {}

function CSEvent.OnGameEnter()
  EventManager.SendMessage("Game_Enter")
end
