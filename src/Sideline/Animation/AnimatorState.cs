namespace Sideline;

/// <summary>What an animator has to say of a state that it plays.</summary>
/// <param name="Name">The state's name; empty while nothing plays.</param>
/// <param name="Clip">The clip that a body plays, or the standing one of a state that mixes several.</param>
/// <param name="Time">Seconds of the state that have passed; in a loop they count on from round to round.</param>
/// <param name="Speed">How fast the animator plays.</param>
public readonly record struct AnimatorState(string Name, AnimationClip? Clip, float Time, float Speed)
{
    /// <summary>How many seconds the state takes as authored.</summary>
    public float Seconds { get; init; } = Clip?.Length ?? 0;

    /// <summary>Whether the state begins again at its end.</summary>
    public bool Loops { get; init; } = Clip?.Loops ?? false;

    /// <summary>1 at the end of the state, and beyond it later on.</summary>
    public float NormalizedTime => Seconds == 0 ? 0 : Time / Seconds;

    /// <summary>How many seconds the state takes at the animator's speed; endless while that is 0.</summary>
    public float Length => Seconds == 0 ? 0 : Seconds / Speed;

    /// <summary>Whether this is the state of a name.</summary>
    public bool IsName(string name) => Name == name;
}
