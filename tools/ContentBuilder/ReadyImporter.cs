namespace Sideline.ContentBuilder;

/// <summary>Takes what a producer made as it is.</summary>
internal sealed class ReadyImporter : IImporter
{
    /// <inheritdoc/>
    public ImportedAsset Import(SourceFile file, ContentFolder content) => new(file.MadeKind!, file.Bytes);
}
