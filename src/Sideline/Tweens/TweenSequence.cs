namespace Sideline;

/// <summary>Tweens after and beside each other, played as one. It stands still until it is played.</summary>
public sealed class TweenSequence : Tween
{
    private readonly List<(double Start, Tween Tween)> _parts = [];

    /// <summary>Makes a sequence without tweens.</summary>
    public TweenSequence(TweenSettings? settings = null)
        : base(Engine.Current, null, 0, Prepared(settings), [])
    {
    }

    /// <summary>Adds a tween after everything that is there.</summary>
    public TweenSequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Adds a pause after everything that is there.</summary>
    public TweenSequence AppendPause(double seconds)
    {
        Duration += seconds;
        return this;
    }

    /// <summary>Adds a tween that begins at a moment of the sequence.</summary>
    public TweenSequence Insert(double start, Tween tween)
    {
        if (tween.Loops < 0)
        {
            throw new ArgumentException("A tween that runs for ever has no place in a sequence.", nameof(tween));
        }

        tween.Join();
        _parts.Add((start + tween.Delay, tween));
        Duration = Math.Max(Duration, start + tween.Delay + tween.FullDuration);
        return this;
    }

    private protected override void Apply(float amount)
    {
        double now = amount * Duration;

        // Backwards first, so that of two tweens of one property the earlier has the last word on a rewind.
        for (int i = _parts.Count - 1; i >= 0; i--)
        {
            if (now < _parts[i].Start)
            {
                _parts[i].Tween.Seek(now - _parts[i].Start);
            }
        }

        foreach ((double start, Tween tween) in _parts)
        {
            bool isOver = tween.IsComplete && now >= start + tween.FullDuration;
            if (now >= start && !isOver)
            {
                tween.Seek(now - start);
            }
        }
    }

    private static TweenSettings Prepared(TweenSettings? settings)
    {
        settings ??= new TweenSettings();
        settings.StartsPaused = true;
        return settings;
    }
}
