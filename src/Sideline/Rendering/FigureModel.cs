namespace Sideline;

/// <summary>
/// The skinned meshes of a body: one to look at, and one of fewer triangles that looks the same from afar.
/// </summary>
public sealed class FigureModel(MeshData mesh, MeshData farMesh, int boneCount) : IAsset
{
    /// <summary>What a bundle calls such models.</summary>
    public const string AssetKind = "figure";

    private const int MaxBones = 256;

    /// <summary>The full mesh.</summary>
    public MeshData Mesh { get; } = mesh;

    /// <summary>The mesh for small pictures and far cameras.</summary>
    public MeshData FarMesh { get; } = farMesh;

    /// <summary>How many bones bend the model's meshes.</summary>
    public int BoneCount { get; } = boneCount;

    /// <summary>Reads what <see cref="Write"/> wrote, or throws an <see cref="InvalidDataException"/>.</summary>
    public static FigureModel Read(ReadOnlyMemory<byte> bytes)
    {
        using BinaryReader reader = bytes.OpenReader();
        int bones = reader.ReadInt32();
        if (bones is < 1 or > MaxBones)
        {
            throw new InvalidDataException($"A figure cannot have {bones} bones.");
        }

        return new FigureModel(ReadMesh(reader, bones), ReadMesh(reader, bones), bones);
    }

    /// <summary>The model as an asset.</summary>
    public byte[] Write()
    {
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream);
        writer.Write(BoneCount);
        MeshFormat.Write(writer, Mesh);
        MeshFormat.Write(writer, FarMesh);
        return stream.ToArray();
    }

    private static MeshData ReadMesh(BinaryReader reader, int bones)
    {
        MeshData mesh = MeshFormat.Read(reader);
        bool isBound = mesh.Skin.Count == mesh.Positions.Count
            && mesh.Skin.TrueForAll(
                skin => Math.Max(Math.Max(skin.Bone0, skin.Bone1), Math.Max(skin.Bone2, skin.Bone3)) < bones);
        return isBound ? mesh : throw new InvalidDataException("A figure's mesh hangs on bones that it does not have.");
    }
}
