GameHttpMgr = { GetAccountInfo = StandIn "GameHttpMgr.GetAccountInfo" }
