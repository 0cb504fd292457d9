using System.Numerics;
using Sideline;

/// <summary>Has its object float to a local position and back, for a long time.</summary>
public sealed class ObjectFloat : Component
{
    private const int Ways = 1000;

    public float delay;
    public float offsetY;
    public float offsetX;

    /// <summary>The seconds of one way.</summary>
    public float duration;

    public void ShowTween() => Tween.To(
        Transform,
        duration,
        new TweenSettings { Delay = delay, Loops = Ways, Loop = LoopType.Yoyo }
            .Add(nameof(Transform.LocalPosition), new Vector3(offsetX, offsetY, 0)));

    /// <inheritdoc/>
    protected override void OnStart() => ShowTween();
}
