-- A seat of the custom room: how it looks, and what a click on it asks of the room.
local Ko_GameCustomMode = import "Ko_GameCustomMode"
local Localization = import "Localization"
local PublicGameData = import "PublicGameData"
local UsersDataManager = import "UsersDataManager"

local CustomSeat = Behaviour()

local function isComputer(member) return member.uid == 0 end
local function isOther(member) return member.uid > 0 and member.uid ~= UsersDataManager.instance.playUserData.uid end

function CustomSeat:OnCreated()
  local args = self.args
  args.target:AddClick(args.seat.Object, self.OnClick)
  args.target:AddClick(args.kick, self.OnKick)
end

function CustomSeat:SetData(member, isMaster)
  local args = self.args
  args.empty.Active, args.info.Active = not member, member ~= nil
  if member then
    args.card:Show(member)
    args.kick.Active = isComputer(member) or isMaster and isOther(member)
    args.line.Text = Localization.Localize(
      isComputer(member) and "READY_COMPUTER" or isOther(member) and "ROOM_SEAT_SWAP" or "SETUP_YOU")
  end
end

function CustomSeat:OnClick()
  local room, seat = Ko_GameCustomMode.instance, self.args.seat
  local member = seat:GetData()
  if not member or isComputer(member) then
    room:ChangeToNoUserPosition(seat)
    self:CheckTeams()
  elseif isOther(member) then
    room:ChangeToHasUserPosition(seat)
  end
end

function CustomSeat:OnKick()
  local room, seat = Ko_GameCustomMode.instance, self.args.seat
  if isComputer(seat:GetData()) and PublicGameData.teamId == 0 then
    room:SetMyLastPostionData(seat.index)
    self:CheckTeams()
  else
    room:KickOutUser(seat)
  end
end

function CustomSeat:CheckTeams()
  for team = 1, 2 do Ko_GameCustomMode.instance:CheckTeamByIndex(team) end
end

return CustomSeat
