using System.Numerics;

namespace Sideline;

/// <summary>
/// A motion of an object of the interface that its template declares and that code restarts by its id. It is known from
/// the moment its object is first active, and ends any other such motion of the same object.
/// </summary>
public sealed class NamedTween : Component
{
    private Tween? _tween;

    /// <summary>The name by which it is found.</summary>
    public string Id { get; set; } = "";

    /// <summary>How long one run takes.</summary>
    public float Seconds { get; set; } = 0.22f;

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; set; }

    /// <summary>How it gathers and loses speed.</summary>
    public EaseType Ease { get; set; } = EaseType.EaseOutCubic;

    /// <summary>How often it runs; -1 for ever.</summary>
    public int Loops { get; set; } = 1;

    /// <summary>What it does when it runs more than once.</summary>
    public LoopType Loop { get; set; }

    /// <summary>Whether it plays whenever its object is shown.</summary>
    public bool PlaysWhenShown { get; set; }

    /// <summary>How far from its place the object begins, in canvas units.</summary>
    public Vector2 FromShift { get; set; }

    /// <summary>How far from its place the object ends, in canvas units.</summary>
    public Vector2 ToShift { get; set; }

    /// <summary>How large the object begins.</summary>
    public float FromScale { get; set; } = 1;

    /// <summary>How large the object ends.</summary>
    public float ToScale { get; set; } = 1;

    /// <summary>How much of the object is seen at first.</summary>
    public float FromOpacity { get; set; } = 1;

    /// <summary>How much of the object is seen at last.</summary>
    public float ToOpacity { get; set; } = 1;

    /// <summary>The tween has reached its end.</summary>
    public Signal Completed { get; } = new();

    /// <summary>Plays it from its beginning.</summary>
    public void Restart() => _tween?.Restart();

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        _tween = Tween.Run(Seconds, Show, new TweenSettings
        {
            Id = Id,
            Delay = Delay,
            Ease = Ease,
            Loops = Loops,
            Loop = Loop,
            StartsPaused = true,
            EndsWhenComplete = false,
            InRealTime = true,
            IsDeclared = true,
            Played = TakeOver,
            Completed = Completed.Raise,
        });
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        if (PlaysWhenShown)
        {
            Restart();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        if (PlaysWhenShown)
        {
            _tween?.Pause();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDestroyed() => _tween?.Kill();

    private void TakeOver()
    {
        foreach (Component other in Object.Components)
        {
            if (other != this)
            {
                (other as NamedTween)?._tween?.Pause();
            }
        }

        if (_tween is { Elapsed: 0 })
        {
            Show(0);
        }
    }

    private void Show(float part)
    {
        Place place = Object.GetOrAdd<Place>();
        place.Shift = Vector2.Lerp(FromShift, ToShift, part);
        place.Scale = new Vector2(float.Lerp(FromScale, ToScale, part));
        place.Opacity = Math.Clamp(float.Lerp(FromOpacity, ToOpacity, part), 0, 1);
    }
}
