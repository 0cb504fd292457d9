-- The window with what was won, where a script has opened it with a table of "title", "rewards" and "close".
local Rewards = Behaviour()

function Rewards:Open(given)
  local window = self.args.window
  window.title.Text = given.title or ""
  window:ShowRewards(given.rewards, given.close, true)
end

return Rewards
