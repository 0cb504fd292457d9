-- What scripts need of the back end's replies.
local Touchable = import "Touchable"
local View = import "View"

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

-- Has the reply to a request taken up, unless the view has gone or shows something else by then. "take" gets the reply's
-- detail and its text. The control that was pressed rests until the end, be it a reply, a refusal or a lost connection.
-- A script of an object asks with "self:Ask(request, take, asker)". What belongs to no view asks for the present screen.
function Network.Ask(request, take, asker, view)
  local function show(text) take(Network.Detail(text), text) end
  view = view or View.Present
  if view then
    view:AskForText(request, show, asker and asker:Get(Touchable))
  else
    request.successCallBack = show
  end
end
