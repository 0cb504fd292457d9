QuipMomentGlobal = {}

-- The highlights of a match are left.
function QuipMomentGlobal.StopRecord()
  EventManager.SendMessage("Highlight_Stopped")
end
