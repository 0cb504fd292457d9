using Sideline;

/// <summary>Has the lobby come up with another screen on top. Who comes from a match leaves its result.</summary>
public sealed class JumpToScreen : Component
{
    /// <summary>One of <see cref="ScenceOpen.Screen"/>.</summary>
    public int Number;

    protected override void OnStart()
    {
        if (UIContextMgr.IsEmpty())
        {
            UIContextMgr.PushNewContextOnPeek(new ZanraGame_MainContext());
        }

        if (UIContextMgr.GetCurrentUIContext() is Ko_GameResultContext)
        {
            UIContextMgr.RemoveCurrentContxt();
        }

        if (ScenceOpen.GetUIContext(Number) is { } screen && UIContextMgr.GetCurrentUIContext()?.LoadPath != screen.LoadPath)
        {
            UIContextMgr.PushNewContextOnPeek(screen);
        }

        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameMain", "gameMain");
    }
}
