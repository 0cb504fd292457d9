using System.Numerics;
using System.Runtime.ExceptionServices;

namespace Sideline;

/// <summary>
/// Owns the clock, the scenes and the routines of one game, and moves them all with <see cref="Step"/>.
/// One thread owns one engine: tests may run many side by side, each on its own thread.
/// </summary>
public sealed partial class Engine : IDisposable
{
    [ThreadStatic]
    private static Engine? s_current;

    private readonly Action?[] _phaseWork = new Action?[Enum.GetValues<Phase>().Length];
    private readonly List<Destroyable> _doomed = [];
    private readonly Stack<List<Component>> _spareLists = new();
    private readonly LoadingQueue _loadings = new();
    private readonly HashSet<string> _reported = [];
    private readonly TouchRouter _touches;
    private Exception? _unhandled;
    private bool _stepping;

    /// <summary>Creates an engine and makes it this thread's <see cref="Current"/> one.</summary>
    public Engine()
    {
        Starts = new StepList(this, StepKind.Start, component => component.RunStart());
        FixedSteps = new StepList(this, StepKind.FixedStep, component => component.OnFixedStep());
        FrameSteps = new StepList(this, StepKind.Frame, component => component.OnFrame());
        LateSteps = new StepList(this, StepKind.LateFrame, component => component.OnLateFrame());
        Routines = new RoutineSchedule(this);
        Scenes = new SceneList(this);
        Focus = new Focus(Drawables);
        _touches = new TouchRouter(Drawables, Focus);
        s_current = this;
    }

    /// <summary>Told of every problem. While nobody listens, the first error of a step is thrown at its end.</summary>
    public event Action<Problem>? ProblemFound;

    /// <summary>The engine that this thread runs.</summary>
    public static Engine Current => s_current ?? throw new InvalidOperationException(
        "No engine runs on this thread. Create one first, and use scene objects only on the thread that owns them.");

    /// <summary>The time that everything in this engine lives by.</summary>
    public Clock Clock { get; } = new();

    /// <summary>What the player does.</summary>
    public InputState Input { get; } = new();

    /// <summary>The control that keyboard and gamepad act on.</summary>
    public Focus Focus { get; }

    /// <summary>What can be seen.</summary>
    public Drawables Drawables { get; } = new();

    /// <summary>Knows how much room texts take.</summary>
    public ITextMeasure TextMeasure { get; set; } = new PlainTextMeasure();

    /// <summary>Finds the player's words for a key of the interface; the game brings its tables.</summary>
    public Func<string, string> Words { get; set; } = key => key;

    /// <summary>The size in pixels of the picture that cameras and interface lay themselves out for.</summary>
    public Vector2 ScreenSize { get; set; } = new(1280, 720);

    /// <summary>Random numbers that may change the outcome of the game.</summary>
    public Chance PlayChance { get; } = new(1);

    /// <summary>Random numbers for what is only seen and heard.</summary>
    public Chance ShowChance { get; } = new(2);

    /// <summary>The loaded scenes.</summary>
    public SceneList Scenes { get; }

    /// <summary>Where templates and other assets come from; none until the game sets it.</summary>
    public IAssetSource? Assets { get; set; }

    /// <summary>
    /// Longest time in seconds that loading may take from one frame. The default has no limit, so that
    /// without a window whatever is asked for is there within its step; a window sets a few milliseconds.
    /// </summary>
    public double LoadingBudget { get; set; } = double.PositiveInfinity;

    /// <summary>
    /// Asked when the player wants to leave: whether the game may end at once. Whoever says no asks him first.
    /// </summary>
    public Func<bool>? MayEnd { get; set; }

    /// <summary>
    /// True once something asked for the program's end; whoever runs the frames stops after this one.
    /// </summary>
    public bool IsQuitting { get; private set; }

    /// <summary>True once the application was told to pause and not yet to go on.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>True while the application has the player's attention.</summary>
    public bool IsFocused { get; private set; } = true;

    /// <summary>How long the parts of a frame take. Nothing is measured until somebody sets this.</summary>
    public FrameTimes? Times { get; set; }

    internal StepList Starts { get; }

    internal StepList FixedSteps { get; }

    internal StepList FrameSteps { get; }

    internal StepList LateSteps { get; }

    internal RoutineSchedule Routines { get; }

    /// <summary>
    /// Plays one frame: loading, starts, fixed steps, frame steps, routines, late steps, routines that wait
    /// for the frame's end, and last the destruction of what was given up during the frame.
    /// </summary>
    /// <param name="seconds">Unscaled length of the frame.</param>
    public void Step(double seconds = 1.0 / 60)
    {
        if (_stepping)
        {
            throw new InvalidOperationException("A step cannot run inside another step.");
        }

        KeepToWallClock(seconds);
        Engine? outer = s_current;
        s_current = this;
        _stepping = true;
        try
        {
            PlayFrame(seconds);
        }
        finally
        {
            _stepping = false;
            s_current = outer;
        }

        ThrowUnhandled();
    }

    /// <summary>Asks for the program's end.</summary>
    public void Quit() => IsQuitting = true;

    /// <summary>The player has closed the window, or chosen a command that does the same.</summary>
    public void Leave() => IsQuitting |= MayEnd?.Invoke() != false;

    /// <summary>
    /// Has another part of the engine do its work at the end of a phase, every time, in the order added.
    /// </summary>
    public void After(Phase phase, Action work) => _phaseWork[(int)phase] += work;

    /// <summary>Has a loading go on at the beginning of every frame until it is done.</summary>
    public T Begin<T>(T loading)
        where T : Loading
    {
        _loadings.Add(loading);
        return loading;
    }

    /// <summary>Tells every component that the application pauses or goes on.</summary>
    public void SetPaused(bool paused)
    {
        if (IsPaused != paused)
        {
            IsPaused = paused;
            Tell(StepKind.Pause, component => component.OnPause(component.Engine.IsPaused));
        }
    }

    /// <summary>Tells every component that the application gained or lost the player's attention.</summary>
    public void SetFocused(bool focused)
    {
        if (IsFocused != focused)
        {
            IsFocused = focused;
            Input.ReleaseAll();
            Tell(StepKind.Focus, component => component.OnFocus(component.Engine.IsFocused));
        }
    }

    /// <summary>Tells every component that the application ends, then destroys all scenes.</summary>
    public void Dispose()
    {
        Tell(StepKind.Quit, component => component.OnQuit());
        Scenes.DestroyAll();
        BuryDoomed();
        CloseStorage();
        if (ReferenceEquals(s_current, this))
        {
            s_current = null;
        }
    }

    /// <summary>Reports a problem that need not stop the game.</summary>
    public void Report(Problem problem)
    {
        if (ProblemFound is not null)
        {
            ProblemFound(problem);
        }
        else
        {
            _unhandled ??= problem.Error;
        }
    }

    /// <summary>Reports a problem only the first time, for what would otherwise repeat every frame.</summary>
    public void ReportOnce(string text)
    {
        if (_reported.Add(text))
        {
            Report(new Problem(text));
        }
    }

    internal void Report(Exception error, Component? source)
    {
        string place = source is null ? "the engine" : $"{source.GetType().Name} of \"{source.Object.Path}\"";
        Report(new Problem($"{place} failed: {error.Message}", error, source));
    }

    internal void Doom(Destroyable thing) => _doomed.Add(thing);

    /// <summary>Lends a list for a walk during which components may change the tree.</summary>
    internal List<Component> BorrowList() => _spareLists.TryPop(out List<Component>? list) ? list : [];

    internal void ReturnList(List<Component> list)
    {
        list.Clear();
        _spareLists.Push(list);
    }

    private void PlayFrame(double seconds)
    {
        Times?.End(FramePart.Drawing);
        LookForQuestion();
        Clock.Advance(seconds, Question is not null);
        RunPosted();
        Input.BeginFrame();
        _touches.Route(Input);
        Focus.Route(Input);
        _loadings.Continue(LoadingBudget);
        Times?.End(FramePart.Loading);
        while (Clock.TakeFixedStep())
        {
            StartNewcomers();
            FixedSteps.Run();
            RunWork(Phase.FixedStep);
            Routines.ResumeAfterFixedStep();
        }

        Times?.End(FramePart.FixedSteps);
        StartNewcomers();
        FrameSteps.Run();
        Times?.End(FramePart.FrameSteps);
        Routines.ResumeAfterFrame();
        Tweens.Advance();
        RunWork(Phase.Frame);
        Times?.End(FramePart.Motion);
        StartNewcomers();
        LateSteps.Run();
        Audio.Advance(Clock.RealDelta);
        RunWork(Phase.LateFrame);
        Times?.End(FramePart.LateSteps);
        Routines.ResumeAtEndOfFrame();
        BuryDoomed();
        SavePreferences();
    }

    // A start may create objects whose components start too: all of them do before the next pass.
    private void StartNewcomers()
    {
        while (Starts.HasMembers)
        {
            Starts.Run();
        }
    }

    private void RunWork(Phase phase) => _phaseWork[(int)phase]?.Invoke();

    private void BuryDoomed()
    {
        // By index: what is being destroyed may give up more.
        for (int i = 0; i < _doomed.Count; i++)
        {
            _doomed[i].DestroyNow();
        }

        _doomed.Clear();
    }

    private void Tell(StepKind step, Action<Component> tell)
    {
        List<Component> listeners = BorrowList();
        Scenes.CollectRunning(step, listeners);
        foreach (Component listener in listeners)
        {
            if (!listener.IsDestroyed)
            {
                listener.Guard(tell);
            }
        }

        ReturnList(listeners);
    }

    private void ThrowUnhandled()
    {
        if (_unhandled is { } error)
        {
            _unhandled = null;
            ExceptionDispatchInfo.Throw(error);
        }
    }
}
