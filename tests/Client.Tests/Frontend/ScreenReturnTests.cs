using Sideline;

/// <summary>
/// The way back to a screen. A change of scenes destroys all views, so whoever comes back after one looks at a new one.
/// </summary>
public sealed class ScreenReturnTests() : ScreenTour(lines: 30)
{
    /// <summary>These begin with their first tab whenever they are seen.</summary>
    private static readonly Type[] s_beginAnew =
        [typeof(ZanraGameFriendContext), typeof(ZanraGameRuneContext), typeof(MyUserInfoContext)];

    /// <summary>
    /// What the character on the main screen says, in which order friends were last there, mails, which move down once they
    /// are read, news that play by themselves, and how fast the line is.
    /// </summary>
    private static readonly string[] s_changing
        = ["GameMain/Hero", "ChatWindowUI/Window/Body/Left/List", "GameMail/Left/List", "GameResultRankMove", "TopMain/Right/Latency"];

    [Fact]
    public void Every_screen_and_window_shows_what_it_showed_when_the_player_left_it()
    {
        List<string> changes = [];

        // Nobody comes back to the result of a story match.
        foreach (Context context in Open().Where(context => context is not Ko_GameStoryResultContext))
        {
            if (!LookAround(context))
            {
                changes.Add($"{context.GetType().Name} opens a tab in the middle of its list");
            }

            string[] before = Picture();
            Cover(context);
            ChangeScenes();
            UIContextMgr.Pop();
            Rest();
            string[] after = Picture();
            changes.AddRange(before.Except(after).Select(line => $"{context.GetType().Name} has lost {line}"));
            changes.AddRange(after.Except(before).Select(line => $"{context.GetType().Name} shows {line}"));
        }

        Assert.True(changes is [], string.Join('\n', changes));
    }

    [Fact]
    public void Every_screen_is_whole_though_the_scene_changed_before_its_answers_came()
    {
        List<string> changes = [];
        foreach (Context context in Examples.Where(context => context is UIContext and not Ko_GameStoryResultContext))
        {
            if (OpenUnanswered(context, ChangeScenes))
            {
                string[] late = Picture();
                Leave();
                Open(ScreenVisit.Make(context.GetType())!);
                CloseGreeting();
                changes.AddRange(Picture().Except(late).Select(line => $"{context.GetType().Name} lacks {line}"));
            }

            Leave();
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
        CloseGreeting();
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
            Player.Click(tab);
            Rest();

            // The players' list opens where the one is seen whom the player looks at.
            isAtTop = context is KoGameMyCharacterContext || Lists().TrueForAll(
                list => list.rect!.Offset == default || before.Contains(list.GetFirstCell()?.DataObject));
            Lists().ForEach(list => list.rect!.Offset = default);
        }

        if (context is StorySelectCharacterContext)
        {
            // The list opens where the player is seen who was picked last, but a second cell is only at its top.
            Lists().ForEach(list => list.rect!.Offset = default);
            Rest();
        }

        if (context is UIContext
            && FindControl(context, path => path.EndsWith("/Cells/Cell1", StringComparison.Ordinal)) is { } cell)
        {
            Player.Click(cell);
            Rest();
            if (Player.Seen($"{context.name}/Card/Close") is not null)
            {
                Player.Click($"{context.name}/Card/Close");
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

    /// <summary>The first visit of a day opens it by itself.</summary>
    private void CloseGreeting()
    {
        if (Player.Seen("PopSignUpWindowUI") is not null)
        {
            Player.Press(Key.Escape);
            Rest();
        }
    }

    private void ChangeScenes()
    {
        bool isThere = false;
        UISceneMgr.instance.LoadSceneAsync(
            "gameMain", SceneLoading.LoadingType.FadeInOut, Asyc_LoadDone_action: () => isThere = true);
        Player.WaitFor(() => isThere, "the lobby");
    }
}
