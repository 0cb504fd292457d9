-- Work for later, in seconds of the game's scaled time. Like a listener it has an owner, who is its argument.
local Driver = import "Schedule"

Schedule = {}

local now = 0
local jobs = {}

local function add(seconds, interval, owner, call)
  Driver.InsertScheduleChunk()
  jobs[#jobs + 1] = { due = now + seconds, interval = interval, owner = owner, call = call }
end

function Schedule.After(seconds, owner, call)
  add(seconds, nil, owner, call)
end

function Schedule.Every(seconds, owner, call)
  add(seconds, seconds, owner, call)
end

-- Ends all the work of an owner, or only that of one function.
function Schedule.Cancel(owner, call)
  for _, job in ipairs(jobs) do
    if job.owner == owner and (call == nil or job.call == call) then job.call, job.owner = nil end
  end
end

function Schedule.Update()
  for i = 1, #jobs do
    local job = jobs[i]
    local call = job.call
    if call and job.due <= now then
      -- Settled before the call, so that work which fails is not tried again every frame.
      if job.interval then job.due = math.max(job.due + job.interval, now) else job.call = nil end
      call(job.owner)
    end
  end
  for i = #jobs, 1, -1 do
    if not jobs[i].call then table.remove(jobs, i) end
  end
end

-- The program calls this every frame.
function Update(scaledSeconds, realSeconds)
  now = now + scaledSeconds
end
