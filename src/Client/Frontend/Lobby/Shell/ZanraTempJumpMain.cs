using Sideline;

/// <summary>Stands between match and lobby, so that nothing of the one is left when the other begins.</summary>
public sealed class ZanraTempJumpMain : Component
{
    protected override void OnStart()
        => UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameMain", "gameMain");
}
