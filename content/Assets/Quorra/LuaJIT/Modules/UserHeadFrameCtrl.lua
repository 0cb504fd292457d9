-- The way to the account's heads and frames.
UserHeadFrameCtrl = {}

function UserHeadFrameCtrl.GetUserHeadFrame() import("UserHeadFrame").Enter() end
