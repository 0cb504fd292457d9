-- The moments at which the top bar can move with a screen. Listeners get the screen's context.
TopMainAniPlay = {}

function TopMainAniPlay.TopMainAnimationOpened(context)
  EventManager.SendMessage("TopMain_ScreenOpened", context)
end

function TopMainAniPlay.TopMainAnimationClosed(context)
  EventManager.SendMessage("TopMain_ScreenClosed", context)
end
