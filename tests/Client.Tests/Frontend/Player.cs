using System.Collections.Concurrent;
using System.Numerics;
using Sideline;

/// <summary>
/// Somebody in front of a game without a window, who sees only what is on top and clicks where it is.
/// </summary>
public sealed class Player
{
    private const int QuickFrames = 10 * 60;
    private const int LongestWait = 190 * 60;
    private const int LongestWalk = 60;
    private const int MostRefusals = 5;

    /// <summary>Seconds in which somebody sees that something else lies where he has clicked.</summary>
    private const double Glance = 0.35;

    private static readonly Key[] s_arrows = [Key.Left, Key.Right, Key.Up, Key.Down];
    private static readonly PadButton[] s_cross = [PadButton.Left, PadButton.Right, PadButton.Up, PadButton.Down];
    private static readonly ConcurrentQueue<string> s_errors = [];
    private static readonly ConcurrentQueue<string> s_refusals = [];

    private readonly Shake _shake = new();
    private readonly GameProcess game;
    private (SceneObject? Thing, Vector2 Pixel, double Time) _clicked;

    static Player() => Log.Written += Hear;

    public Player(GameProcess game)
    {
        this.game = game;
        _shake.SlowDown(game.Engine);
        s_errors.Clear();
        s_refusals.Clear();
    }

    /// <summary>The object whose path ends with these names, among those that are active.</summary>
    public static SceneObject? Seen(string path) => Engine.Current.Drawables.Canvases
        .SelectMany(canvas => canvas.Object.GetAllInChildren<Transform>())
        .Select(transform => transform.Object)
        .LastOrDefault(thing => $"/{thing.Path}".EndsWith($"/{path}", StringComparison.Ordinal));

    /// <summary>Every text that is painted.</summary>
    public static IEnumerable<string> Words => Engine.Current.Drawables.Canvases
        .SelectMany(canvas => canvas.Object.GetAllInChildren<Label>())
        .Select(label => label.Text);

    /// <summary>Somebody who has opened the title for the first time, and has just sent his login.</summary>
    public static Player LoggingIn(GameProcess game, string account)
    {
        Player player = new(game);
        Scene.Load("assets/zanralobby/scene/title.scene");
        player.Click("Foot/Accept");
        player.Click("GameAnnouncePanel/Window/Ok");
        player.Type("Fields/Account", account);
        player.Type("Fields/Password", "secret");
        player.Click("Login/Enter");
        return player;
    }

    /// <summary>
    /// Plays until something holds, or until the game or its server has met an error. After the first seconds frames
    /// take their real time, for other threads.
    /// </summary>
    public void WaitFor(Func<bool> condition, string what = "it")
    {
        for (int frames = 0; !condition(); frames++)
        {
            if (frames > LongestWait || game.Problems.Count > 0 || !s_errors.IsEmpty)
            {
                Assert.Fail($"Waited in vain for {what} in {Scene.Active.Name}, seeing: {string.Join(" | ", Words)}\n"
                    + string.Join('\n', [.. s_errors, .. s_refusals]));
            }

            if (frames > QuickFrames)
            {
                game.Engine.AwaitAnswer();
            }

            game.Engine.Step();
        }
    }

    /// <summary>Waits until an object is seen.</summary>
    public SceneObject See(string path)
    {
        WaitFor(() => Seen(path) is not null, path);
        return Seen(path)!;
    }

    /// <summary>Waits until nothing covers a control, and clicks its middle.</summary>
    public void Click(string path)
    {
        AwaitFree(path);
        Hesitate();
        AwaitFree(path);
        SceneObject free = Seen(path)!;
        Vector2 pixel = PixelOf(free);
        _clicked = (free, pixel, Time.Real);
        game.Engine.Input.Point(pixel);
        game.Engine.Input.TouchDown(0, pixel);
        game.Engine.Step();
        game.Engine.Input.TouchUp(0);
        game.Engine.Step();
    }

    private void Hesitate()
    {
        for (int left = _shake.Hesitation(); left > 0; left--)
        {
            game.Engine.Step();
        }
    }

    private void AwaitFree(string path)
        => WaitFor(() => Seen(path) is { } thing && IsFree(thing) && HasLookedAt(thing), $"a free {path}");

    /// <summary>Presses once more where he has just clicked, whatever that would do now.</summary>
    public void ClickAgain()
    {
        game.Engine.Input.TouchDown(0, _clicked.Pixel);
        game.Engine.Step();
        game.Engine.Input.TouchUp(0);
        game.Engine.Step();
    }

    /// <summary>
    /// Drags evenly from the middle of a control, in canvas units, and rests there before letting go.
    /// </summary>
    public void Drag(string path, Vector2 way, int frames, int restingFrames = 0)
    {
        SceneObject thing = See(path);
        Vector2 from = PixelOf(thing);
        Vector2 pixels = way * Canvas.Of(thing)!.PixelsPerUnit;
        game.Engine.Input.TouchDown(0, from);
        game.Engine.Step();
        for (int frame = 1; frame <= frames + restingFrames; frame++)
        {
            game.Engine.Input.TouchMove(0, from + (pixels * Math.Min(frame, frames) / frames));
            game.Engine.Step();
        }

        game.Engine.Input.TouchUp(0);
        game.Engine.Step();
    }

    /// <summary>Clicks a field, empties it and types.</summary>
    public void Type(string path, string text)
    {
        Click(path);
        Press(Key.End);
        while (Seen(path)?.Get<InputField>()?.Text.Length > 0)
        {
            Press(Key.Backspace);
        }

        game.Engine.Input.Type(text);
        game.Engine.Step();
    }

    /// <summary>Walks to a control with the arrows or the pad's cross alone, as somebody does who sees the frame.</summary>
    public void Walk(string path, bool byPad = false)
    {
        WaitFor(() => Seen(path) is { } thing && IsFree(thing), $"a free {path}");
        Walk(Seen(path)!.Get<Touchable>()!, byPad);
    }

    /// <summary>Walks to a control, or into a list, which may have the focus as a whole.</summary>
    public void Walk(Touchable wanted, bool byPad)
    {
        bool isStuck = false;
        for (int i = 0; !game.Engine.Focus.IsShown || !IsAt(game.Engine.Focus.Control); i++)
        {
            Touchable? at = game.Engine.Focus.Control;
            Assert.True(i < LongestWalk, $"The arrows don't lead to {wanted.Object.Path}, only to {at?.Object.Path}.");
            Vector2 from = at?.Box.Centre ?? default;
            Box room = wanted.Box;
            Vector2 way = (wanted.Object.Get<ScrollView>() is null
                ? room.Centre
                : Vector2.Clamp(from, new Vector2(room.X, room.Y), new Vector2(room.Right, room.Bottom))) - from;
            bool isAcross = (MathF.Abs(way.X) > MathF.Abs(way.Y)) != isStuck;
            Step(isAcross ? Vector2.UnitX * way.X : Vector2.UnitY * way.Y, byPad);
            isStuck = game.Engine.Focus.Control == at;
        }

        bool IsAt(Touchable? control) => control == wanted
            || (wanted.Object.Get<ScrollView>() is { } list && control?.Object.GetInParents<ScrollView>() == list);
    }

    /// <summary>Presses the arrow, or the side of the pad's cross, that points in a direction.</summary>
    public void Step(Vector2 way, bool byPad)
    {
        int arrow = way.X < 0 ? 0 : way.X > 0 ? 1 : way.Y > 0 ? 3 : 2;
        if (byPad)
        {
            Press(s_cross[arrow]);
        }
        else
        {
            Press(s_arrows[arrow]);
        }
    }

    public void Press(PadButton button)
    {
        game.Engine.Input.Press(button);
        game.Engine.Step();
        game.Engine.Input.Release(button);
        game.Engine.Step();
    }

    public void Press(Key key)
    {
        game.Engine.Input.Press(key);
        game.Engine.Step();
        game.Engine.Input.Release(key);
        game.Engine.Step();
    }

    private static void Hear(LogLevel level, string text)
    {
        if (level >= LogLevel.Error)
        {
            s_errors.Enqueue(text);
        }
        else if (text.StartsWith(HqSocket.Refusal, StringComparison.Ordinal))
        {
            s_refusals.Enqueue(text);
            while (s_refusals.Count > MostRefusals)
            {
                s_refusals.TryDequeue(out _);
            }
        }
    }

    private static Vector2 PixelOf(SceneObject thing)
    {
        Canvas canvas = Canvas.Of(thing)!;
        canvas.LayOut();
        return thing.Get<Touchable>()!.Box.Centre * canvas.PixelsPerUnit;
    }

    public static bool IsFree(SceneObject thing)
        => thing.Get<Touchable>() is { Interactable: true } control
            && thing.Get<Button>()?.Interactable != false
            && Engine.Current.Drawables.ControlAt(PixelOf(thing)).Control == control;

    /// <summary>Nobody can click as fast as a window comes or goes, or as another control comes to lie there.</summary>
    private bool HasLookedAt(SceneObject thing) => !Engine.Current.Focus.IsSurprised
        && thing.Get<Touchable>()?.IsUnseen != true
        && (thing == _clicked.Thing || Time.Real - _clicked.Time > Glance
            || Vector2.Distance(PixelOf(thing), _clicked.Pixel) > Touchable.Slop);
}
