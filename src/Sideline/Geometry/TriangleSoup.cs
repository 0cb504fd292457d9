using System.Numerics;

namespace Sideline;

/// <summary>Bare vertices and triangles, as they pass from one meshing step to the next.</summary>
public sealed class TriangleSoup(List<Vector3> vertices, List<int> triangles)
{
    /// <summary>Where the triangles' vertices are.</summary>
    public List<Vector3> Vertices { get; private set; } = vertices;

    /// <summary>Three corners a triangle.</summary>
    public List<int> Triangles { get; private set; } = triangles;

    /// <summary>A copy of the surface, to be changed on its own.</summary>
    public TriangleSoup Copy() => new([.. Vertices], [.. Triangles]);

    /// <summary>Removes triangles whose three corners are all hidden, for instance skin under a shirt.</summary>
    public void RemoveHidden(Func<Vector3, bool> isHidden)
    {
        bool[] hidden = new bool[Vertices.Count];
        Parallel.For(0, hidden.Length, i => hidden[i] = isHidden(Vertices[i]));

        List<int> kept = new();
        for (int i = 0; i < Triangles.Count; i += 3)
        {
            int a = Triangles[i];
            int b = Triangles[i + 1];
            int c = Triangles[i + 2];
            if (!(hidden[a] && hidden[b] && hidden[c]))
            {
                kept.AddRange([a, b, c]);
            }
        }

        Triangles = kept;
        DropUnusedVertices();
    }

    /// <summary>Pulls every vertex back onto the surface, after simplification has moved it off.</summary>
    public void SnapToSurface(Func<Vector3, float> field, float maxStep)
    {
        const int Steps = 4;
        Parallel.For(0, Vertices.Count, i =>
        {
            Vector3 p = Vertices[i];
            for (int step = 0; step < Steps; step++)
            {
                float distance = Math.Clamp(field(p), -maxStep, maxStep);
                p -= Sdf.Normal(field, p, 0.0015f) * distance;
            }

            Vertices[i] = p;
        });
    }

    /// <summary>Puts another surface in place of this one.</summary>
    public void Replace(List<Vector3> vertices, List<int> triangles)
    {
        Vertices = vertices;
        Triangles = triangles;
        DropUnusedVertices();
    }

    private void DropUnusedVertices()
    {
        int[] newIndex = new int[Vertices.Count];
        Array.Fill(newIndex, -1);
        List<Vector3> used = new();
        for (int i = 0; i < Triangles.Count; i++)
        {
            int old = Triangles[i];
            if (newIndex[old] < 0)
            {
                newIndex[old] = used.Count;
                used.Add(Vertices[old]);
            }

            Triangles[i] = newIndex[old];
        }

        Vertices = used;
    }
}
