namespace Tables;

/// <summary>
/// Holds several values, with the separators between and around them: {1,2,3} and 1,2,3 are the same list.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ListAttribute(string separators = "{,}") : Attribute
{
    /// <summary>Each character that divides the values.</summary>
    public string Separators { get; } = separators;
}
