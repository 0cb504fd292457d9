namespace Sideline;

/// <summary>The clips a locomotion state mixes: one for standing, and one row a direction, slow to fast.</summary>
internal sealed class StrideSet
{
    public const int Forward = 0;
    public const int Backward = 1;
    public const int Left = 2;
    public const int Right = 3;

    private readonly float _beatPhase;
    private readonly float _standingBeat;

    /// <summary>
    /// Brings the clips together. The beat is an event that must fall together in standing and walking, such as
    /// a prop leaving the hand.
    /// Without one the standing clip runs on its own.
    /// </summary>
    public StrideSet(string name, AnimationClip standing, string? beatEvent, AnimationClip? over, Stride[][] rows)
    {
        Name = name;
        Standing = standing;
        Over = over;
        Rows = rows;
        StandsInStep = beatEvent is not null;
        if (beatEvent is not null)
        {
            _beatPhase = rows[Forward][0].PhaseOf(beatEvent);
            _standingBeat = standing.EventTime(beatEvent) ?? 0;
        }
    }

    public string Name { get; }

    public AnimationClip Standing { get; }

    /// <summary>What everything above the legs does instead, or none.</summary>
    public AnimationClip? Over { get; }

    public bool StandsInStep { get; }

    public Stride[][] Rows { get; }

    public float StandingTime(float phase) => _standingBeat + (phase - _beatPhase) * Standing.Length;
}
