using System.Numerics;
using Sideline;

/// <summary>The settings of a move to a local position.</summary>
public sealed class DirectionTweenParams
{
    /// <summary>For whoever keeps the settings: what they are meant for.</summary>
    public Transform? Target;

    public TweenSettings Params = new();

    /// <summary>Makes empty settings.</summary>
    public DirectionTweenParams()
    {
    }

    /// <summary>Makes the settings and starts the move at once.</summary>
    public DirectionTweenParams(
        Transform target, Vector3 position, EaseType ease, LoopType loop, int loops, float duration, Action? completed)
    {
        Params = new TweenSettings { Ease = ease, Loop = loop, Loops = loops, Completed = completed };
        Tween.To(target, duration, Params.Add(nameof(Transform.LocalPosition), position));
    }
}
