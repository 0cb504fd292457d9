using System.Numerics;

namespace Sideline;

/// <summary>Where a ball is and how it moves.</summary>
public struct FlyingBall
{
    /// <summary>Where the ball's middle is.</summary>
    public Vector3 Position;

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity;

    /// <summary>How fast the ball turns about each axis, in radians a second.</summary>
    public Vector3 Spin;

    /// <summary>How the ball is turned.</summary>
    public Quaternion Rotation;
}
