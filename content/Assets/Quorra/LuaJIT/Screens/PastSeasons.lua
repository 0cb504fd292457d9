-- The player's past seasons.
local PastSeasons = Behaviour()

function PastSeasons:Open()
  self.args.screen:UpdateUI()
  self.args.screen:ShowSeasonInfo()
end

return PastSeasons
