-- News of the player's place on the ladder.
local RankNews = Behaviour()

function RankNews:Open(message, title, stage)
  local window = self.args.window
  window.txt_Message.Text = message
  window.txt_title.Text = title ~= "" and title or import("Localization").Localize("TROPHYTITLE1")
  GameQualifyCtrl.ChangeLargeRankIcon(window.promotion_icon, window.promotionNum_icon, stage)
end

return RankNews
