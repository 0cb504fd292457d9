using System.Reflection;
using Sideline;
using Zanra;

public sealed class StaticsTests
{
    [Fact]
    public void A_game_finds_nothing_of_the_one_before()
    {
        float distance = Define.LAYUP_DIST_MAX;
        List<string> warnings = [];
        void Hear(LogLevel level, string text) => warnings.Add(text);

        // The first game is still alive, so nothing here is forgotten merely because it was destroyed.
        using HeadlessMatch first = new();
        GameManager manager = GameManager.Current;
        Define.LAYUP_DIST_MAX += 1;
        PublicDataManager.AllEmojiIDs.Add("wink");
        Log.WarnOnce("Once a game.");

        using TestGame second = new();
        Log.Written += Hear;
        Log.WarnOnce("Once a game.");
        Log.Written -= Hear;
        Assert.False(manager.IsDestroyed);
        Assert.Null(GameManager.Instance);
        Assert.Equal(distance, Define.LAYUP_DIST_MAX);
        Assert.Empty(PublicDataManager.AllEmojiIDs);
        Assert.Equal(["Once a game."], warnings);
    }

    /// <summary>
    /// The engine is not woven, because its tests run side by side: a new static belongs into an engine.
    /// </summary>
    [Fact]
    public void The_engine_has_no_variable_static_that_the_reset_does_not_know()
    {
        const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        IEnumerable<string> found = typeof(Engine).Assembly.GetTypes()
            .Where(type => type.FullName?.Contains('<') == false)
            .Where(type => type.GetFields(Statics).Any(field => !field.IsInitOnly && !field.IsLiteral))
            .Select(type => type.Name);
        Assert.Equal(["BundleMemory", "Calendar", "Engine", "Log", "Network", "SoundDevice"], found.Order());
    }
}
