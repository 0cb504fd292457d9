local Announcement = Behaviour()

function Announcement:Open()
  self.args.window:ShowGameAnnounce()
end

return Announcement
