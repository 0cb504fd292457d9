using System.Numerics;

namespace Zanra;

/// <summary>The parabola on which a shot leaves the hand.</summary>
public static class Ballistics
{
    /// <summary>The pull on every ball of the match.</summary>
    public const float Gravity = 10;

    /// <summary>The speed with which a ball sets off to be at a place after some seconds.</summary>
    public static Vector3 LaunchVelocity(Vector3 from, Vector3 to, float seconds)
        => ((to - from) / seconds) + new Vector3(0, Gravity / 2 * seconds, 0);

    /// <summary>Where a ball is some seconds after it set off.</summary>
    public static Vector3 Position(Vector3 from, Vector3 velocity, float seconds)
        => from + (velocity * seconds) - new Vector3(0, Gravity / 2 * seconds * seconds, 0);
}
