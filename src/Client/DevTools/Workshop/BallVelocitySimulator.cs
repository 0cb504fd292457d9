using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Throws the match's ball from a point with one of the forces that blocks and steals knock it away with.</summary>
public sealed partial class BallVelocitySimulator : Component
{
    public Vector3 startPosition = new(0, 2, 8);

    /// <summary>The direction that the force has for forward, in degrees.</summary>
    public float currentYaw;

    /// <summary>The force's row in the table.</summary>
    public uint physicsPresetIndex;

    /// <summary>Seconds until the throw.</summary>
    public float delayTime;

    /// <summary>Throws it, if this machine decides where the ball is.</summary>
    public void StartPhysicsBall()
    {
        if (HostController.Instance?.host is not { } host || PhysicsPresetTable.GetAt((int)physicsPresetIndex) is not { } force)
        {
            return;
        }

        Vector3 local = new(
            Chance.Play.Range(force.minX, force.maxX),
            Chance.Play.Range(force.minY, force.maxY),
            Chance.Play.Range(force.minZ, force.maxZ));
        Vector3 velocity = VectorEx.Normalize(VectorEx.LocalToWorldVector(currentYaw, local)) * force.multiplier;
        host.ResetBallPosition(startPosition, GameTime.local + delayTime, velocity);
    }
}
