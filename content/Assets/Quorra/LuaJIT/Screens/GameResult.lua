-- The result of a match: it waits for its rows, and then reports a duel of one position.
local GameResult = Behaviour()

function GameResult:Open()
  local screen = self.args.screen
  screen:Run(screen:ResultDataInit(), "ResultDataInit")
end

function GameResult:Ready()
  local screen = self.args.screen
  local result = screen.resultDataLoader
  if result and not result.canBack and #result.Herolist == 2 then
    screen.strongestData1, screen.strongestData2 = result.Herolist[0], result.Herolist[1]
    screen:GetStrongestGameEnd()
  end
end

return GameResult
