-- Brings the news of a party to its room, for as long as that is shown.
local TeamReady = Behaviour()

function TeamReady:OnEnabled()
  local party = self.args.party
  EventManager.AddListener("TeamReady_TeamInfoListUpdate", self, function(_, members) party:ShowMembers(members) end)
  EventManager.AddListener("TeamReady_HideReturnBtn", self, function() party:ShowQueued(true) end)
  EventManager.AddListener("TeamReady_ShowReturnBtn", self, function() party:ShowQueued(false) end)
  EventManager.AddListener("TeamReady_FriendRefuseInvite", self, function(_, uid) party:ShowRefusal(uid) end)
end

function TeamReady:OnDisabled()
  EventManager.RemoveOwner(self)
end

return TeamReady
