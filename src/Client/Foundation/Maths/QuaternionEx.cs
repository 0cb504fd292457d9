using System.Numerics;
using Sideline;

/// <summary>Rotations from angles in degrees that bear angles which are no numbers.</summary>
public static class QuaternionEx
{
    /// <summary>
    /// The rotation by z about z, then x about x, then y about y; the default when an angle is no number.
    /// </summary>
    public static Quaternion Euler(float x, float y, float z, Quaternion defaultRotation)
        => Euler(new Vector3(x, y, z), defaultRotation);

    /// <inheritdoc cref="Euler(float, float, float, Quaternion)"/>
    public static Quaternion Euler(Vector3 euler, Quaternion defaultRotation)
        => VectorEx.IsNaN(euler) ? defaultRotation : Angles.ToRotation(euler);

    /// <summary>The rotation of these angles; none when one of them is no number.</summary>
    public static Quaternion Euler(float x, float y, float z) => Euler(new Vector3(x, y, z), Quaternion.Identity);

    /// <inheritdoc cref="Euler(float, float, float)"/>
    public static Quaternion Euler(Vector3 euler) => Euler(euler, Quaternion.Identity);

    /// <summary>Whether any part is not a number.</summary>
    public static bool IsNaN(Quaternion q)
        => float.IsNaN(q.X) || float.IsNaN(q.Y) || float.IsNaN(q.Z) || float.IsNaN(q.W);
}
