using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// Lays a thin strip along every edge where a bending mesh turns away from the camera. It looks like the common
/// trick of drawing all back faces once more, pushed outward, for a twentieth of the triangles.
/// </summary>
internal sealed class ContourLines
{
    public const int VerticesPerLine = 6;

    private readonly Edge[] _edges;
    private readonly Rgba[] _info;
    private readonly Vertex[] _vertices;
    private int _count;

    public ContourLines(MeshData mesh)
    {
        _edges = FindEdges(mesh);
        _info = [.. mesh.Colors];
        _vertices = new Vertex[MaxLines(mesh) * VerticesPerLine];
    }

    public readonly record struct Vertex(Vector3 Position, Rgba Info);

    /// <summary>An edge and the triangles on its two sides.</summary>
    private readonly record struct Edge(int Start, int End, int Triangle, int Neighbour);

    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _count);

    /// <summary>No pose shows more than a small part of the edges as contour.</summary>
    public static int MaxLines(MeshData mesh) => mesh.TriangleCount / 2;

    public void Update(bool[] isSeen, Vector3[] positions, Vector3[] normals, Viewpoint view)
    {
        _count = 0;
        foreach (Edge edge in _edges)
        {
            if (isSeen[edge.Triangle] != isSeen[edge.Neighbour] && _count < _vertices.Length)
            {
                Vector3 a = positions[edge.Start];
                Vector3 b = positions[edge.End];
                AddStrip(a, Outward(a, normals[edge.Start], view), b, Outward(b, normals[edge.End], view), edge);
            }
        }
    }

    /// <summary>Sideways as the camera sees it, so that the line is equally bold everywhere.</summary>
    private static Vector3 Outward(Vector3 position, Vector3 normal, Viewpoint view)
    {
        const float Thinnest = 0.0025f;
        const float Pixels = 1.7f;
        const float FlattestNormal = 0.6f; // below this the contour is an accident of coarse triangles
        Vector3 toEye = view.Eye - position;
        float distance = toEye.Length();
        toEye /= distance;
        Vector3 sideways = normal - toEye * Vector3.Dot(normal, toEye);
        float width = MathF.Max(Thinnest, Pixels * view.PixelAtOneMetre * distance);
        return position + sideways * (width / MathF.Max(sideways.Length(), FlattestNormal));
    }

    private void AddStrip(Vector3 a, Vector3 outerA, Vector3 b, Vector3 outerB, Edge edge)
    {
        (Rgba infoA, Rgba infoB) = (_info[edge.Start], _info[edge.End]);
        _vertices[_count++] = new Vertex(a, infoA);
        _vertices[_count++] = new Vertex(outerA, infoA);
        _vertices[_count++] = new Vertex(b, infoB);
        _vertices[_count++] = new Vertex(b, infoB);
        _vertices[_count++] = new Vertex(outerA, infoA);
        _vertices[_count++] = new Vertex(outerB, infoB);
    }

    /// <summary>Goes by the places of vertices, not their numbers: those differ along seams.</summary>
    private static Edge[] FindEdges(MeshData mesh)
    {
        var found = new List<Edge>();
        var waiting = new Dictionary<(Vector3 End, Vector3 Start), int>();
        for (int i = 0; i < mesh.Triangles.Count; i++)
        {
            int triangle = i / 3;
            int start = mesh.Triangles[i];
            int end = mesh.Triangles[i % 3 == 2 ? i - 2 : i + 1];
            (Vector3 a, Vector3 b) = (mesh.Positions[start], mesh.Positions[end]);
            if (waiting.Remove((a, b), out int neighbour))
            {
                found.Add(new Edge(start, end, triangle, neighbour));
            }
            else
            {
                waiting[(b, a)] = triangle;
            }
        }
        return [.. found];
    }
}
