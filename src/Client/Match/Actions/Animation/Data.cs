using System.Numerics;

namespace Zanra;

/// <summary>How the animation at hand is turned and stretched this time.</summary>
public sealed class Data
{
    public float yaw;
    public Vector3 scale = Vector3.One;

    /// <summary>Whom the character may turn away from only so far.</summary>
    public Character? yawConstrainedTarget;

    /// <summary>How far, in degrees.</summary>
    public float maxYaw;

    public void Reset()
    {
        yaw = 0;
        scale = Vector3.One;
        yawConstrainedTarget = null;
        maxYaw = 0;
    }
}
