-- The choice of matches against people: its way to the custom room.
local FunTag = import "FunTag"
local Ko_GameCustomModeContext = import "Ko_GameCustomModeContext"
local LobbyGuard = import "LobbyGuard"
local SinglePlay = import "SinglePlay"
local UIContextMgr = import "UIContextMgr"

local RookieMode = Behaviour()

function RookieMode:OnCreated()
  self.args.target:AddClick(self.args.custom, self.OnCustomRoom)
end

function RookieMode:OnCustomRoom()
  if LobbyGuard.IsOpen(FunTag.Battle_Room) and LobbyGuard.IsIdle() then
    SinglePlay.ForAnyPosition()
    UIContextMgr.Push(Ko_GameCustomModeContext())
  end
end

return RookieMode
