namespace Tables;

/// <summary>Names a text that players read in their own language.</summary>
/// <param name="format">The text's key, with {0} in place of the cell.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextKeyAttribute(string format = "{0}") : Attribute
{
    /// <summary>The text's key, with {0} in place of the cell.</summary>
    public string Format { get; } = format;
}
