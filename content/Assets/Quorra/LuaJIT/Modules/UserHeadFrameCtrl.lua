UserHeadFrameCtrl = { GetUserHeadFrame = StandIn "UserHeadFrameCtrl.GetUserHeadFrame" }
