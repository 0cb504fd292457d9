-- For a view that asks its script for nothing but to go on. The template has the table: a call of "Open" does to "view" what
-- stands there as text="UpdateUI; ShowSeasonInfo", and "Show(2, 1)" gets the call's second argument before its first.
local PassOn = Behaviour()

local function run(view, steps, ...)
  for step, order in steps:gmatch("([%w_]+)%(?([%d, ]*)") do
    local arguments, count = {}, 0
    for place in order:gmatch("%d+") do
      count = count + 1
      arguments[count] = select(tonumber(place), ...)
    end
    view[step](view, unpack(arguments, 1, count))
  end
end

return setmetatable(PassOn, {
  __index = function(behaviour, name)
    local steps = rawget(behaviour, "args")[name]
    return type(steps) == "string" and function(self, ...) run(self.args.view, steps, ...) end or nil
  end,
})
