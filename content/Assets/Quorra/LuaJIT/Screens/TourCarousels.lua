-- Fills the two lists of the widgets' scene that take their items from a script.
local TourCarousels = Behaviour()

local function numbered(count)
  local items = {}
  for number = 1, count do items[number] = { number = number } end
  return items
end

function TourCarousels:OnStart()
  local args = self.args
  args.row:Init(numbered(12), args.item, function(index) args.number.Text = (index + 1) .. " / 12" end, false, 2)
  args.leaves:Init(numbered(14), args.leaf, 0, 4)
end

return TourCarousels
