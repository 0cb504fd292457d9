namespace Sideline;

/// <summary>
/// Marks a text setting, or a list of texts, as the name of a style, colour, icon or text: the content build refuses
/// a template that names one that does not exist. An empty text names nothing and passes.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NamesAttribute(NameKind kind) : Attribute
{
    /// <summary>What the setting is the name of.</summary>
    public NameKind Kind => kind;
}
