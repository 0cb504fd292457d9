/*
 * Lets a Crawler loose on one screen at a time, in a game with its own test server, and checks
 * what it has noted. Database triggers count payments, by which the crawler tells whether a double
 * click pays twice. A second test crawls over the widget scene, where no back end is waited for
 * and nothing is paid.
 */
using BackEnd;
using Sideline;

/// <summary>Every button of every screen that can be opened by itself, for an account that has some of everything.</summary>
public sealed class CrawlTests : IDisposable
{
    /// <summary>These ask for what is so already when their screens open.</summary>
    internal static readonly string[] Chosen =
    [
        "DivisionRankPanel/Window/Tabs/All", "DuelContest/Window/Pages/Board/Positions/C", "DuelContest/Window/Tabs/Ranking",
        "GameActivity/Tabs/PlayTime", "GameFriend/Card/Window/Tabs/Basics",
        "GameFriend/Right/Orders/Here", "GameFriend/Tabs/Friends", "GameMail/Tabs/News", "GameModeWindow/Machine",
        "GamePlayerSkill/Page/Skills/Tabs/Actions", "GameRune/Page/Tabs/All", "Ko_GameCustomMode/People/Friends",
        "Ko_GameCustomMode/Team1/Seat0", "MatchReady/Rivals/Seat0", "MyUserInfoPanel/Window/Tools/Tabs/Base",
        "RankPanel/Positions/All", "RankPanel/Tabs/Mvps", "ShopItemBuyWin/Window/Number/Less", "Tools/Commands/Reset",
        "UserHeadFrameWin/Picker/Tabs/Heads", "ZanraGameChatWindowUI/Window/Body/Left/Tabs/Everybody",
        "ZanraGame_Quest/Tabs/Today", "backpack/Tabs/All",
    ];

    /// <summary>The title's own tests go through its screens, and only a match or another player leads to the rest.</summary>
    internal static readonly Type[] Elsewhere =
    [
        typeof(ZanraGame_TitleContext), typeof(UserProcalWinContext), typeof(KoGameQueueContext),
        typeof(SetUserNameContext), typeof(Ko_GameResultContext), typeof(ZanraGameThreeMatchReadyContext),
        typeof(MatchReadyPanelContext), typeof(MatchInvitePanelContext), typeof(MatchInvalidMatchContext),
    ];

    private readonly TestServer _server = new(options => PuppetGame.Into(options) with { SampleLines = 3 });
    private readonly OnlineGame _game;

    /// <summary>
    /// The triggers have to be there before an account is made, as the first one gives its items
    /// only on insertion. Each updated row in which coin, cash or a count of items falls adds one
    /// payment: a count going from 9 to 8 adds one, from 8 to 9 none. The crawler expects exactly
    /// one more after a double click.
    /// </summary>
    public CrawlTests()
    {
        _game = new OnlineGame(_server);
        _game.Engine.ScreenReader = () => new Picture(1280, 720);

        // Drinks and medals: who can pay for most things presses more buttons that cost something.
        _server.Execute($"""
            CREATE TRIGGER rich AFTER INSERT ON accounts
                BEGIN INSERT INTO items VALUES (new.uid, 131, 9), (new.uid, 10, 99); END;
            CREATE TABLE payments (uid);
            CREATE TRIGGER paid AFTER UPDATE OF coin, cash ON accounts WHEN new.coin < old.coin OR new.cash < old.cash
                BEGIN INSERT INTO payments VALUES (new.uid); END;
            CREATE TRIGGER used AFTER UPDATE OF count ON items WHEN new.count < old.count
                BEGIN INSERT INTO payments VALUES (new.uid); END
            """);
    }

    /// <summary>
    /// Hands out names, which ScreenVisit turns back into screens, so every screen is a test case
    /// of its own.
    /// </summary>
    public static TheoryData<string> Screens
        => [.. ScreenVisit.Contexts.Except(Elsewhere).Select(context => context.Name)];

    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_button_does_something_and_there_is_a_way_back(string screen)
    {
        Player player = new(_game.Game);
        // Comes before the crawler is made, because that remembers the active scene as its home.
        // Warnings are gathered only from the next line on, so those of the opening do not count.
        ScreenVisit.Open(screen, player.WaitFor);
        using LogLines warnings = new(LogLevel.Warning);
        Crawler crawler = new(_game.Game, player, _game.Settle)
        {
            Payments = () => _server.Peek(world => world.Database.Number($"SELECT count(*) FROM payments")),
        };
        // The screen is opened again whenever a button has led to one that belongs to another test
        // case.
        crawler.Crawl(() => ScreenVisit.Open(ScreenVisit.Find(screen)!, player.WaitFor));
        // Idle paths lack their first two parts, so the entries of Chosen begin with the screen,
        // as in "GameMail/Tabs/News".
        Assert.Empty(crawler.Idle.Except(Chosen));
        Assert.Empty(crawler.Faded);
        Assert.True(warnings.Lines is [], string.Join('\n', warnings.Lines.Distinct()));
    }

    [Fact]
    public void Every_part_of_the_kit_can_be_pressed()
    {
        Scene.Load("assets/zanralobby/scene/widgets.scene");
        Player player = new(_game.Game);
        player.See("BP/WidgetTour");
        // Without settle and Payments the crawler only plays on after a press, and skips the
        // double click. WidgetTour takes the place of the main screen, which needs no way back.
        Crawler crawler = new(_game.Game, player, settle: null, "WidgetTour");
        crawler.Crawl();
        Assert.Empty(crawler.Faded);
        Assert.Empty(_game.Game.Problems);
    }
}
