using System.Numerics;

namespace Zanra;

/// <summary>The four sides around a direction on the floor.</summary>
public static class Direction4
{
    public enum Side
    {
        front = 0,
        left = 1,
        right = 2,
        back = 3,
    }

    /// <summary>On which side of one direction another one lies.</summary>
    public static Side DirSide(Vector3 fromDir, Vector3 toDir) => VectorEx.SignedAngle(fromDir, toDir) switch
    {
        > -45 and < 45 => Side.front,
        >= -135 and <= -45 => Side.left,
        >= 45 and <= 135 => Side.right,
        _ => Side.back,
    };
}
