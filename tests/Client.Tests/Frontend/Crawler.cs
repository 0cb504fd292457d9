using System.Text.RegularExpressions;
using Sideline;
using static Player;

/// <summary>
/// Presses every button that it can reach in the lobby, and notes those that do nothing. Every place must have a way
/// back. It comes back from a match by giving it up, and from a queue by leaving it.
/// </summary>
public sealed partial class Crawler(OnlineGame game, Player player)
{
    private const int MostPresses = 900;
    private const int MostSteps = 8;
    private const string Main = "GameMain";

    private readonly HashSet<string> _pressed = [];

    /// <summary>
    /// Where each button of a place led when it was last pressed. A place is all that can be pressed.
    /// </summary>
    private readonly Dictionary<string, Dictionary<string, string?>> _ways = [];

    /// <summary>The screens and windows that were seen.</summary>
    public SortedSet<string> Visited { get; } = [];

    /// <summary>The buttons that did nothing, by their paths from their screens on.</summary>
    public SortedSet<string> Idle { get; } = [];

    /// <summary>The buttons that could be pressed and not be seen.</summary>
    public SortedSet<string> Faded { get; } = [];

    private static IEnumerable<SceneObject> Shown => Engine.Current.Drawables.Canvases
        .SelectMany(canvas => canvas.Object.GetAllInChildren<Transform>())
        .Select(transform => transform.Object);

    private static string Uppermost => Path.GetFileNameWithoutExtension(
        KoPOPWINMgr.popWinList.LastOrDefault() ?? UIContextMgr.GetCurrentUIContext()?.LoadPath) ?? "";

    /// <summary>
    /// Goes on until nothing that it knows a way to is left to press, and then back to the main screen.
    /// </summary>
    public void Crawl()
    {
        Rest();
        string place = LookAround();
        for (int presses = 0; Next(place) is { } button; presses++)
        {
            Assert.True(presses < MostPresses, $"The crawler goes round in circles at {button}.");
            Press(button);
            place = _ways[place][button] = LookAround();
        }

        for (int presses = 0; Uppermost != Main; presses++)
        {
            Assert.True(presses < MostSteps, $"Escape does not lead from {Uppermost} to the main screen.");
            player.Press(Key.Escape);
            Rest();
        }
    }

    private static bool IsButton(SceneObject thing)
        => thing.Get<Touchable>() is { TakesFocus: true, TakesDrags: false } && thing.Get<InputField>() is null;

    private static bool IsFaded(SceneObject button)
        => button.GetAllInChildren<Widget>() is { Count: > 0 } parts && parts.All(part => HasFaded(part.Object));

    private static bool HasFaded(SceneObject? thing)
        => thing is not null && (thing.Get<Place>() is { Opacity: <= 0 } || HasFaded(thing.Parent));

    /// <summary>All that is shown, and every word but the digits of clocks.</summary>
    private static string Picture()
        => string.Join(
            '\n', Shown.Select(thing => thing.Path).Concat(Words.Select(words => Clock().Replace(words, ""))));

    [GeneratedRegex(@"\d+:\d\d")]
    private static partial Regex Clock();

    /// <summary>The cells of a long list are all alike.</summary>
    [GeneratedRegex(@"/Cell([3-9]|\d\d+)\b")]
    private static partial Regex LaterCell();

    private string LookAround()
    {
        player.WaitFor(() => Shown.Any(thing => IsButton(thing) && IsFree(thing)), "any button");
        List<SceneObject> buttons = [.. Shown.Where(thing => IsButton(thing) && IsFree(thing))
            .Where(button => !LaterCell().IsMatch(button.Path))
            .OrderBy(button => button.Get<Touchable>()!.IsBack)];
        Visited.Add(Uppermost);

        // A question is left by answering it.
        Assert.True(
            Uppermost == Main || Seen("Board/Buttons") is not null
                || buttons.Exists(button => button.Get<Touchable>()!.IsBack),
            $"{Uppermost} has no way back.");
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

    /// <summary>Lets the back end answer, and what that brings open.</summary>
    private void Rest()
    {
        game.Settle();
        game.Game.Play(0.4);
        game.Settle();
    }

    private void Press(string button)
    {
        (string before, bool wasChosen) = (Picture(), Seen(button)?.Find("Picked")?.Active == true);
        bool isNew = _pressed.Add(button);
        player.Click(button);
        bool hasAnswered = Picture() != before;
        if (UIContextMgr.GetCurrentUIContext() is not null && MatchManager.IsEmpty())
        {
            player.WaitFor(() => Zanra.Character.user is not null, "the match");
            Zanra.UIGame.OnQuitGame();
            player.See("Frame/Back");
        }

        Rest();
        if (isNew && !wasChosen && !hasAnswered && Picture() == before)
        {
            Idle.Add(string.Join('/', button.Split('/').Skip(2)));
        }

        if (Seen("Body/Cancel") is { } cancel && IsFree(cancel))
        {
            player.Click("Body/Cancel");
            game.Settle();
        }

        // While one toast floats, no other shows.
        game.Game.Play(1.5);
    }
}
