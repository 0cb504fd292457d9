using System.Numerics;

/// <summary>
/// The court geometry of the lobby and of learned players. It agrees with <see cref="VectorEx"/> but lets a yaw
/// that is no number through to the result.
/// </summary>
public static class KoVectorEx
{
    /// <inheritdoc cref="VectorEx.YZero"/>
    public static Vector3 Y_Zero(Vector3 v) => v.YZero();

    /// <inheritdoc cref="VectorEx.Angle0to360"/>
    public static float Angle0to360(Vector3 from, Vector3 to) => VectorEx.Angle0to360(from, to);

    /// <inheritdoc cref="VectorEx.SignedAngle(Vector3, Vector3, Vector3)"/>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) => VectorEx.SignedAngle(from, to, axis);

    /// <inheritdoc cref="VectorEx.SignedAngle(Vector3, Vector3)"/>
    public static float SignedAngle(Vector3 from, Vector3 to) => VectorEx.SignedAngle(from, to);

    /// <inheritdoc cref="VectorEx.Yaw"/>
    public static float Yaw(Vector3 direction) => VectorEx.Yaw(direction);

    /// <inheritdoc cref="VectorEx.FromYaw"/>
    public static Vector3 FromYaw(float yaw) => LocalToWorldVector(yaw, Vector3.UnitZ);

    /// <inheritdoc cref="VectorEx.LocalToWorldPoint"/>
    public static Vector3 LocalToWorldPoint(Vector3 pivot, float yaw, Vector3 local)
        => pivot + LocalToWorldVector(yaw, local);

    /// <inheritdoc cref="VectorEx.WorldToLocalPoint"/>
    public static Vector3 WorldToLocalPoint(Vector3 pivot, float yaw, Vector3 world)
        => LocalToWorldVector(-yaw, world - pivot);

    /// <inheritdoc cref="VectorEx.LocalToWorldVector"/>
    public static Vector3 LocalToWorldVector(float yaw, Vector3 local)
    {
        (float sin, float cos) = MathF.SinCos(yaw * (MathF.PI / 180));
        return new Vector3((local.X * cos) + (local.Z * sin), local.Y, (local.Z * cos) - (local.X * sin));
    }

    /// <inheritdoc cref="VectorEx.WorldToLocalVector"/>
    public static Vector3 WorldToLocalVector(float yaw, Vector3 world) => LocalToWorldVector(-yaw, world);

    /// <inheritdoc cref="VectorEx.To8Dir"/>
    public static Vector3 To8Dir(Vector3 v) => VectorEx.To8Dir(v);

    /// <inheritdoc cref="VectorEx.PointInArc"/>
    public static bool PointInArc(Vector3 arcOrigin, float arcRadius, float arcAngle, float arcYaw, Vector3 point)
        => !float.IsNaN(arcYaw) && VectorEx.PointInArc(arcOrigin, arcRadius, arcAngle, arcYaw, point);
}
