-- Turns the arrow of a drop-down on the scene of widgets while a click has its list open.
local TourDropDown = Behaviour()

function TourDropDown:OnPointerClick(dropDown)
  self.args.arrow.Id = "up"
end

function TourDropDown:DestroyDropdownList(dropDown)
  self.args.arrow.Id = "down"
end

return TourDropDown
