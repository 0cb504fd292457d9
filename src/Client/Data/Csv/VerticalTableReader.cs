namespace Tables;

/// <summary>
/// Reads a table whose one record runs down the page: each line has a name for the eye and then a value. The first
/// line counts too, and "#" is a remark only at the beginning of the second, where it takes the whole record away.
/// </summary>
public sealed class VerticalTableReader(string path, string csv) : TableReader(path, csv)
{
    private readonly List<(string? Value, int Line)> _lines = [];

    /// <inheritdoc/>
    public override bool Next()
    {
        if (_lines.Count > 0)
        {
            return false;
        }

        bool isRemark = false;
        do
        {
            isRemark |= _lines.Count == 1 && Csv.Count > 0 && Csv[0].StartsWith('#');
            _lines.Add((Csv.Count > 1 ? Csv[1].ToString() : null, Csv.Line));
        }
        while (Csv.Read());

        return !isRemark;
    }

    /// <inheritdoc/>
    public override int LineOf(int cell) => cell < _lines.Count ? _lines[cell].Line : _lines[^1].Line + 1;

    /// <inheritdoc/>
    protected override bool TryGet(int cell, out ReadOnlySpan<char> text)
    {
        string? value = cell < _lines.Count ? _lines[cell].Value : null;
        text = value;
        return value is not null;
    }
}
