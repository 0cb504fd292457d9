-- The offer of a crest: its name, or whatever else the window was opened with.
local CrestOffer = Behaviour()

function CrestOffer:ShowBuyInfo(offer)
  self.args.words.Text = tostring(offer or "")
end

return CrestOffer
