-- The one bus of the scripts. An event is a name, or the tag of a reply from the back end.
-- A listener belongs to an owner, who has one for each event: adding again replaces it, so nothing is heard twice.
EventManager = {}

-- By event. A list is replaced rather than changed, so that listeners may come and go while it is being told.
local listeners = {}

function EventManager.RemoveListener(event, owner)
  local kept = {}
  for _, listener in ipairs(listeners[event] or {}) do
    if listener.owner == owner then
      listener.call = nil
    else
      kept[#kept + 1] = listener
    end
  end
  listeners[event] = kept[1] and kept
  return kept
end

-- The function is called with its owner and the event's values.
function EventManager.AddListener(event, owner, call)
  assert(owner ~= nil and type(call) == "function", "A listener needs an owner and a function.")
  local list = EventManager.RemoveListener(event, owner)
  list[#list + 1] = { owner = owner, call = call }
  listeners[event] = list
end

function EventManager.RemoveOwner(owner)
  for event in pairs(listeners) do
    EventManager.RemoveListener(event, owner)
  end
end

function EventManager.SendMessage(event, ...)
  local list = listeners[event]
  for i = 1, list and #list or 0 do
    local listener = list[i]
    if listener.call then listener.call(listener.owner, ...) end
  end
end

function __DispatchLuaEvent(event, ...)
  EventManager.SendMessage(event, ...)
end
