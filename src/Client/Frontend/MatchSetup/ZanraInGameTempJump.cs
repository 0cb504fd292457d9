using Sideline;

/// <summary>Stands between lobby and match, so that nothing of the one is left when the other begins.</summary>
public sealed class ZanraInGameTempJump : Component
{
    protected override void OnCreated() => GameMarquee.Dismiss();

    protected override void OnStart()
        => UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanragame/scenes/game", "Game");
}
