using BackEnd;
using Sideline;

/// <summary>
/// The way back to a screen. A change of scenes destroys all views, so whoever comes back after one looks at a new one.
/// </summary>
public sealed class ScreenReturnTests : IDisposable
{
    /// <summary>These begin with their first tab whenever they are seen.</summary>
    private static readonly Type[] s_beginAnew =
        [typeof(ZanraGameFriendContext), typeof(ZanraGameRuneContext), typeof(MyUserInfoContext)];

    /// <summary>
    /// What the character on the main screen says, in which order friends were last there, and mails, which move down once
    /// they are read.
    /// </summary>
    private static readonly string[] s_changing
        = ["GameMain/Hero", "ChatWindowUI/Window/Body/Left/List", "GameMail/Left/List"];

    private readonly TestServer _server = new(options => PuppetGame.Into(options) with { SampleLines = 30 });
    private readonly OnlineGame _game;
    private readonly Player _player;

    public ScreenReturnTests()
    {
        _game = new OnlineGame(_server);
        _player = new Player(_game.Game);
        ScreenVisit.GoToTitle(_player.WaitFor);
        ScreenVisit.LogIn(_player.WaitFor);
    }

    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void Every_screen_and_window_shows_what_it_showed_when_the_player_left_it()
    {
        List<string> changes = [];
        foreach (Type type in ScreenVisit.Contexts.Except(CrawlTests.Elsewhere))
        {
            if (ScreenVisit.Make(type) is not { root: not null } context)
            {
                continue;
            }

            ScreenVisit.Open(context, _player.WaitFor);
            Rest();
            if (!LookAround(context))
            {
                changes.Add($"{type.Name} opens a tab in the middle of its list");
            }

            string[] before = Picture();
            Cover(context);
            ChangeScenes();
            UIContextMgr.Pop();
            Rest();
            string[] after = Picture();
            changes.AddRange(before.Except(after).Select(line => $"{type.Name} has lost {line}"));
            changes.AddRange(after.Except(before).Select(line => $"{type.Name} shows {line}"));
            KoPOPWINMgr.HideAllWin();
            UIContextMgr.GotoRoot();
        }

        Assert.True(changes is [], string.Join('\n', changes));
    }

    /// <summary>All that is seen, but for what is another each time.</summary>
    private static string[] Picture() => [.. Crawler.Shown
        .Where(thing => !s_changing.Any(part => thing.Path.Contains(part, StringComparison.Ordinal)))
        .Select(thing => $"{thing.Path} {Crawler.Clock().Replace(thing.Get<Label>()?.Text ?? "", "")}")];

    private static string? FindControl(Context context, Predicate<string> isWanted) => Crawler.Shown
        .Where(thing => Crawler.IsButton(thing) && Player.IsFree(thing))
        .Select(thing => thing.Path)
        .LastOrDefault(path => path.Contains($"/{context.name}/", StringComparison.Ordinal) && isWanted(path));

    /// <summary>Goes over to the last tab, and picks the second of what is listed there.</summary>
    /// <returns>Whether that tab began at the top of its list.</returns>
    private bool LookAround(Context context)
    {
        if (Player.Seen("PopSignUpWindowUI") is not null)
        {
            _player.Press(Key.Escape);
        }

        if (s_beginAnew.Contains(context.GetType()))
        {
            return true;
        }

        bool isAtTop = true;

        if (FindControl(context, path => path.Contains("/Tabs/", StringComparison.Ordinal)) is { } tab)
        {
            Lists().ForEach(list => list.rect!.Offset = list.rect.Limit);
            Rest();
            List<object?> before = Lists().ConvertAll(list => list.GetFirstCell()?.DataObject);
            _player.Click(tab);
            Rest();
            isAtTop = Lists().TrueForAll(
                list => list.rect!.Offset == default || before.Contains(list.GetFirstCell()?.DataObject));
            Lists().ForEach(list => list.rect!.Offset = default);
        }

        if (context is UIContext
            && FindControl(context, path => path.EndsWith("/Cells/Cell1", StringComparison.Ordinal)) is { } cell)
        {
            _player.Click(cell);
            Rest();
            if (Player.Seen($"{context.name}/Card/Close") is not null)
            {
                _player.Click($"{context.name}/Card/Close");
            }
            else if (UIContextMgr.GetCurrentUIContext()?.LoadPath != context.LoadPath)
            {
                UIContextMgr.Pop();
            }

            // A cell that opens a window has been picked no longer than that is open.
            KoPOPWINMgr.HideAllWin();
            Rest();
        }

        return isAtTop;

        List<ScrollableAreaController> Lists()
            => Player.Seen(context.name)!.GetAllInChildren<ScrollableAreaController>();
    }

    /// <summary>Goes on to another screen, as from a card to the choice of heads.</summary>
    private static void Cover(Context context)
    {
        if (KoPOPWINMgr.getKoWINUIBehaviourByPath(context.LoadPath)?.context is { } window)
        {
            KoPOPWINMgr.ClosePOPWinInsertToMainUI(window);
        }

        UIContextMgr.Push(context is GameCrestContext ? new GameClubContext() : new GameCrestContext());
    }

    private void ChangeScenes()
    {
        bool isThere = false;
        UISceneMgr.instance.LoadSceneAsync(
            "gameMain", SceneLoading.LoadingType.FadeInOut, Asyc_LoadDone_action: () => isThere = true);
        _player.WaitFor(() => isThere, "the lobby");
    }

    /// <summary>Lets the back end answer, and what comes one by one appear.</summary>
    private void Rest()
    {
        _game.Settle();
        _game.Game.Play(1.5);
    }
}
