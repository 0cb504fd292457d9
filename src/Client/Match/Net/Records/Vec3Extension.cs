using System.Numerics;

namespace Zanra;

/// <summary>Reading vectors that a record may lack.</summary>
public static class Vec3Extension
{
    /// <summary>The vector, or the origin where there is none.</summary>
    public static Vector3 OrZero(this Vec3? vector) => vector is null ? Vector3.Zero : vector;
}
