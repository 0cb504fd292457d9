using Sideline;

/// <summary>Moves its object from when it is switched on, and then switches it off.</summary>
public sealed class FxPositionOverLifetime : LifetimeMover
{
    protected override void OnEnabled() => _sleepTime = Time.Now;

    protected override void End() => Object.Active = false;
}
