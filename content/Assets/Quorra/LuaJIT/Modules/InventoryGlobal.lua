-- The way to the bag, whose contents are fetched first.
local HttpModule = import "HttpModule"
local KoBackpackContxt = import "KoBackpackContxt"
local UsersDataManager = import "UsersDataManager"
local Utile = import "Utile"

InventoryGlobal = {}

function InventoryGlobal.LoadAndOpen()
  local session = UsersDataManager.instance.playUserData.sid
  Network.Ask(HttpModule.instance:GetBackpackData(session), function(_, reply)
    KoBackpackContxt.ParseBackpack(reply)
    Utile.OnBackpack()
  end)
end
