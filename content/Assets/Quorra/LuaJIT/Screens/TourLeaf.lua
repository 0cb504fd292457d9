-- A page of cards on the widgets' scene.
local TourTile = import "TourTile"

local TourLeaf = Behaviour()

function TourLeaf:SetData(items)
  for index, tile in each(self.args.target.Object:GetAllInChildren(TourTile, true)) do
    tile.Object.Active = index < #items
    if index < #items then tile:Show(items[index].number) end
  end
end

return TourLeaf
