using Sideline;

/// <summary>An effect that is one tween of one property, set up in a template.</summary>
public abstract class TweenEffect : AniEffect
{
    public EaseType target_curve_type;

    /// <summary>The ease while <see cref="useDIY_curve"/> is set.</summary>
    public Curve? diy_curve;

    public LoopType loop;
    public bool useDIY_curve;

    /// <summary>Whether it comes from the target instead of going there.</summary>
    public bool isFrom;

    /// <summary>Whether it starts at all, other than by <see cref="Play"/>.</summary>
    public bool isEffect;

    /// <summary>Whether the target counts from the present value.</summary>
    public bool isRelative;

    public bool isLoop;

    /// <summary>How often it runs while <see cref="isLoop"/> is set; -1 for ever.</summary>
    public int loop_times;

    /// <summary>Whether it starts before its first frame.</summary>
    public bool isStart = true;

    /// <summary>Whether it starts whenever it is enabled.</summary>
    public bool isOnEnable;

    /// <summary>The seconds of one run.</summary>
    public float time;

    /// <summary>What the next tween is started with.</summary>
    protected TweenSettings tweenParam { get; set; } = new();

    /// <summary>What has the property.</summary>
    protected virtual object? Subject => Transform;

    /// <inheritdoc/>
    public override void Play(Action? actionDone = null)
    {
        base.Play(actionDone);
        Begin(isFrom);
    }

    /// <summary>Restarts every tween of the game, not only its own.</summary>
    public virtual void RePlay() => Tween.All.RestartAll();

    /// <summary>Says what is called at the end of the tweens that start from now on.</summary>
    public void SetOnComplet(Action? callback) => tweenParam.Completed = callback;

    /// <summary>Says which property the next tweens move, and to where.</summary>
    protected void Aim(string property, object value)
    {
        tweenParam.Targets.Clear();
        tweenParam.Add(property, value, isRelative);
        (tweenParam.Delay, tweenParam.Ease) = (delay, target_curve_type);
        tweenParam.Curve = useDIY_curve ? diy_curve : null;
        if (isLoop)
        {
            (tweenParam.Loops, tweenParam.Loop) = (loop_times, loop);
        }
    }

    /// <summary>Starts a tween from the target or to it.</summary>
    protected Tween? Begin(bool comesBack) => Subject is not { } subject ? null
        : comesBack ? Tween.From(subject, time, tweenParam.Snapshot())
        : Tween.To(subject, time, tweenParam.Snapshot());

    /// <summary>Starts the tween if the effect is switched on.</summary>
    protected virtual Tween? BeginIfOn() => isEffect ? Begin(isFrom) : null;

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (isOnEnable)
        {
            BeginIfOn();
        }
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (isStart)
        {
            BeginIfOn();
        }
    }
}
