using Sideline;

/// <summary>The lobby's area of further modes. Their scenes are not part of the game: bind no button to them.</summary>
public sealed class Ko_GameExtraMode : Component
{
    public TopMain? topMain;

    public void OnEnterStory() => Enter("gameStory");

    public void OnEnterSameProChallenge() => Enter("gameSameProfessionFight");

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void EnterSkillManager()
    {
    }

    /// <inheritdoc cref="EnterSkillManager"/>
    public void EnterRegularSeason()
    {
    }

    /// <inheritdoc cref="EnterSkillManager"/>
    public void ReturnMain()
    {
    }

    protected override void OnEnabled() => topMain.OrNull()?.UpdateUI();

    private static void Enter(string scene)
        => UISceneMgr.instance.LoadSceneAsyncWithBundlePath($"assets/zanralobby/scene/{scene}", scene);
}
