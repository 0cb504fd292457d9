using System.Numerics;

namespace Sideline;

/// <summary>Rotations made from the quantities animators think in: degrees and directions.</summary>
public static class Turn
{
    /// <summary>One degree in radians.</summary>
    public const float Degree = MathF.PI / 180;

    /// <summary>Positive pitch bows forward, positive yaw turns left, positive roll tips to the left side.</summary>
    public static Quaternion Degrees(float pitch, float yaw, float roll) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * Degree)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * Degree)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll * Degree);

    /// <summary>The shortest rotation that takes one direction to the other.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        float dot = Vector3.Dot(from, to);
        if (dot < -0.9999f)
        {
            Vector3 anyAxis = Vector3.Cross(from, MathF.Abs(from.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(anyAxis), MathF.PI);
        }

        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    /// <summary>The rotation that takes a direction and a second one beside it to a new such pair.</summary>
    public static Quaternion BetweenPairs(Vector3 from, Vector3 fromSide, Vector3 to, Vector3 toSide) =>
        Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(
            Matrix4x4.Transpose(Frame(from, fromSide)) * Frame(to, toSide)));

    /// <summary>The shorter way round, in radians between -pi and pi.</summary>
    public static float Wrap(float angle) => MathF.IEEERemainder(angle, 2 * MathF.PI);

    private static Matrix4x4 Frame(Vector3 main, Vector3 side)
    {
        main = Vector3.Normalize(main);
        side = Vector3.Normalize(side - main * Vector3.Dot(side, main));
        Vector3 third = Vector3.Cross(side, main);
        return new Matrix4x4(
            side.X, side.Y, side.Z, 0,
            main.X, main.Y, main.Z, 0,
            third.X, third.Y, third.Z, 0,
            0, 0, 0, 1);
    }
}
