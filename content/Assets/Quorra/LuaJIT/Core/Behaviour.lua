-- What the scripts of objects share.
local LuaTarget = import "LuaTarget"

-- The table that such a script fills and returns. What it listens to and has scheduled ends with its object.
function Behaviour()
  return { args = {}, OnDestroyed = function() end }
end

-- Its fields stay: the program calls this before a scene ends, and the script's last steps still read them.
function ClearLuaTable(behaviour)
  EventManager.RemoveOwner(behaviour)
  Schedule.Cancel(behaviour)
end

LuaTarget.postLuaTargetFunction = function(_, behaviour)
  local destroyed = rawget(behaviour, "OnDestroyed")
  if destroyed then
    function behaviour:OnDestroyed()
      ClearLuaTable(self)
      destroyed(self)
    end
  end
end
