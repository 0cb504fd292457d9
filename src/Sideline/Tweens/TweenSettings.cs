namespace Sideline;

/// <summary>What a tween does and how. One set of settings can start any number of tweens.</summary>
public sealed class TweenSettings
{
    /// <summary>The properties to move. Of several entries for one property the last one counts.</summary>
    public List<TweenTarget> Targets { get; } = [];

    /// <summary>Seconds before the tween begins.</summary>
    public double Delay { get; set; }

    /// <summary>How the tween gathers and loses speed.</summary>
    public EaseType Ease { get; set; }

    /// <summary>An ease of one's own, from 0 to 1; it goes before <see cref="Ease"/>.</summary>
    public Curve? Curve { get; set; }

    /// <summary>How often the tween runs; -1 for ever.</summary>
    public int Loops { get; set; } = 1;

    /// <summary>How the tween goes on when it runs more than once.</summary>
    public LoopType Loop { get; set; }

    /// <summary>The name by which the tween can be found.</summary>
    public string? Id { get; set; }

    /// <summary>Whether the tween is forgotten once it is complete; otherwise it can be played again.</summary>
    public bool EndsWhenComplete { get; set; } = true;

    /// <summary>Whether the tween waits to be played.</summary>
    public bool StartsPaused { get; set; }

    /// <summary>Whether the tween ignores slow motion and pauses of the game.</summary>
    public bool InRealTime { get; set; }

    /// <summary>Called when the tween begins, after its delay.</summary>
    public Action? Started { get; set; }

    /// <summary>Called when the tween is paused.</summary>
    public Action? Paused { get; set; }

    /// <summary>Called when the tween is played, also after a pause.</summary>
    public Action? Played { get; set; }

    /// <summary>Called after each step.</summary>
    public Action? Updated { get; set; }

    /// <summary>Called at the tween's end, but not when it is killed.</summary>
    public Action? Completed { get; set; }

    /// <summary>
    /// Whether a template declared it, so that it lasts as long as its object and is not swept away with all.
    /// </summary>
    internal bool IsDeclared { get; init; }

    /// <summary>The settings as they are now, for a tween that later changes must not reach.</summary>
    public TweenSettings Snapshot() => (TweenSettings)MemberwiseClone();

    /// <summary>Adds a property to move.</summary>
    public TweenSettings Add(string property, object value, bool isRelative = false)
    {
        Targets.Add(new TweenTarget(property, value, isRelative));
        return this;
    }
}
