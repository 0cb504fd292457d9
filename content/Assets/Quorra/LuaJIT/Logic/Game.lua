-- The program's door to the scripts. This file runs again at every visit of the title, so it keeps no state.
local AudioManager = import "AudioManager"

Game = Game or {}

local lobbyMusic = "lobby_groove"

function Game.EventSendMessage(event, ...)
  EventManager.SendMessage(event, ...)
end

-- A reply that no callback waits for is an event named by its tag: 2007 for the login, "ChatChannel" for chat.
function Game.SocketGetMessage(tag, text)
  EventManager.SendMessage(tag, text)
end

-- There is one track. Played once, it would leave a gap until the program asks for the next.
function Game.PlayLobbySound()
  AudioManager.Instance:PlayBGMClip(lobbyMusic)
end

-- The lobby's scene is about to be shown.
function Game.FindTutorial()
  EventManager.SendMessage("Game_FindTutorial")
end

-- The tutorial's last line was spoken.
function Game.SendFirstFight()
  EventManager.SendMessage("Game_FirstFight")
end

-- The player is sent back to the title: whoever repeats something for the lobby ends it.
function Game.ClearMessageEvery()
  EventManager.SendMessage("Game_LeftLobby")
end
