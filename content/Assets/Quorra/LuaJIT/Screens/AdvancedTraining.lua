-- The three sections of the advanced training.
local FunTag = import "FunTag"
local KoGameMainUIStart = import "KoGameMainUIStart"
local LobbyGuard = import "LobbyGuard"
local ZanraLobby2Game = import "ZanraLobby2Game"
local GameMode = import "ZanraLobby2Game+GameMode"

local AdvancedTraining = Behaviour()

function AdvancedTraining:Slots()
  local screen = self.args.screen
  return { screen.baseTrainSlot, screen.normalTrainSlot, screen.highTrainSlot }
end

function AdvancedTraining:Open()
  self:Pick(1)
  self:ReOpen()
end

function AdvancedTraining:ReOpen()
  local screen = self.args.screen
  screen:Ask(screen.context:GetAdvancedTrainingInfo(function()
    screen:InitUI()
    self:ClaimWhatIsDue()
  end))
end

-- Only a report leads to a reward, and that of a finished section may have come while this screen was away.
function AdvancedTraining:ClaimWhatIsDue()
  for _, slot in ipairs(self:Slots()) do
    local section = slot.data
    if section and section.IsFinished and not section.IsGetReward then
      self.args.screen.context:SetAdvanceTrainingInfo(section.ID, 1, 1, 1)
      return
    end
  end
end

function AdvancedTraining:Pick(number)
  for each, slot in ipairs(self:Slots()) do
    slot:Find("Picked").Active = each == number
  end
end

function AdvancedTraining:Choose(number)
  local section = self:Slots()[number].data
  if section and section.IsOpen then
    self:Pick(number)
  else
    KoGameMainUIStart.Toast("TipInfo44")
  end
end

function AdvancedTraining:OnSection1()
  self:Choose(1)
end

function AdvancedTraining:OnSection2()
  self:Choose(2)
end

function AdvancedTraining:OnSection3()
  self:Choose(3)
end

function AdvancedTraining:OnGo()
  if LobbyGuard.IsOpen(FunTag.Single_Teach) and LobbyGuard.IsIdle() then
    ZanraLobby2Game.Instance.gameMode = GameMode.BASIC_TRAINING
    self.args.screen:EnterGame()
  end
end

return AdvancedTraining
