-- Brings the news of a party to its room, for as long as that is shown.
local KoGameMainUIStart = import "KoGameMainUIStart"
local Markup = import "Markup"

local TeamReady = Behaviour()

function TeamReady:OnEnabled()
  local party = self.args.party
  EventManager.AddListener("TeamReady_TeamInfoListUpdate", self, function(_, members) party:ShowMembers(members) end)
  EventManager.AddListener("TeamReady_HideReturnBtn", self, function() party:ShowQueued(true) end)
  EventManager.AddListener("TeamReady_ShowReturnBtn", self, function() party:ShowQueued(false) end)
  EventManager.AddListener("TeamReady_FriendRefuseInvite", self, function(_, uid, name)
    party:ShowRefusal(uid)
    KoGameMainUIStart.Toast("ROOM_REFUSED_BY", Markup.Plain(name))
  end)
end

function TeamReady:OnDisabled()
  EventManager.RemoveOwner(self)
end

return TeamReady
