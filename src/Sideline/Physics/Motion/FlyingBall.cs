using System.Numerics;

namespace Sideline;

/// <summary>Where a ball is and how it moves.</summary>
public struct FlyingBall
{
    /// <summary>Its middle.</summary>
    public Vector3 Position;

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity;

    /// <summary>How fast it turns about each axis, in radians a second.</summary>
    public Vector3 Spin;

    /// <summary>How it is turned.</summary>
    public Quaternion Rotation;
}
