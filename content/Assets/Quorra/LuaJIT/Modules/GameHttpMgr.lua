-- The way to the card of an account, for whoever knows only its number.
GameHttpMgr = {}

-- A card comes back while its screen does, and only one that is there can ask for it.
function GameHttpMgr.GetAccountInfo(uid)
  Schedule.After(0, GameHttpMgr, function() import("MyUserInfo").ShowOf(uid) end)
end
