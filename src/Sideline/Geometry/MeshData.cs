using System.Numerics;

namespace Sideline;

/// <summary>A triangle mesh in main memory. Static meshes leave <see cref="Skin"/> empty.</summary>
public sealed class MeshData : IAsset
{
    /// <summary>What a bundle calls meshes that do not bend.</summary>
    public const string AssetKind = "mesh";

    /// <summary>Where the mesh's vertices are.</summary>
    public List<Vector3> Positions { get; } = [];

    /// <summary>The way the surface faces at each corner.</summary>
    public List<Vector3> Normals { get; } = [];

    /// <summary>Where each corner lies on a picture.</summary>
    public List<Vector2> TexCoords { get; } = [];

    /// <summary>
    /// Two smooth values a vertex, interpolated and cut by the pixel shader. Colour borders (trims, socks,
    /// stripes) stay sharp this way no matter how large the triangles are.
    /// </summary>
    public List<Vector2> Masks { get; } = [];

    /// <summary>Four values a corner; what they mean is up to the shader.</summary>
    public List<Rgba> Colors { get; } = [];

    /// <summary>The bones that move each corner.</summary>
    public List<SkinBinding> Skin { get; } = [];

    /// <summary>Three corners a triangle, so that cross(b - a, c - a) points out of the surface.</summary>
    public List<int> Triangles { get; } = [];

    /// <summary>How many triangles there are.</summary>
    public int TriangleCount => Triangles.Count / 3;

    /// <summary>Adds one corner.</summary>
    public void AddVertex(Vector3 position, Vector3 normal, Vector2 texCoord, Vector2 mask, Rgba color)
    {
        Positions.Add(position);
        Normals.Add(normal);
        TexCoords.Add(texCoord);
        Masks.Add(mask);
        Colors.Add(color);
    }

    /// <summary>Reads what <see cref="Write"/> wrote, or throws an <see cref="InvalidDataException"/>.</summary>
    public static MeshData Read(ReadOnlyMemory<byte> bytes)
    {
        using BinaryReader reader = bytes.OpenReader();
        return MeshFormat.Read(reader);
    }

    /// <summary>The mesh as an asset.</summary>
    public byte[] Write()
    {
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream);
        MeshFormat.Write(writer, this);
        return stream.ToArray();
    }
}
