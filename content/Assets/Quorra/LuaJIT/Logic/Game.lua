-- The program's door to the scripts. This file runs again at every visit of the title: what lasts belongs to Game.
local AudioManager = import "AudioManager"

Game = Game or {}

-- Lobby_BG1 is the title's.
local lobbySongs = { "lobby_groove", "corner_shop", "Lobby_BG1" }

function Game.EventSendMessage(event, ...)
  EventManager.SendMessage(event, ...)
end

-- A reply that no callback waits for is an event named by its tag: 2007 for the login, "ChatChannel" for chat.
function Game.SocketGetMessage(tag, text)
  EventManager.SendMessage(tag, text)
end

-- The program asks again at the end of each song, and whenever the lobby opens.
function Game.PlayLobbySound()
  Game.lobbySong = (Game.lobbySong or 0) % #lobbySongs + 1
  AudioManager.Instance:PlayLobbyBGMClip(lobbySongs[Game.lobbySong])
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
