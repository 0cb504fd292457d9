/*
 * Hands a target position and a duration to Tween.To when Excute is called. Init has to run before
 * that, because it puts target_v into the settings.
 */
using System.Numerics;
using Sideline;

/// <summary>Moves its object to a local position.</summary>
[StandIn("It has no curves, loops or sound, and doesn't start by itself.")]
public sealed class TweenPosition : Component
{
    public bool isEffect;
    public float time;
    public Vector3 target_v;

    private readonly TweenSettings tweenParam = new();

    public void Init() => tweenParam.Add(nameof(Transform.LocalPosition), target_v);

    public TweenPosition SetOnComplet(Action callback)
    {
        tweenParam.Completed = callback;
        return this;
    }

    /// <summary>
    /// Without isEffect no tween starts, but the component is still returned for chaining.
    /// </summary>
    public TweenPosition Excute()
    {
        if (isEffect)
        {
            Tween.To(Transform, time, tweenParam);
        }

        return this;
    }
}
