using System.Numerics;
using Sideline;

/// <summary>Moves its object from its start, evenly along its parent's x, and then destroys it.</summary>
public class SSH_PositionOverLifetime : LifetimeMover
{
    /// <summary>The step of a frame along x, while it moves in its parent's space.</summary>
    public float m_speed;

    protected override void OnStart() => _sleepTime = Time.Now;

    protected override Vector3 LocalStep(Vector3 step) => step with { X = m_speed };

    protected override void End()
    {
        _tempTime = 0;
        Object.Destroy();
    }
}
