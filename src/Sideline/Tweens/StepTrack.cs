namespace Sideline;

/// <summary>Hands the amount to a function.</summary>
internal sealed class StepTrack(Action<float> step) : TweenTrack
{
    public override void Apply(float amount) => step(amount);
}
