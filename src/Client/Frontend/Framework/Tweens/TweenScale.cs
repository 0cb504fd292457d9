using System.Numerics;
using Sideline;

/// <summary>Scales its object.</summary>
public sealed class TweenScale : TweenEffect
{
    public Vector3 target_v;

    /// <summary>A tween that its owner keeps here, to turn it around or wind it back.</summary>
    public Tween? tweener;

    /// <inheritdoc/>
    public override void Init() => Aim(nameof(Transform.LocalScale), target_v);

    /// <summary>Starts the tween, if <see cref="TweenEffect.isEffect"/> is set.</summary>
    public Tween? Excute() => BeginIfOn();

    public Tween? TweenFrom() => Begin(comesBack: true);

    public Tween? TweenTo() => Begin(comesBack: false);

    public void TweenReverse() => tweener?.Reverse();

    public void Rewind() => tweener?.Rewind();

    /// <summary>Nothing: <see cref="Init"/> takes in the settings.</summary>
    public void Inits()
    {
    }

    /// <summary>Nothing: <see cref="TweenReverse"/> turns a tween around.</summary>
    public void PlayBackwards()
    {
    }
}
