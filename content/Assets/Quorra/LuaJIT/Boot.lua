-- Runs once, when the scripts start. After it every function exists that the program calls by name.

require "Core.Values"
require "Core.Collections"
require "Core.EventManager"
require "Core.Schedule"
require "Core.Behaviour"
require "Logic.Game"

-- The build writes this list: every file under Modules/.
for _, module in ipairs(require "ModuleList") do
  require(module)
end
