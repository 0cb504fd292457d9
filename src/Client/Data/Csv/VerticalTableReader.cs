namespace Tables;

/// <summary>
/// Reads a table whose one record runs down the page: each line has a name for the eye and then a value. The first
/// line counts too, and "#" is a remark only at the beginning of the second, where it takes the whole record away.
/// </summary>
public sealed class VerticalTableReader(string path, string csv) : TableReader(path, csv)
{
    private readonly List<string?> _values = [];

    /// <inheritdoc/>
    public override bool Next()
    {
        if (_values.Count > 0)
        {
            return false;
        }

        bool isRemark = false;
        do
        {
            isRemark |= _values.Count == 1 && base.Cell(0, "").StartsWith('#');
            _values.Add(Csv.Count > 1 ? Csv[1].ToString() : null);
        }
        while (Csv.Read());

        return !isRemark;
    }

    /// <inheritdoc/>
    protected override ReadOnlySpan<char> Cell(int cell, string column)
        => (cell < _values.Count ? _values[cell] : null) ?? throw Wrong(column, $"Line {cell + 1} has no value.");
}
