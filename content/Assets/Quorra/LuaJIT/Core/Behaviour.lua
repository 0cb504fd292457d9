-- What the scripts of objects share.
local LuaTarget = import "LuaTarget"
local View = import "View"

local function ask(self, request, take, asker)
  Network.Ask(request, take, asker, View.Of(self.args.target))
end

-- The table that such a script fills and returns. What it listens to and has scheduled ends with its object.
function Behaviour()
  return { args = {}, Ask = ask, OnDestroyed = function() end }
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
