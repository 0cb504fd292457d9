namespace Tables;

/// <summary>
/// Marks the class of one data table. The class declares a nested <c>Row</c> with one field per column, in the order
/// of the file; loading and the lookups <c>Find_column</c> and <c>FindAll_column</c> are generated from it.
/// </summary>
/// <param name="path">The asset path of the file.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string path) : Attribute
{
    /// <summary>The asset path of the file.</summary>
    public string Path { get; } = path;

    /// <summary>The file holds one record that runs down the page: each line a name and its value.</summary>
    public bool Vertical { get; init; }

    /// <summary>False for a table whose lookups search its rows anew each time.</summary>
    public bool Cached { get; init; } = true;
}
