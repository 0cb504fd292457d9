using System.Numerics;

namespace Sideline;

/// <summary>What one figure wears on a shared model: colours and prints.</summary>
public sealed class FigureLook : IAsset
{
    /// <summary>What a bundle calls such looks.</summary>
    public const string AssetKind = "look";

    /// <summary>How many colours a palette has; the shader knows what each is for.</summary>
    public const int PaletteSize = 12;

    /// <summary>How many kinds of parts a mesh can have.</summary>
    public const int MaxParts = 9;

    /// <summary>Vertex colours hold the number of the part in green, times this.</summary>
    public const int PartCode = 16;

    /// <summary>The colours of skin, hair, cloth and shoes.</summary>
    public Vector3[] Palette { get; init; } = new Vector3[PaletteSize];

    /// <summary>Covered stretch of the right arm, shoulder = 0 and wrist = 1; the default covers nothing.</summary>
    public Vector2 Sleeve { get; init; } = new(2, 3);

    /// <summary>Face, number and names; none for a prop.</summary>
    public Picture? Decals { get; init; }

    /// <summary>The kind of part that a vertex belongs to.</summary>
    public static int PartOf(Rgba vertex) => vertex.G / PartCode;

    /// <summary>Reads what <see cref="Write"/> wrote.</summary>
    public static FigureLook Read(BundleItem item)
    {
        const int HeadLength = (2 + (3 * PaletteSize)) * sizeof(float);
        using BinaryReader reader = item.Read(0, HeadLength).OpenReader();
        Vector2 sleeve = new(reader.ReadSingle(), reader.ReadSingle());
        Vector3[] palette = new Vector3[PaletteSize];
        for (int i = 0; i < PaletteSize; i++)
        {
            palette[i] = new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        }

        Picture? decals = item.Length > HeadLength ? Picture.Read(item.From(HeadLength)) : null;
        return new FigureLook { Palette = palette, Sleeve = sleeve, Decals = decals };
    }

    /// <summary>The look as an asset.</summary>
    public byte[] Write()
    {
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream);
        writer.Write(Sleeve.X);
        writer.Write(Sleeve.Y);
        foreach (Vector3 colour in Palette)
        {
            writer.Write(colour.X);
            writer.Write(colour.Y);
            writer.Write(colour.Z);
        }

        writer.Write(Decals?.Write() ?? []);
        return stream.ToArray();
    }
}
