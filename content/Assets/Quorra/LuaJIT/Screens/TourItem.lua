-- An item of the centring row on the widgets' scene.
local TourItem = Behaviour()

function TourItem:SetData(item) self.args.tile:Show(item and item.number or 0) end
function TourItem:OnSetCenter() self.args.tile:Pick(true) end
function TourItem:OnSetAround() self.args.tile:Pick(false) end

return TourItem
