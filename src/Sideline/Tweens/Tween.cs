namespace Sideline;

/// <summary>
/// A change over time: of an object's properties, or of whatever a function does with a number from 0 to 1.
/// It advances once a frame after the frame steps, and ends with its target.
/// </summary>
public class Tween
{
    private readonly Engine _engine;
    private readonly object? _target;
    private readonly TweenTrack[] _tracks;
    private long _setInFrame;
    private double _time;
    private bool _hasBegun;
    private bool _isBackward;

    private protected Tween(Engine engine, object? target, double seconds, TweenSettings settings, TweenTrack[] tracks)
    {
        _engine = engine;
        _target = target;
        _tracks = tracks;
        _setInFrame = engine.Clock.Frame;
        Settings = settings;
        Duration = Math.Max(0, seconds);
        Id = settings.Id;
        Delay = settings.Delay;
        Loops = settings.Loops;
        _time = -Delay;
        IsPlaying = !settings.StartsPaused;
        engine.Tweens.Add(this);
    }

    /// <summary>The running engine's tweens, to act on many at once.</summary>
    public static TweenList All => Engine.Current.Tweens;

    /// <summary>The name by which the tween is found, or none.</summary>
    public string? Id { get; }

    /// <summary>Seconds that one run takes.</summary>
    public double Duration { get; private protected set; }

    /// <summary>Seconds before the first run.</summary>
    public double Delay { get; }

    /// <summary>How often the tween runs; -1 for ever.</summary>
    public int Loops { get; }

    /// <summary>Seconds since the tween began, without the delay.</summary>
    public double Elapsed => Math.Max(0, _time);

    /// <summary>False while the tween is paused, complete or killed.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>True once the tween has reached its end.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>True once the tween is forgotten; nothing can bring it back.</summary>
    public bool IsKilled { get; private set; }

    internal TweenSettings Settings { get; }

    internal object? Target => _target;

    private bool Waits => _target switch
    {
        Component component => _engine.Waits(component),
        SceneObject thing => _engine.Waits(thing),
        _ => false,
    };

    private bool IsLost => _target is Destroyable { IsDestroyed: true };

    /// <summary>Seconds of all runs together.</summary>
    internal double FullDuration => Loops < 0 ? double.PositiveInfinity : Duration * Loops;

    /// <summary>Moves properties of an object from where they are to the values of the settings.</summary>
    public static Tween To(object target, double seconds, TweenSettings settings)
        => Make(target, seconds, settings, isFrom: false);

    /// <summary>
    /// Moves properties of an object from the values of the settings, which they take at once, to where they are.
    /// </summary>
    public static Tween From(object target, double seconds, TweenSettings settings)
        => Make(target, seconds, settings, isFrom: true);

    /// <summary>Hands a function numbers from 0 to 1.</summary>
    public static Tween Run(double seconds, Action<float> step, TweenSettings? settings = null)
        => new(Engine.Current, step.Target, seconds, settings ?? new TweenSettings(), [new StepTrack(step)]);

    /// <summary>Goes on, or begins if it was paused from the start.</summary>
    public void Play()
    {
        if (!IsPlaying && !IsKilled && !IsComplete)
        {
            IsPlaying = true;
            Call(Settings.Played);
        }
    }

    /// <summary>Holds the tween still until it is played again.</summary>
    public void Pause()
    {
        if (IsPlaying)
        {
            IsPlaying = false;
            Call(Settings.Paused);
        }
    }

    /// <summary>Puts everything back to where it began, and stands still.</summary>
    public void Rewind(bool skipDelay = false)
    {
        if (IsKilled)
        {
            return;
        }

        if (_hasBegun)
        {
            Show(0);
        }

        _time = skipDelay ? 0 : -Delay;
        _setInFrame = _engine.Clock.Frame;
        _isBackward = false;
        IsComplete = false;
        IsPlaying = false;
    }

    /// <summary>Plays the tween again from its beginning.</summary>
    public void Restart(bool skipDelay = false)
    {
        Rewind(skipDelay);
        Play();
    }

    /// <summary>Turns the tween's direction around.</summary>
    public void Reverse()
    {
        _isBackward = !_isBackward;
        if (IsComplete && !IsKilled)
        {
            IsComplete = false;
            IsPlaying = true;
        }
    }

    /// <summary>Jumps to the end; one that runs for ever to the end of its current run.</summary>
    public void Complete()
    {
        if (!IsKilled && !IsComplete)
        {
            BeginIfNeeded();
            int run = Loops < 0 ? RunAt(Elapsed) : Loops - 1;
            _time = (run + 1) * Duration;
            Show(run, 1);
            Finish();
        }
    }

    /// <summary>Ends the tween for good, and leaves its target where it is.</summary>
    public void Kill()
    {
        IsKilled = true;
        IsPlaying = false;
    }

    /// <summary>Moves on by a frame.</summary>
    internal void Advance()
    {
        KillWithTarget();
        if (IsPlaying && _setInFrame != _engine.Clock.Frame && !Waits)
        {
            float seconds = Settings.InRealTime ? _engine.Clock.RealDelta : _engine.Clock.Delta;
            Seek(_time + (_isBackward ? -seconds : seconds));
        }
    }

    /// <summary>Goes to a moment, counted from the end of the delay, and ends there if it is the last.</summary>
    internal void Seek(double time)
    {
        KillWithTarget();
        _time = Math.Min(time, FullDuration);
        if (IsLost || (_time < 0 && !_hasBegun))
        {
            return;
        }

        BeginIfNeeded();
        IsComplete = false;
        Show(Elapsed);
        Call(Settings.Updated);
        if (!_isBackward && _time >= FullDuration)
        {
            Finish();
        }
        else if (_isBackward && _time <= 0)
        {
            Rest();
        }
    }

    /// <summary>Leaves the engine's list, because a sequence moves it from now on.</summary>
    internal void Join()
    {
        _engine.Tweens.Remove(this);
        IsPlaying = true;
    }

    private protected virtual void Apply(float amount)
    {
        foreach (TweenTrack track in _tracks)
        {
            track.Apply(amount);
        }
    }

    private static Tween Make(object target, double seconds, TweenSettings settings, bool isFrom)
    {
        TweenTrack[] tracks = new TweenTrack[settings.Targets.Count];
        for (int i = 0; i < tracks.Length; i++)
        {
            tracks[i] = TweenTrack.Of(target, settings.Targets[i], isFrom);
        }

        Tween tween = new(Engine.Current, target, seconds, settings, tracks);
        if (isFrom)
        {
            tween.BeginIfNeeded();
            tween.Show(0);
        }

        return tween;
    }

    private void KillWithTarget()
    {
        if (IsLost)
        {
            Kill();
        }
    }

    private void BeginIfNeeded()
    {
        if (_hasBegun)
        {
            return;
        }

        _hasBegun = true;
        foreach (TweenTrack track in _tracks)
        {
            track.Begin();
        }

        Call(Settings.Started);
    }

    private void Finish()
    {
        IsComplete = true;
        IsPlaying = false;
        Call(Settings.Completed);
        if (IsComplete)
        {
            Rest();
        }
    }

    private void Rest()
    {
        IsPlaying = false;
        if (Settings.EndsWhenComplete)
        {
            Kill();
        }
    }

    /// <summary>The number of the run at a time; the end of the last one still belongs to it.</summary>
    private int RunAt(double time)
    {
        int run = Duration > 0 ? (int)Math.Min(time / Duration, int.MaxValue) : 0;
        return Loops < 0 ? run : Math.Clamp(run, 0, Math.Max(0, Loops - 1));
    }

    private void Show(double time)
    {
        int run = RunAt(time);
        Show(run, Duration > 0 ? (float)((time / Duration) - run) : 1);
    }

    private void Show(int run, float part)
    {
        bool isWayBack = run % 2 != 0;
        Apply(Settings.Loop switch
        {
            LoopType.Yoyo when isWayBack => Eased(1 - part),
            LoopType.YoyoInverse when isWayBack => 1 - Eased(part),
            LoopType.Incremental => run + Eased(part),
            _ => Eased(part),
        });
    }

    private float Eased(float part) => Settings.Curve?.At(part) ?? Easing.At(Settings.Ease, part);

    private void Call(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            _engine.Report(error, _target as Component);
        }
    }
}
