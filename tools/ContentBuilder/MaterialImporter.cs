namespace Sideline.ContentBuilder;

/// <summary>Takes a material's file as it is, once it has proved readable.</summary>
public sealed class MaterialImporter : IImporter
{
    /// <inheritdoc/>
    public ImportedAsset Import(SourceFile file, ContentFolder content)
    {
        Material.Read(file.Path, file.Bytes);
        return new(Material.AssetKind, file.Bytes);
    }
}
