using Sideline;

/// <content>Looks of images.</content>
public sealed partial class LocalizationProperty
{
    /// <summary>The picture of an image in one language. It is kept for tools only.</summary>
    [TemplateRecord]
    public sealed class GraphImage : GraphBase
    {
        public string path = "";
    }
}
