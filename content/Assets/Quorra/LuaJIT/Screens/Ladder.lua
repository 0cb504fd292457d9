-- The ladder.
local HttpModule = import "HttpModule"
local UsersDataManager = import "UsersDataManager"

local Ladder = Behaviour()

function Ladder:Open()
  local ladder = self.args.ladder
  ladder:ShowPanel()
  -- Else the last season's reward would be shown again at every return to this screen.
  UsersDataManager.last_rank = 0
  self:Ask(HttpModule.instance:RankGameFriendList(UsersDataManager.instance.playUserData.sid), function(_, reply)
    ladder:OnSuceessRankFriendInfo(reply)
  end)
end

return Ladder
