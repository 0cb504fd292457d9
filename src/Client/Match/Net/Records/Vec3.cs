/*
 * Bridges the wire's three floats and System.Numerics.Vector3, with implicit conversions that copy
 * the components both ways.
 */
using System.Globalization;
using System.Numerics;

namespace Zanra;

/// <summary>A place, direction or scale in space, as messages carry it.</summary>
public sealed partial class Vec3 : Message
{
    public Vec3()
    {
    }

    public Vec3(float x, float y, float z)
    {
        this.x = x;
        this.y = y;
        this.z = z;
    }

    [Required(1)] public partial float x { get; set; }
    [Required(2)] public partial float y { get; set; }
    [Required(3)] public partial float z { get; set; }

    public static implicit operator Vec3(Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    /// <summary>
    /// Fails on null, because it reads the fields; OrZero handles a vector that may be missing.
    /// </summary>
    public static implicit operator Vector3(Vec3 vector) => new(vector.x, vector.y, vector.z);

    /// <summary>The place on the ground below this one.</summary>
    public Vec3 YZero() => new(x, 0, z);

    public bool IsZero() => x == 0 && y == 0 && z == 0;

    /// <summary>
    /// Changes this very record, so its other holders see the new place, and PropertyChanged is
    /// raised three times.
    /// </summary>
    public void SetVec3(Vector3 vector)
    {
        x = vector.X;
        y = vector.Y;
        z = vector.Z;
    }

    public override string ToString() =>
        string.Format(CultureInfo.InvariantCulture, "({0:f1}, {1:f1}, {2:f1})", x, y, z);
}
