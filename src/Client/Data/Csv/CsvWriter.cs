namespace Tables;

/// <summary>Writes rows of cells as <see cref="CsvReader"/> reads them.</summary>
public sealed class CsvWriter(TextWriter output)
{
    public void WriteRow(IEnumerable<string> cells) => output.WriteLine(string.Join(',', cells.Select(Quote)));

    private static string Quote(string cell)
        => cell.AsSpan().ContainsAny(",\"\r\n") ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
