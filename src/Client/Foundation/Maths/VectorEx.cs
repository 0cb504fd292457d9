using System.Numerics;

/// <summary>
/// Geometry on the court, which is the plane y = 0. A yaw in degrees turns z toward x: the direction of yaw 90 is +x.
/// </summary>
public static class VectorEx
{
    /// <summary>What is shorter counts as no direction.</summary>
    private const float Shortest = 1e-5f;

    private const float ToDegrees = 57.29578f;

    /// <summary>The point or direction laid flat on the court.</summary>
    public static Vector3 YZero(this Vector3 v) => new(v.X, 0, v.Z);

    /// <summary>The distance of two points as seen from above.</summary>
    public static float DistanceYZero(Vector3 p1, Vector3 p2)
    {
        float x = p1.X - p2.X;
        float z = p1.Z - p2.Z;
        return MathF.Sqrt((x * x) + (z * z));
    }

    /// <summary>The yaw of a direction, above -180 and up to 180; 90 for one that has no flat part.</summary>
    public static float Yaw(Vector3 direction)
    {
        float length = MathF.Sqrt((direction.X * direction.X) + (direction.Z * direction.Z));

        // Adding 0 makes -0 positive, so that straight back is 180 and never -180.
        return length <= Shortest ? 90 : MathF.Atan2(direction.X + 0f, direction.Z) * ToDegrees;
    }

    /// <summary>The flat direction of a yaw.</summary>
    public static Vector3 FromYaw(float yaw) => Turn(yaw, Vector3.UnitZ);

    /// <summary>The angle between two vectors, positive when the turn is about the axis.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis)
        => Angle(from, to) * SideOf(from, to, axis);

    /// <summary>The angle between two vectors, positive from z toward x.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to) => SignedAngle(from, to, Vector3.UnitY);

    /// <summary>The turn from one direction to another, always from z toward x.</summary>
    public static float Angle0to360(Vector3 from, Vector3 to)
    {
        float angle = Angle(from, to);
        if (AngleDir(from, to, Vector3.UnitY) >= 0)
        {
            return angle;
        }

        angle = 360 - angle;
        return angle > 359.9999f ? angle - 360 : angle;
    }

    /// <summary>A point given relative to a place that faces a yaw, in the world.</summary>
    public static Vector3 LocalToWorldPoint(Vector3 pivot, float yaw, Vector3 local) => pivot + Turn(yaw, local);

    /// <summary>A point of the world relative to a place that faces a yaw.</summary>
    public static Vector3 WorldToLocalPoint(Vector3 pivot, float yaw, Vector3 world) => Turn(-yaw, world - pivot);

    /// <summary>A direction given relative to a yaw, in the world.</summary>
    public static Vector3 LocalToWorldVector(float yaw, Vector3 local) => Turn(yaw, local);

    /// <summary>A direction of the world relative to a yaw.</summary>
    public static Vector3 WorldToLocalVector(float yaw, Vector3 world) => Turn(-yaw, world);

    /// <summary>The nearest of so many evenly spaced directions; none for a vector too short to mean one.</summary>
    public static Vector3 ToXZDir(Vector3 v, uint dir)
    {
        Vector3 flat = v.YZero();
        if (flat.LengthSquared() < 0.1f)
        {
            return Vector3.Zero;
        }

        float sector = MathF.Round(dir * (MathF.Atan2(v.Z, v.X) / MathF.PI) * 0.5f);
        (float z, float x) = MathF.SinCos(2 * (sector * MathF.PI / dir));
        return Normalize(new Vector3(Snap(x), 0, Snap(z)));
    }

    /// <summary>
    /// One of eight directions, as a stick gives them: the straight ones take 60 degrees each, the diagonals 30.
    /// </summary>
    public static Vector3 To8Dir(Vector3 v)
    {
        Vector3 flat = v.YZero();
        if (flat.LengthSquared() < 0.1f)
        {
            return Vector3.Zero;
        }

        flat = Normalize(flat);
        return Normalize(new Vector3(MathF.Round(flat.X), 0, MathF.Round(flat.Z)));
    }

    /// <summary>
    /// Whether a point lies in a sector, seen from above. The rim counts as inside, the sides do not.
    /// </summary>
    /// <param name="arcOrigin">The sector's tip.</param>
    /// <param name="arcRadius">How far it reaches.</param>
    /// <param name="arcAngle">Its full opening in degrees.</param>
    /// <param name="arcYaw">Where its middle points.</param>
    /// <param name="point">The point in question.</param>
    public static bool PointInArc(Vector3 arcOrigin, float arcRadius, float arcAngle, float arcYaw, Vector3 point)
    {
        if (DistanceYZero(arcOrigin, point) > arcRadius)
        {
            return false;
        }

        float yaw = Yaw(WorldToLocalPoint(arcOrigin.YZero(), arcYaw, point.YZero()));
        return yaw > -arcAngle * 0.5f && yaw < arcAngle * 0.5f;
    }

    /// <summary>The angle between two vectors; 0 when one of them has no length.</summary>
    public static float Angle2(Vector3 from, Vector3 to)
    {
        float lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        return lengths < 1e-15f ? 0 : ToAngle(Vector3.Dot(from, to) / lengths);
    }

    /// <summary>As <see cref="Angle2"/>, positive when the turn is about the axis.</summary>
    public static float SignedAngle2(Vector3 from, Vector3 to, Vector3 axis)
        => Angle2(from, to) * SideOf(from, to, axis);

    /// <summary>Whether any part is not a number.</summary>
    public static bool IsNaN(Vector3 v) => float.IsNaN(v.X) || float.IsNaN(v.Y) || float.IsNaN(v.Z);

    /// <summary>The angle between two vectors; 90 when one of them has no direction.</summary>
    internal static float Angle(Vector3 from, Vector3 to) => ToAngle(Vector3.Dot(Normalize(from), Normalize(to)));

    internal static Vector3 Normalize(Vector3 v)
    {
        float length = v.Length();
        return length > Shortest ? v / length : Vector3.Zero;
    }

    /// <summary>Turns a vector about the upright axis. A yaw that is no number turns nothing.</summary>
    private static Vector3 Turn(float yaw, Vector3 v) => float.IsNaN(yaw) ? v : KoVectorEx.LocalToWorldVector(yaw, v);

    private static int AngleDir(Vector3 from, Vector3 to, Vector3 up)
    {
        float side = Vector3.Dot(Vector3.Cross(from, to), up);
        return side > 0 ? 1 : side < 0 ? -1 : 0;
    }

    private static float SideOf(Vector3 from, Vector3 to, Vector3 axis)
        => Vector3.Dot(axis, Vector3.Cross(from, to)) >= 0 ? 1 : -1;

    private static float ToAngle(float cosine) => MathF.Acos(Math.Clamp(cosine, -1, 1)) * ToDegrees;

    private static float Snap(float value)
        => MathF.Abs(value) <= Shortest ? 0 : MathF.Abs(value - 1) <= Shortest ? 1 : value;
}
