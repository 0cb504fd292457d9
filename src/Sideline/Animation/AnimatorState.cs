namespace Sideline;

/// <summary>What an animator has to say of a state that it plays.</summary>
/// <param name="Name">The state's name; empty while nothing plays.</param>
/// <param name="Clip">The clip that it plays, or the standing one of a state that mixes several.</param>
/// <param name="Time">Seconds of the clip that have passed; in a loop they count on from round to round.</param>
/// <param name="Speed">How fast the animator plays.</param>
public readonly record struct AnimatorState(string Name, AnimationClip? Clip, float Time, float Speed)
{
    /// <summary>1 at the end of the clip; beyond it in later rounds of a loop.</summary>
    public float NormalizedTime => Clip is null ? 0 : Time / Clip.Length;

    /// <summary>How many seconds the clip takes at the animator's speed; endless while that is 0.</summary>
    public float Length => Clip is null ? 0 : Clip.Length / Speed;

    /// <summary>Whether the clip begins again at its end.</summary>
    public bool Loops => Clip?.Loops ?? false;

    /// <summary>Whether this is the state of a name.</summary>
    public bool IsName(string name) => Name == name;
}
