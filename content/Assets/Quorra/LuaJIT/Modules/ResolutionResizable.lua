local Engine = import "Engine"

ResolutionResizable = {}

local designedAspect = 16 / 9

-- The players of the loading screen shrink to fit a window that is narrower than they were laid out for.
function ResolutionResizable.GetLoadingScale()
  local size = Engine.Current.ScreenSize
  return math.min(1, size.x / size.y / designedAspect)
end
