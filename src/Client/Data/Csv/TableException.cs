namespace Tables;

/// <summary>A table that cannot be read.</summary>
/// <param name="path">The table's asset path.</param>
/// <param name="line">The line on which the record begins, counted from 1; 0 when it's about the whole file.</param>
/// <param name="column">The name of the column, or nothing when it's about the whole record.</param>
/// <param name="problem">What is wrong there.</param>
public sealed class TableException(string path, int line, string column, string problem)
    : FormatException($"{path}{(line > 0 ? $"({line})" : "")}{(column.Length > 0 ? ", " + column : "")}: {problem}")
{
    /// <summary>The line on which the record begins, counted from 1; 0 when it's about the whole file.</summary>
    public int Line { get; } = line;

    /// <summary>What is wrong there.</summary>
    public string Problem { get; } = problem;
}
