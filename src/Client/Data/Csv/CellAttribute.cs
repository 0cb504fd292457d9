namespace Tables;

/// <summary>
/// Says which cell a column stands in when it doesn't follow the one before: cells between them are not read.
/// </summary>
/// <param name="index">The cell, counted from 0.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CellAttribute(int index) : Attribute
{
    /// <summary>The cell, counted from 0.</summary>
    public int Index { get; } = index;
}
