using System.Numerics;

namespace Sideline;

/// <summary>The coloured triangles of a <see cref="MeshView"/>: in canvas units from its pivot, y upward.</summary>
public sealed class FlatMesh
{
    /// <summary>The corners that the triangles share.</summary>
    public List<(Vector2 Position, Color Color)> Corners { get; } = [];

    /// <summary>Each triangle as the numbers of its corners.</summary>
    public List<(int A, int B, int C)> Triangles { get; } = [];

    /// <summary>Adds four corners, in their order round the shape, and the two triangles between them.</summary>
    public void AddQuad(ReadOnlySpan<Vector2> corners, Color color)
    {
        int first = Corners.Count;
        foreach (Vector2 corner in corners[..4])
        {
            Corners.Add((corner, color));
        }

        Triangles.Add((first, first + 1, first + 2));
        Triangles.Add((first + 2, first + 3, first));
    }

    /// <summary>The four corners of a straight stroke, those of its upper side first.</summary>
    public static Vector2[] Stroke(Vector2 from, Vector2 to, float width)
    {
        Vector2 along = from == to ? default : Vector2.Normalize(to - from) * (width / 2);
        Vector2 side = along.X > 0 ? new(-along.Y, along.X) : new(along.Y, -along.X);
        return [from + side, to + side, to - side, from - side];
    }
}
