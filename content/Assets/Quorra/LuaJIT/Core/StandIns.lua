local Log = import "Log"

-- A function that the program calls and whose screen is not built yet: it says so once and answers nothing.
function StandIn(name)
  return function()
    Log.WarnOnce(name .. " is not built yet.")
  end
end
