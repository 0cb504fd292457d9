using Quorra;
using Sideline;

/// <summary>Stands between lobby and match, so that nothing of the one is left when the other begins.</summary>
public sealed class ZanraInGameTempJump : Component
{
    private static readonly string[] s_kept = ["assets/zanragame/res/uiresources/prefabs/gameui.prefab.bd"];

    protected override void OnCreated() => GameMarquee.Dismiss();

    protected override void OnStart()
    {
        // The lobby has loaded the match's interface ahead of time.
        ResourceManager.Instance.UnloadAllBundlesExcept(unloadAllLoadedObjects: true, s_kept);
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanragame/scenes/game", "Game");
    }
}
