-- The way to the card of an account, for whoever knows only its number.
GameHttpMgr = {}

function GameHttpMgr.GetAccountInfo(uid) import("MyUserInfo").ShowOf(uid) end
