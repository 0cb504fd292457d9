-- What scripts need of the back end's replies.
Network = {}

function Network.Start()
  EventManager.SendMessage("Network_Start")
end

function Network.Unload()
  EventManager.SendMessage("Network_Unload")
end

local function withoutNulls(value)
  if value == cjson.null then return nil end
  if type(value) == "table" then
    for key, item in pairs(value) do value[key] = withoutNulls(item) end
  end
  return value
end

-- The "detail" of a reply or a push. To pass a reply on, pass its text: cjson would write an empty list as an object.
function Network.Detail(text)
  local first = withoutNulls(cjson.decode(text))[1]
  return first and first.detail
end
