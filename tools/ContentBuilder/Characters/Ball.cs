using System.Numerics;

namespace Sideline.ContentBuilder;

internal static class Ball
{
    /// <summary>Of the ball itself and, with room for the fingers' thickness, of its centre from the palm.</summary>
    public const float Radius = Zanra.BallMeasures.Radius;
    public const float FromPalm = Radius + 0.004f;

    public static Vector3 Leather => new(0.95f, 0.43f, 0.13f);

    public static Vector3 Seam => new(0.16f, 0.07f, 0.08f);
}
