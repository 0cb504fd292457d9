using System.Text.RegularExpressions;
using Sideline;
using static Player;

/// <summary>
/// Presses every button of a screen, with the windows that only it opens, and notes those that do nothing. It comes back
/// from wherever they lead: from a match by giving it up, from a queue by leaving it.
/// </summary>
/// <param name="game">The game.</param>
/// <param name="player">Who presses.</param>
/// <param name="settle">
/// Plays until the back end has answered all that it was asked; none for a game that has no back end, and so no matches.
/// </param>
/// <param name="main">The screen that has no way back.</param>
public sealed partial class Crawler(GameProcess game, Player player, Action? settle, string main = "GameMain")
{
    private const int MostPresses = 900;
    private const int MostSteps = 8;

    /// <summary>Some buttons lead to a scene of its own, such as the preview of a skill.</summary>
    private readonly string _home = Scene.Active.Name;

    /// <summary>The screens that somebody else crawls over.</summary>
    private readonly HashSet<string> _others = [.. ScreenVisit.Examples.Select(context => context.name)];

    private readonly HashSet<string> _pressed = [];

    /// <summary>
    /// Where each button of a place led when it was last pressed. A place is all that can be pressed.
    /// </summary>
    private readonly Dictionary<string, Dictionary<string, string?>> _ways = [];

    /// <summary>The buttons that did nothing, by their paths from their screens on.</summary>
    public SortedSet<string> Idle { get; } = [];

    /// <summary>Counts what the account has paid for so far; none where nobody pays.</summary>
    public Func<long>? Payments { get; init; }

    /// <summary>The buttons that could be pressed and not be seen.</summary>
    public SortedSet<string> Faded { get; } = [];

    internal static IEnumerable<SceneObject> Shown => Engine.Current.Drawables.Canvases
        .SelectMany(canvas => canvas.Object.GetAllInChildren<Transform>())
        .Select(transform => transform.Object);

    private static string Uppermost => Path.GetFileNameWithoutExtension(
        KoPOPWINMgr.popWinList.LastOrDefault() ?? UIContextMgr.GetCurrentUIContext()?.LoadPath) ?? "";

    /// <summary>Begins with the present screen, and ends on the main screen when nothing is left to press.</summary>
    /// <param name="reopen">Opens it from the main screen. Without this, who has left it does not come back.</param>
    public void Crawl(Action? reopen = null)
    {
        Rest();
        _others.Remove(Uppermost);
        string place = LookAround();
        for (int presses = 0; Next(place) is { } button; presses++)
        {
            Assert.True(presses < MostPresses, $"The crawler goes round in circles at {button}.");
            Press(button);
            if (!ComeBack(reopen))
            {
                return;
            }

            place = _ways[place][button] = LookAround();
        }

        Escape(() => Uppermost == main);
    }

    /// <summary>Who logs out does not come back. A gift only explains itself.</summary>
    internal static bool IsButton(SceneObject thing)
        => thing.Get<Touchable>() is { TakesFocus: true, TakesDrags: false } && thing.Get<InputField>() is null
            && thing.Get<RewardItem>() is null && thing.Name != "LogOut";

    private static bool IsFaded(SceneObject button)
        => button.GetAllInChildren<Widget>() is { Count: > 0 } parts && parts.All(part => HasFaded(part.Object));

    private static bool HasFaded(SceneObject? thing)
        => thing is not null && (thing.Get<Place>() is { Opacity: <= 0 } || HasFaded(thing.Parent));

    /// <summary>All that is shown, and every word but the digits of clocks.</summary>
    internal static string Picture()
        => string.Join(
            '\n',
            Shown.Select(thing => $"{thing.Path} {thing.Get<Button>()?.Text} {thing.Get<Button>()?.Icon}")
                .Concat(Words.Select(words => Clock().Replace(words, ""))));

    [GeneratedRegex(@"\d+:\d\d")]
    internal static partial Regex Clock();

    /// <summary>The cells of a long list are all alike.</summary>
    [GeneratedRegex(@"/Cell([3-9]|\d\d+)\b")]
    private static partial Regex LaterCell();

    private void Escape(Func<bool> isThere)
    {
        for (int presses = 0; Scene.Active.Name != _home || !isThere(); presses++)
        {
            Assert.True(presses < MostSteps, $"Escape does not lead back from {Uppermost}.");
            player.Press(Key.Escape);
            Rest();

            // Some windows fade to black and back.
            game.Play(1);
        }
    }

    /// <summary>Leaves the screens that are not its own, and says whether it is where it began.</summary>
    private bool ComeBack(Action? reopen)
    {
        Escape(() => Uppermost == main || !_others.Contains(Uppermost));
        if (_others.Contains(Uppermost))
        {
            reopen?.Invoke();
            Rest();
        }

        return !_others.Contains(Uppermost);
    }

    private string LookAround()
    {
        player.WaitFor(() => Shown.Any(thing => IsButton(thing) && IsFree(thing)), "any button");
        List<SceneObject> buttons = [.. Shown.Where(thing => IsButton(thing) && IsFree(thing))
            .Where(button => !LaterCell().IsMatch(button.Path))
            .OrderBy(button => button.Get<Touchable>()!.IsBack)];

        // A question is left by answering it.
        Assert.True(
            Uppermost == main || Seen("Board/Buttons") is not null
                || buttons.Exists(button => button.Get<Touchable>()!.IsBack),
            $"{Uppermost} has no way back.");
        Assert.False(
            Shown.Any(thing => thing.Get<Touchable>() is { IsVeil: true })
                && buttons.Exists(button => button.Path.Contains("/TOP/", StringComparison.Ordinal)),
            $"The top bar can be pressed beside a window of {Uppermost}.");
        Faded.UnionWith(buttons.Where(IsFaded).Select(button => $"{Uppermost}: {button.Path}"));
        List<string> paths = [.. buttons.Select(button => button.Path).Distinct()];
        string place = string.Join('\n', paths);
        _ways.TryAdd(place, paths.ToDictionary(path => path, string? (_) => null));
        return place;
    }

    /// <summary>The first step of the shortest way to a new button, else to one that is new in its place.</summary>
    private string? Next(string from)
        => Toward(from, way => !_pressed.Contains(way.Key))
            ?? (_ways.Values.Any(ways => ways.Keys.Except(_pressed).Any())
                ? Toward(from, way => way.Value is null)
                : null);

    private string? Toward(string from, Func<KeyValuePair<string, string?>, bool> isWanted)
    {
        Queue<(string Place, string? First)> open = new([(from, null)]);
        HashSet<string> seen = [from];
        while (open.TryDequeue(out (string Place, string? First) at))
        {
            if (_ways[at.Place].FirstOrDefault(isWanted).Key is { } button)
            {
                return at.First ?? button;
            }

            foreach ((string step, string? to) in _ways[at.Place])
            {
                if (to is not null && seen.Add(to))
                {
                    open.Enqueue((to, at.First ?? step));
                }
            }
        }

        return null;
    }

    /// <summary>
    /// Whatever has cost something does not do so again at the second half of a double click, which comes with the answer.
    /// He looks on in each frame until then, for what is said to the press soon floats away.
    /// </summary>
    private void TakeOnlyOnce(SceneObject pressed, string button, long paid, Action look)
    {
        if (Payments is null)
        {
            return;
        }

        Touchable control = pressed.Get<Touchable>()!;
        bool isAnswered = false;
        HttpModule.instance.GetPush(callBack: _ => isAnswered = true);
        player.WaitFor(
            () =>
            {
                look();
                return isAnswered || control is { IsUnseen: true };
            },
            $"the answer to {button}");
        if (Payments() == paid)
        {
            return;
        }

        if (control is { IsRunning: true, Interactable: true } && IsFree(pressed))
        {
            Assert.True(control.IsUnseen, $"{button} takes a second payment before the first is answered.");
            player.ClickAgain();
            settle?.Invoke();
            Assert.True(Payments() == paid + 1, $"A double click on {button} pays twice.");
        }
    }

    /// <summary>Lets the back end answer, and what that brings open.</summary>
    private void Rest()
    {
        settle?.Invoke();
        game.Play(0.4);
        settle?.Invoke();
    }

    private void Press(string button)
    {
        (string before, bool wasChosen) = (Picture(), Seen(button)?.Find("Picked")?.Active == true);
        bool isNew = _pressed.Add(button);
        SceneObject pressed = Seen(button)!;
        long paid = Payments?.Invoke() ?? 0;
        player.Click(button);
        bool hasAnswered = Picture() != before;
        TakeOnlyOnce(pressed, button, paid, () => hasAnswered |= Picture() != before);
        if (settle is not null && UIContextMgr.GetCurrentUIContext() is not null && MatchManager.IsEmpty())
        {
            player.WaitFor(() => Zanra.Character.user is not null, "the match");
            Zanra.UIGame.OnQuitGame();
            player.WaitFor(() => UIContextMgr.getCurKoUIBehaviourObj() is { Object.Active: true }, "the lobby");
        }

        Rest();
        if (isNew && !wasChosen && !hasAnswered && Picture() == before)
        {
            Idle.Add(string.Join('/', button.Split('/').Skip(2)));
        }

        if (Seen("Body/Cancel") is { } cancel && IsFree(cancel))
        {
            player.Click("Body/Cancel");
            settle?.Invoke();
        }

        // While one toast floats, no other shows.
        game.Play(1.5);
    }
}
