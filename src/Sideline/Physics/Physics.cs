using System.Numerics;

namespace Sideline;

/// <summary>The running engine's <see cref="PhysicsWorld"/>, short to type from anywhere in the game.</summary>
public static class Physics
{
    /// <inheritdoc cref="PhysicsWorld.Gravity"/>
    public static Vector3 Gravity => Engine.Current.Physics.Gravity;

    /// <inheritdoc cref="PhysicsWorld.Ray"/>
    public static bool Ray(Vector3 from, Vector3 direction, float length, LayerMask layers, out RayHit hit)
        => Engine.Current.Physics.Ray(from, direction, length, layers, out hit);
}
