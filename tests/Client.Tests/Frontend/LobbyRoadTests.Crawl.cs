using Sideline;

/// <content>Every button of every screen.</content>
public sealed partial class LobbyRoadTests
{
    /// <summary>These ask for what is so already when their screens open.</summary>
    private static readonly string[] s_chosen =
    [
        "DivisionRankPanel/Window/Tabs/All", "GameModeWindow/Machine", "Ko_GameCustomMode/People/Friends",
        "Ko_GameCustomMode/Team1/Seat0", "Tools/Commands/Reset",
    ];

    private static readonly string[] s_map =
    [
        "DivisionRankPanel", "GameAdvancedTraining", "GameAnnouncePanel", "GameMain", "GameModeWindow", "GameReplay",
        "GameResult", "GameResultHeroAttributeAddDetail", "GameRulePanel", "GameTrainingMode", "Ko_GameCustomMode",
        "Ko_GameLadderTournamentMain", "MatchReady", "PopRewardsWindow", "PopRewardsWindow2", "RecentBattlePanel",
        "SeasonBattlePanel", "SeasonRewardInfoPanel", "SettingWindowUI", "Story", "StorySelectCharacter", "TeamReady",
        "ZanraGameRookieMode", "storygameresult",
    ];

    [Fact]
    public void Every_button_does_something_every_screen_has_a_way_back_and_nothing_is_missing()
    {
        using LogLines warnings = new(LogLevel.Warning);
        Crawler crawler = CrawlEverywhere();
        Assert.Empty(crawler.Idle.Except(s_chosen));
        Assert.Empty(crawler.Faded);
        Assert.Empty(s_map.Except(crawler.Visited));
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

    /// <summary>Crawls from the main screen, and from those that only a match or another player leads to.</summary>
    private Crawler CrawlEverywhere()
    {
        Crawler crawler = new(_game, _player);
        _game.OpenLadder();
        OpenStory(cleared: 2, stars: 3);
        _player.Click("Gifts/Gift0");
        _player.See("PopRewardsWindow");
        crawler.Crawl();

        OpenStory();
        _player.Click("Page/Play");
        Play();
        End(own: 0, other: 1);
        _player.See("Page/Earned");
        crawler.Crawl();

        BeginDuel();
        End(own: 2, other: 1);
        _player.Click("Scores/Next");
        _player.See("Hero0/Tip");
        _player.Click("Heroes/Hero0");
        _player.See("GameResultHeroAttributeAddDetail");
        crawler.Crawl();

        Meet("One", 1, _game.Server.Join("Bob"));
        crawler.Crawl();
        return crawler;
    }
}
