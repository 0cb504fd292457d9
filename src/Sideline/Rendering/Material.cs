using System.Globalization;
using System.Text;

namespace Sideline;

/// <summary>A finish for a figure or a ribbon: a flash, a grey, a ghost, a trail.</summary>
/// <param name="Name">What it is called.</param>
/// <param name="Tint">Its colour, as strong as its alpha.</param>
public sealed record Material(string Name, Color Tint) : IAsset
{
    /// <summary>The kind under which bundles hold materials.</summary>
    public const string AssetKind = "material";

    /// <summary>How much of its own colours a figure loses, from 0 to 1.</summary>
    public float Grey { get; init; }

    /// <summary>The colour at the edges of a ghost, and at the old end of a trail.</summary>
    public Color Rim { get; init; } = Tint;

    /// <summary>The path of the picture that runs along a ribbon; none for a plain one.</summary>
    public string? Picture { get; init; }

    /// <summary>
    /// Reads a material's file: <c>#rrggbbaa grey=0.9 rim=#rrggbbaa picture=PATH</c>, the tint alone will do.
    /// </summary>
    /// <exception cref="FormatException">A word is none of these.</exception>
    public static Material Read(string path, ReadOnlyMemory<byte> bytes)
    {
        string[] words = Encoding.UTF8.GetString(bytes.Span)
            .Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        Material material = new(Path.GetFileNameWithoutExtension(path), Color.Parse(words.FirstOrDefault("")));
        foreach (string word in words.Skip(1))
        {
            material = word.Split('=', 2) switch
            {
                ["grey", string share] => material with { Grey = float.Parse(share, CultureInfo.InvariantCulture) },
                ["rim", string colour] => material with { Rim = Color.Parse(colour) },
                ["picture", string picture] => material with { Picture = picture },
                _ => throw new FormatException($"\"{word}\" is no part of a material."),
            };
        }

        return material;
    }
}
