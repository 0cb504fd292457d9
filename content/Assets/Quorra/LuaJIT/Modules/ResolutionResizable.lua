ResolutionResizable = {}

-- Whatever the window's shape, a canvas is as wide as the players of the loading screen need it.
function ResolutionResizable.GetLoadingScale()
  return 1
end
