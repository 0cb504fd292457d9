-- For a window that nobody needs yet: it shows what it was handed.
local Handed = Behaviour()

function Handed:Open(value) self.args.words.Text = tostring(value or "") end

return Handed
