using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>The figure shader paints each part by its own rules; the numbers are known there.</summary>
internal enum PartKind { Skin, Head, Hair, Jersey, Shorts, Leg, Shoe, Gear, Ball }

/// <summary>How one part of a character becomes triangles.</summary>
internal sealed record MeshPart(PartKind Kind, Func<Vector3, float> Field, Vector3 Min, Vector3 Max)
{
    public required float CellSize { get; init; }

    public required int Triangles { get; init; }

    /// <summary>For narrow bands, of which nothing would be left with fewer triangles.</summary>
    public bool KeepsDetail { get; init; }

    /// <summary>The bones that may move this part. Leaving out the others avoids most weighting mistakes.</summary>
    public required Bone[] Bones { get; init; }

    /// <summary>Not part of the body's usual clothes: another outfit has another one.</summary>
    public bool IsWorn { get; init; }

    /// <summary>The clothes that carry this part, and bend it as they bend, or it would sink into them.</summary>
    public PartKind[] LiesOn { get; init; } = [];

    /// <summary>Built on the left side only and copied to the right.</summary>
    public bool BothSides { get; init; }

    /// <summary>Parts covered by another part are cut away, or they would poke through when bent.</summary>
    public Func<Vector3, bool>? IsHidden { get; init; }

    /// <summary>Above 1 keeps more triangles there.</summary>
    public Func<Vector3, float>? Importance { get; init; }

    /// <summary>Position and normal to the two pattern masks; see <c>MeshData.Masks</c>.</summary>
    public Func<Vector3, Vector3, Vector2> Masks { get; init; } = (_, _) => default;

    public Func<Vector3, Vector2> TexCoord { get; init; } = _ => default;

    /// <summary>Roughly the limb's thickness: how far from a bone its influence stays constant.</summary>
    public float BoneRadius { get; init; } = 0.05f;
}
