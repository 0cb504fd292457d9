namespace Tables;

/// <summary>The game asks for rows with these values: none may be missing.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class NeedsAttribute(params string[] values) : Attribute
{
    /// <summary>What must stand in the column.</summary>
    public string[] Values { get; } = values;
}
