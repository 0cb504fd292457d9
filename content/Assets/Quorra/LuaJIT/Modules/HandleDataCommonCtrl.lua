-- Crests, which nobody has: their place in the lobby is closed, and all bear one name.
local FunTag = import "FunTag"
local LobbyGuard = import "LobbyGuard"

HandleDataCommonCtrl = {}

-- Says that the place is closed.
function HandleDataCommonCtrl.GetCrestInfo()
  LobbyGuard.IsOpen(FunTag.Function_Crest)
end

function HandleDataCommonCtrl.GetCrestDataFromConfigById(id)
  return { id = id, name = "CREST_NAME" }
end
