-- The modes that are played alone. A match against the computer asks for its difficulty before its players.
local CommonData = import "CommonData"
local CommonFunc = import "CommonFunc"
local FunTag = import "FunTag"
local GameAdvancedTrainingContext = import "GameAdvancedTrainingContext"
local LobbyGuard = import "LobbyGuard"
local SinglePlay = import "SinglePlay"
local UIContextMgr = import "UIContextMgr"
local GameMode = import "ZanraLobby2Game+GameMode"

local GameModeWindow = Behaviour()

local features = { Machine = FunTag.Single_Machine, Teach = FunTag.Single_Teach, Story = FunTag.Single_Story }

-- The lessons' card, which is unfolded again when the player comes back from there.
local lessons = 2

function GameModeWindow:Open()
  local screen = self.args.screen
  for name, feature in pairs(features) do
    local isClosed = CommonData.FindFunTag(feature)
    screen:Find(name .. "/forbidden").Active = isClosed
    CommonFunc.SetGrey(screen:Find(name .. "/icon"), isClosed)
  end
  self.args.difficulty:OnClose()
  screen:CloseAllBtn()

  -- Whoever has learned the game is to play his first match, and is led here already.
  local isReadyToPlay = Guides.TakeFirstFight()
  local wasThere = screen.SelectIndex == lessons and not isReadyToPlay
  if wasThere and not CommonData.FindFunTag(features.Teach) then screen:OnClickTeachMode()
  elseif not CommonData.FindFunTag(features.Machine) then screen:OnClickPVEMode() end
end

function GameModeWindow:Choose(mode)
  if LobbyGuard.IsIdle() then
    SinglePlay.Choose(mode)
    self.args.difficulty:ShowDifficultyLevel()
  end
end

function GameModeWindow:OnOne() self:Choose(GameMode.SINGLE_1ON1) end

function GameModeWindow:OnTwo() self:Choose(GameMode.SINGLE_2ON2) end

function GameModeWindow:OnThree() self:Choose(GameMode.SINGLE_3ON3) end

function GameModeWindow:OnCourse()
  UIContextMgr.Push(GameAdvancedTrainingContext())
end

return GameModeWindow
