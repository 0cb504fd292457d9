using Sideline;

/// <summary>Has the lobby come up with the characters' screen on top.</summary>
public sealed class JumpToCharacters : Component
{
    protected override void OnStart()
    {
        if (UIContextMgr.IsEmpty())
        {
            UIContextMgr.PushNewContextOnPeek(new ZanraGame_MainContext());
        }

        UIContextMgr.PushNewContextOnPeek(new KoGameMyCharacterContext());
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameMain", "gameMain");
    }
}
