using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>The one lamp that throws live shadows, as the shadow map sees it.</summary>
internal sealed class Lamp
{
    private const float Distance = 24;

    public Lamp(Vector3 toLight, Vector3 centre, float litArea = 17.5f)
    {
        Direction = Vector3.Normalize(toLight);
        Matrix = Raymath.MatrixMultiply(
            Raymath.MatrixLookAt(centre + (Direction * Distance), centre, Vector3.UnitY),
            Raymath.MatrixOrtho(-litArea / 2, litArea / 2, -litArea / 2, litArea / 2, 0.1, 160));
    }

    /// <summary>The way toward the lamp.</summary>
    public Vector3 Direction { get; }

    /// <summary>World to shadow map, in raylib's order.</summary>
    public Matrix4x4 Matrix { get; }
}
