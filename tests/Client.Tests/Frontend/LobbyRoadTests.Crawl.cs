using Sideline;

/// <content>Every button of the screens that only a match or another player leads to.</content>
public sealed partial class LobbyRoadTests
{
    [Theory]
    [InlineData("the result of the story")]
    [InlineData("the result of a duel")]
    [InlineData("the ready room")]
    public void Every_button_beyond_the_lobby_does_something_and_there_is_a_way_back(string place)
    {
        using LogLines warnings = new(LogLevel.Warning);
        GoTo(place);
        Crawler crawler = new(_game.Game, _player, _game.Settle);
        crawler.Crawl();
        Assert.Empty(crawler.Idle.Except(CrawlTests.Chosen));
        Assert.Empty(crawler.Faded);
        Assert.True(warnings.Lines is [], string.Join('\n', warnings.Lines.Distinct()));
    }

    [Fact]
    public void A_screen_that_was_seen_before_opens_within_two_frames()
    {
        _player.Click("GuideBtn");
        _player.Click("GameModeWindow/Frame/Back");

        // A click takes two frames.
        _player.Click("GuideBtn");
        Assert.Equal(["GameModeWindow"], Screens());
    }

    private void GoTo(string place)
    {
        _game.OpenLadder();
        switch (place)
        {
            case "the result of the story":
                OpenStory();
                _player.Click("Page/Play");
                Play();
                End(own: 0, other: 1);
                _player.See("Page/Earned");
                break;
            case "the result of a duel":
                BeginDuel();
                End(own: 2, other: 1);
                _player.Click("Scores/Next");
                _player.See("Hero0/Tip");
                break;
            default:
                Meet("One", 1, _game.Server.Join("Bob"));
                break;
        }
    }
}
