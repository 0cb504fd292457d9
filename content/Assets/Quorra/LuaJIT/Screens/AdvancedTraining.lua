-- The three sections of the course.
local FunTag = import "FunTag"
local KoGameMainUIStart = import "KoGameMainUIStart"
local LobbyGuard = import "LobbyGuard"
local ZanraLobby2Game = import "ZanraLobby2Game"
local GameMode = import "ZanraLobby2Game+GameMode"
local Settings = import "GlobalConfigureManager"

local stars = 3

local AdvancedTraining = Behaviour()

function AdvancedTraining:Slots()
  local screen = self.args.screen
  return { screen.baseTrainSlot, screen.normalTrainSlot, screen.highTrainSlot }
end

-- Whoever comes back from a match finds a new screen that only reopens.
function AdvancedTraining:Open()
  self:ReOpen()
end

function AdvancedTraining:ReOpen()
  local screen = self.args.screen
  self:Pick(self.picked or Settings.BASIC_TRAINING_SUB_TYPE)
  screen:Ask(screen.context:GetAdvancedTrainingInfo(function()
    screen:InitUI()
    if not self:ReportLessons() then self:ClaimWhatIsDue() end
  end))
end

local function count(list)
  local number = 0
  for _, isPassed in each(list) do if isPassed then number = number + 1 end end
  return number
end

-- Each third of a section's lessons earns a star. The lessons only note which of them have been passed.
function AdvancedTraining:ReportLessons()
  local number, lessons = Settings.BASIC_TRAINING_SUB_TYPE, Settings.BASIC_TRAINING_INIT_SMALL_TYPELIST
  local section = self:Slots()[number].data
  local earned = math.floor(count(lessons) * stars / math.max(#lessons, 1))
  if not section or earned <= count(section:ToAdvanceTrain()) then return false end

  local function star(place) return earned >= place and 1 or 0 end
  self.args.screen.context:SetAdvanceTrainingInfo(number, star(1), star(2), star(3))
  return true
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
  self.picked = number
  for each, slot in ipairs(self:Slots()) do
    slot:Find("Picked").Active = each == number
  end
end

-- Whoever has finished a section is offered the next, unless he has chosen one himself.
function AdvancedTraining:PickNext()
  local last = self:Slots()[Settings.BASIC_TRAINING_SUB_TYPE].data
  if self.hasChosen or not (last and last.IsFinished) then return end

  for number, slot in ipairs(self:Slots()) do
    local section = slot.data
    if section and section.IsOpen and not section.IsFinished then
      self:Pick(number)
      return
    end
  end
end

function AdvancedTraining:Choose(number)
  local section = self:Slots()[number].data
  if section and section.IsOpen then
    self.hasChosen = true
    self:Pick(number)
  else
    KoGameMainUIStart.Toast("STORY_CLOSED", section and section.Reason or "")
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
  if LobbyGuard.IsOpen(FunTag.Function_Train) and LobbyGuard.IsIdle() then
    if Settings.BASIC_TRAINING_SUB_TYPE ~= self.picked then
      Settings.BASIC_TRAINING_SUB_TYPE = self.picked
      Settings.BASIC_TRAINING_INIT_SMALL_TYPELIST:Clear()
    end
    ZanraLobby2Game.Instance.gameMode = GameMode.BASIC_TRAINING
    self.args.screen:EnterGame()
  end
end

return AdvancedTraining
