namespace Sideline;

/// <summary>
/// Marks a text setting, a list of texts or a parameter as the name of a style, icon, text or sound: the content build
/// refuses a template, and a text in the game's code, that names one that does not exist. An empty text names nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public sealed class NamesAttribute(NameKind kind) : Attribute
{
    /// <summary>What the setting is the name of.</summary>
    public NameKind Kind => kind;
}
