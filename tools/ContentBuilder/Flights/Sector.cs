using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// The places that a flight serves: part of a ring about the floor point under the rim. Yaw 0 looks from the court at
/// the basket; degrees and metres.
/// </summary>
internal readonly record struct Sector(float Yaw, float Opening, float RadiusMin, float RadiusMax)
{
    public static Sector Everywhere { get; } = new(0, 360, 0, 20);

    /// <summary>The floor point in its middle.</summary>
    public Vector3 Middle => Place(Yaw, (RadiusMin + RadiusMax) / 2);

    /// <summary>The floor point from which one looks at the basket in a direction, over a distance.</summary>
    public static Vector3 Place(float yaw, float distance)
        => BallAnimation.shootArcCenter - (VectorEx.FromYaw(yaw) * distance);

    public void ApplyTo(BallAnimation flight)
    {
        flight.shootArcYaw = Yaw;
        flight.shootArcAngle = Opening;
        flight.shootArcRadiusMin = RadiusMin;
        flight.shootArcRadiusMax = RadiusMax;
    }

    public bool Holds(Vector3 place) => BallAnimation.InsideArc(place, Yaw, Opening, RadiusMin, RadiusMax);
}
