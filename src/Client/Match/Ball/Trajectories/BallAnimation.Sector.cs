using System.Numerics;

namespace Zanra;

/// <content>For whom the flight is: from where, and how likely his shot was to score.</content>
public sealed partial class BallAnimation
{
    /// <summary>The floor point about which every start sector is laid out.</summary>
    public static readonly Vector3 shootArcCenter = new(0.02f, 0, 12.084f);

    /// <summary>Middle of the start sector in degrees; 0 looks from the court at the basket.</summary>
    public float shootArcYaw;

    /// <summary>Full opening of the start sector in degrees.</summary>
    public float shootArcAngle = 360;

    public float shootArcRadiusMin;
    public float shootArcRadiusMax = 20;

    /// <summary>The lowest chance in percent that this flight serves.</summary>
    public float goalInPercentMin;

    /// <summary>The highest chance in percent that this flight serves.</summary>
    public float goalInPercentMax = 100;

    /// <summary>Whether a place lies in a sector about <see cref="shootArcCenter"/>.</summary>
    public static bool InsideArc(Vector3 pos, float yaw, float angle, float radiusMin, float radiusMax)
    {
        Vector3 toBasket = (shootArcCenter - pos).YZero();
        float distance = toBasket.Length();
        return distance >= radiusMin
            && distance <= radiusMax
            && (angle >= 360 || MathF.Abs(VectorEx.SignedAngle(VectorEx.FromYaw(yaw), toBasket)) <= angle * 0.5f);
    }

    /// <summary>Whether the flight may start from a place.</summary>
    public bool InsideShootArc(Vector3 pos)
        => InsideArc(pos, shootArcYaw, shootArcAngle, shootArcRadiusMin, shootArcRadiusMax);
}
