namespace Tables;

/// <summary>Names a row of another table by its key. An empty cell and numbers below 1 name none.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class RowOfAttribute(Type table) : Attribute
{
    /// <summary>The class of the other table.</summary>
    public Type Table { get; } = table;
}
