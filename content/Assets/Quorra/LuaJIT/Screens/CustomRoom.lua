-- Brings the news of a custom room to its screen, for as long as that is shown.
local KoGameMainUIStart = import "KoGameMainUIStart"
local Localization = import "Localization"
local MatchManager = import "MatchManager"
local UsersDataManager = import "UsersDataManager"

local CustomRoom = Behaviour()

function CustomRoom:OnCreated()
  self.args.target:AddClick(self.args.back, self.OnLeave)
end

function CustomRoom:OnEnabled()
  local room = self.args.room
  EventManager.AddListener("TeamReady_TeamInfoListUpdate", self, self.ShowMembers)
  EventManager.AddListener("TeamReady_FriendRefuseInvite", self, function(_, uid) room:FriendRefuseInvite(uid) end)
  EventManager.AddListener("TeamReady_ExchangePos", self, function() room:OnSuccessExchangePos() end)
  EventManager.AddListener("TeamReady_ResetInvitePos", self, function() room:ResetInvitePos() end)
  EventManager.AddListener("TeamReady_ApplyCountDown", self, function() KoGameMainUIStart.Toast("ROOM_SWAP_ASKED") end)
  EventManager.AddListener("TeamReady_ExitCustomMode", self, self.OnSentOut)
  self:ShowObstacle("ROOM_ALONE")
end

function CustomRoom:OnDisabled()
  EventManager.RemoveOwner(self)
end

-- The start button, or in its place why there is none.
function CustomRoom:ShowObstacle(key)
  self.args.room.startGameObj.Active = not key
  self.args.hint.Text = key and Localization.Localize(key) or ""
end

-- The room itself offers the start only to six. The back end lets the computer play for those who are missing.
function CustomRoom:ShowMembers(members)
  local room, people, isMaster = self.args.room, 0, false
  room:UpdateTeamMembers(members)
  room:CheckTeamByIndex(1)
  room:CheckTeamByIndex(2)
  room:ShowPeople()
  for _, member in each(members) do
    people = people + 1
    isMaster = isMaster or member.master == 1 and member.uid == UsersDataManager.instance.playUserData.uid
  end
  self:ShowObstacle(people < 2 and "ROOM_ALONE" or not isMaster and "PARTY_WAITING" or nil)
end

function CustomRoom:OnLeave()
  self.args.room:OnReturnMain()
  self.args.room:Back()
end

function CustomRoom:OnSentOut()
  MatchManager.instance.beKickPop = false
  self.args.room:ExistCustomMode()
  self.args.room:Back()
end

return CustomRoom
