using Sideline;

/// <content>Every button of every screen.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Every_button_does_something_every_screen_has_a_way_back_and_nothing_is_missing()
    {
        SortedSet<string> warnings = [];
        void Note(LogLevel level, string text) => _ = level != LogLevel.Info && warnings.Add(text);
        Crawler crawler = new(_game, _player);
        _game.Server.Join("Bob");
        _game.Server.Execute($"UPDATE accounts SET exp = 300");
        _game.Server.Execute($"INSERT INTO story_stages VALUES ({Uid}, 1, 3, 0), ({Uid}, 2, 3, 0)");
        User.level = 3;
        Sideline.Log.Written += Note;
        try
        {
            crawler.Crawl();
        }
        finally
        {
            Sideline.Log.Written -= Note;
        }

        Assert.True(crawler.Faults.Count + warnings.Count == 0, string.Join('\n', [.. crawler.Faults, .. warnings, .. crawler.Visited]));
        Assert.Fail(string.Join(' ', crawler.Visited));
    }
}
