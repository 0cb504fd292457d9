-- The runes that are sold, which the program calls crests.
local FunTag = import "FunTag"
local GameCrestContext = import "GameCrestContext"
local LobbyGuard = import "LobbyGuard"
local UIContextMgr = import "UIContextMgr"

HandleDataCommonCtrl = {}

function HandleDataCommonCtrl.GetCrestInfo()
  if LobbyGuard.IsOpen(FunTag.Function_Crest) then UIContextMgr.Push(GameCrestContext()) end
end

function HandleDataCommonCtrl.GetCrestDataFromConfigById(id)
  return { id = id, name = "RUNENAME" .. id }
end
