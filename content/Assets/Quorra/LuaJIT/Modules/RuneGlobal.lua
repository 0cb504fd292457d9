-- What the runes add in matches against the computer. Every match takes the list with it, so each screen fills it anew.
local LuaUtil = import "LuaUtil"
local RuneDataManager = import "RuneDataManager"

RuneGlobal = {}

function RuneGlobal.Prepare()
  local bonuses = {}
  for _, rune in each(RuneDataManager.EquippedRunes) do
    bonuses[#bonuses + 1] = { ctype = rune.rating, value = rune.value }
  end
  LuaUtil.RestCrestDataForPVE(bonuses)
end

EventManager.AddListener("Screen_Opened", RuneGlobal, RuneGlobal.Prepare)
EventManager.AddListener("Screen_Reopened", RuneGlobal, RuneGlobal.Prepare)
