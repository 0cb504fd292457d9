/// <summary>
/// A match that a developer has put together with a tool. The back end hears neither of its beginning nor of its result, so
/// that nobody is paid for it, and it leads back to the tool.
/// </summary>
internal static class TestMatch
{
    private static string? s_tool;

    /// <summary>Whether it is what is being played.</summary>
    public static bool IsPlayed => s_tool is not null;

    /// <summary>Begins the record of one, without any players.</summary>
    /// <param name="tool">The tool's scene.</param>
    /// <param name="mode">The kind of match.</param>
    public static void Begin(string tool, ZanraLobby2Game.GameMode mode)
    {
        SinglePlay.Choose(mode);
        Utile.BeginLocalMatch();
        (CommonData.storyGameMode, CommonData.scenceID) = (ZanraLobby2Game.StoryGameMode.None, 0);
        LeadBackTo(tool);
    }

    /// <summary>Has the coming match, or replay, lead back to a tool.</summary>
    public static void LeadBackTo(string tool) => s_tool = tool;

    /// <summary>Another kind of match begins, or the player has found another way out.</summary>
    public static void Forget() => s_tool = null;

    /// <summary>Goes back to the tool that has made the match.</summary>
    /// <returns>Whether there is one.</returns>
    public static bool Leave()
    {
        if (s_tool is not { } tool)
        {
            return false;
        }

        s_tool = null;
        UISceneMgr.instance.LoadSceneWithBundlePath($"assets/zanralobby/scene/{tool}", tool);
        return true;
    }
}
