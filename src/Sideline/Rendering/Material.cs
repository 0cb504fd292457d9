using System.Text;

namespace Sideline;

/// <summary>A finish that is laid over a figure for a while: a flash, a ghost, a highlight.</summary>
/// <param name="Name">What it is called.</param>
/// <param name="Tint">Its colour, as strong as its alpha.</param>
public sealed record Material(string Name, Color Tint) : IAsset
{
    /// <summary>The kind under which bundles hold materials.</summary>
    public const string AssetKind = "material";

    /// <summary>Reads a material's file, which holds its tint and nothing else: <c>#rrggbbaa</c>.</summary>
    public static Material Read(string path, ReadOnlyMemory<byte> bytes)
        => new(Path.GetFileNameWithoutExtension(path), Color.Parse(Encoding.UTF8.GetString(bytes.Span).Trim()));
}
