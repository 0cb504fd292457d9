-- The player's last ranked matches.
local RecentGames = Behaviour()

function RecentGames:Open()
  self.args.screen:ShowRecentInfo()
end

return RecentGames
