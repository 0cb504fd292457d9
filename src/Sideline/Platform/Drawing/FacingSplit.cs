using System.Numerics;

namespace Sideline.Platform;

/// <summary>A stretch of an index buffer.</summary>
internal readonly record struct IndexRange(int Start, int Count);

/// <summary>
/// Sorts the triangles of a bending mesh by who can see them. A graphics driver would find out by itself, but a
/// software one does so on a single core and only after all the work on the vertices.
/// </summary>
internal sealed class FacingSplit(MeshData mesh)
{
    private readonly List<Section> _sections = FindSections(mesh);
    private readonly ushort[] _triangles = [.. mesh.Triangles.Select(index => checked((ushort)index))];
    private readonly bool[] _isSeen = new bool[mesh.TriangleCount];
    private readonly ushort[] _indices = new ushort[MaxIndices(mesh)];

    /// <summary>A stretch of triangles of the same part.</summary>
    private readonly record struct Section(int Part, int End);

    /// <summary>For every part, the triangles that face the camera.</summary>
    public IndexRange[] Seen { get; } = new IndexRange[FigureLook.MaxParts];

    /// <summary>The triangles of all parts that face the camera.</summary>
    public IndexRange AllSeen { get; private set; }

    /// <summary>The triangles that face the lamp.</summary>
    public IndexRange Lit { get; private set; }

    /// <summary>For every triangle, whether it faces the camera.</summary>
    public bool[] IsSeen => _isSeen;
    public ReadOnlySpan<ushort> Indices => _indices.AsSpan(0, Lit.Start + Lit.Count);

    /// <summary>A triangle can face both.</summary>
    public static int MaxIndices(MeshData mesh) => 2 * mesh.Triangles.Count;

    public void Update(Vector3[] positions, Vector3 eye, Vector3 toLight)
    {
        int seen = 0;
        int lit = _triangles.Length;
        int i = 0;
        foreach (Section section in _sections)
        {
            int firstSeen = seen;
            for (; i < section.End; i += 3)
            {
                (ushort a, ushort b, ushort c) = (_triangles[i], _triangles[i + 1], _triangles[i + 2]);
                Vector3 corner = positions[a];
                var normal = Vector3.Cross(positions[b] - corner, positions[c] - corner);
                bool facesCamera = Vector3.Dot(normal, eye - corner) > 0;
                _isSeen[i / 3] = facesCamera;
                if (facesCamera)
                {
                    (_indices[seen], _indices[seen + 1], _indices[seen + 2]) = (a, b, c);
                    seen += 3;
                }
                if (Vector3.Dot(normal, toLight) > 0)
                {
                    (_indices[lit], _indices[lit + 1], _indices[lit + 2]) = (a, b, c);
                    lit += 3;
                }
            }
            Seen[section.Part] = new IndexRange(firstSeen, seen - firstSeen);
        }
        AllSeen = new IndexRange(0, seen);
        Lit = new IndexRange(_triangles.Length, lit - _triangles.Length);
    }

    /// <summary>Meshes are built part after part.</summary>
    private static List<Section> FindSections(MeshData mesh)
    {
        var sections = new List<Section>();
        for (int i = 0; i < mesh.Triangles.Count; i += 3)
        {
            int part = FigureLook.PartOf(mesh.Colors[mesh.Triangles[i]]);
            if (sections.Count > 0 && sections[^1].Part == part)
            {
                sections.RemoveAt(sections.Count - 1);
            }
            sections.Add(new Section(part, i + 3));
        }
        return sections;
    }
}
