-- What others ask of the result screen.
GameResultCtrl = {}

-- A player who follows his party into its next match leaves the result that he is looking at.
function GameResultCtrl.OnReturnMain()
  local screen = import("Ko_GameResult").instance
  if screen and screen.Object.Active then screen:OnExitGame() end
end
