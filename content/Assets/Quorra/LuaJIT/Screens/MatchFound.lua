-- The window of a match that was found: who plays, who has confirmed, and how much time is left.
local AssetBundleLoader = import "AssetBundleLoader"
local Bar = import "Bar"
local CommonFunc = import "CommonFunc"
local DrawingView = import "DrawingView"
local Label = import "Label"
local Markup = import "Markup"
local MatchManager = import "MatchManager"
local PublicMatchData = import "PublicMatchData"

local MatchFound = Behaviour()

function MatchFound:OnCreated()
  local args = self.args
  args.target:AddClick(args.accept, self.OnAccept)
  args.target:AddClick(args.decline, self.OnDecline)
  self.bar = args.time:Get(Bar)
  EventManager.AddListener("Match_3V3Slot_Panel_SetPlayerSlot", self, self.Seat)
  EventManager.AddListener("Match_3V3Slot_Panel_SetPlayerConnect", self, self.MarkReady)
  EventManager.AddListener("Match_Panel_IEnumerator_Slider_Down", self, function(_, left) self.bar.Value = left end)
  EventManager.AddListener("Match_Panel_Hiding_Slider", self, function() args.time.Active = false end)
  EventManager.AddListener("Match_Panel_Init_3V3Guide_Panel", self, function()
    MatchManager.instance.isMyReady = false
  end)
  EventManager.AddListener("Match_Panel_Init_3V3Guide_ChangBtnListen", self, self.OfferGuidedMatch)
  EventManager.AddListener("Match_Panel_Init_3V3Guide_RevertBtnListen", self, self.OnDisabled)
end

-- A seat is seen once somebody sits in it, so the window fits two, four and six.
function MatchFound:OnEnabled()
  for index = 0, 5 do
    self:SeatAt(index).Active = false
  end
  self.args.time.Active, self.bar.Value = true, 1
  self:ShowButtons(true)
end

function MatchFound:OnDisabled()
  LuaMatchManager.robotConfirm = nil
end

function MatchFound:SeatAt(index)
  return self.args.sides:Find((index < 3 and "Home" or "Away") .. "/Seat" .. index)
end

function MatchFound:Seat(player)
  local seat = self:SeatAt(player.index)
  if not seat then return end
  if not seat.Active then self:ShowReady(seat, false) end
  seat.Active = true
  seat:Find("Name"):Get(Label).Text = Markup.Plain(player.name)
  seat:Find("Head"):Get(DrawingView).Drawing =
    AssetBundleLoader.LoadSprite("assets/zanralobby/res/images/usericon/" .. player.icon .. ".png")
  CommonFunc.LoadHeadFrame(seat:Find("Frame"):Get(DrawingView), player.frame)
end

-- Every seat passes the news on, with its own index.
function MatchFound:MarkReady(index, own)
  if index == own then self:ShowReady(self:SeatAt(index), true) end
end

function MatchFound:ShowReady(seat, isReady)
  seat:Find("Ready").Active, seat:Find("Waiting").Active = isReady, not isReady
end

function MatchFound:ShowButtons(areShown)
  local args = self.args
  args.accept.Active, args.decline.Active, args.waiting.Active = areShown, areShown, not areShown
end

function MatchFound:OfferGuidedMatch()
  LuaMatchManager.robotConfirm = function()
    local manager = MatchManager.instance
    manager.isMyReady = true
    self:ShowReady(self:SeatAt(manager._guide_myIndex - 1), true)
  end
end

function MatchFound:OnAccept()
  self:ShowButtons(false)
  if LuaMatchManager.robotConfirm then
    LuaMatchManager.robotConfirm()
  elseif PublicMatchData.Match_Index_1v1 ~= 0 or PublicMatchData.Match_Index_3v3_ai ~= 0 then
    MatchManager.instance:OnMatchReady()
  else
    MatchManager.instance:OnSixMatchReady()
  end
end

function MatchFound:OnDecline()
  if LuaMatchManager.robotConfirm then
    MatchManager.instance:SetRobotMatchObjActiveFalse()
  else
    MatchManager.instance:OnMatchCancel()
  end
end

return MatchFound
