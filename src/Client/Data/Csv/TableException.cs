namespace Tables;

/// <summary>A table that cannot be read: it names the file and, where there is one, the line and the column.</summary>
public sealed class TableException(string message) : FormatException(message);
