-- The window of rules. It is given the three texts, so that a patch can change what it shows.
local GameRule = Behaviour()

function GameRule:Open()
  self.args.window:UpdateUI()
end

return GameRule
