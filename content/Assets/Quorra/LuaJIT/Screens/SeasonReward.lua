-- What a stage gives at the end of a season.
local SeasonReward = Behaviour()

function SeasonReward:Open(showType, stage)
  self.args.window:Show(stage, showType)
end

return SeasonReward
