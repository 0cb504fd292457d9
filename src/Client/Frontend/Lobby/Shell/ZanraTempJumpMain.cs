using Sideline;

/// <summary>Stands between match and lobby, so that nothing of the one is left when the other begins.</summary>
public sealed class ZanraTempJumpMain : Component
{
    /// <summary>Who has played without a login came from the title.</summary>
    protected override void OnStart()
    {
        string scene = UsersDataManager.instance.playUserData.sid.Length > 0 ? "gameMain" : "title";
        UISceneMgr.instance.LoadSceneWithBundlePath($"assets/zanralobby/scene/{scene}", scene);
    }
}
