namespace Sideline.ContentBuilder;

/// <summary>Takes a material's file as it is, once it has proved readable.</summary>
public sealed class MaterialImporter : IImporter
{
    /// <inheritdoc/>
    public ImportedAsset Import(SourceFile file, ContentFolder content)
    {
        string[] pictures = Material.Read(file.Path, file.Bytes).Picture is { } path ? [path] : [];
        return new(Material.AssetKind, file.Bytes)
        {
            References = pictures,
            Mistakes =
            [
                .. pictures.Where(picture => !content.Has(picture))
                    .Select(picture => new Mistake(file.Path, 1, 1, $"There is no asset \"{picture}\".")),
            ],
        };
    }
}
