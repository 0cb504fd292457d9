using System.Globalization;
using Sideline;

namespace Tables;

/// <summary>
/// Reads the records of a table file and turns their cells into values. The first record is a header, and one that
/// begins with "#" a remark; neither is read.
/// </summary>
public class TableReader
{
    private readonly string _path;

    /// <summary>Begins before the first data record.</summary>
    /// <param name="path">Whom to name when a cell is wrong.</param>
    /// <param name="csv">The text of the file.</param>
    public TableReader(string path, string csv)
    {
        _path = path;
        Csv = new CsvReader(csv);
        Csv.Read();
    }

    /// <summary>The file's records; at the beginning it stands on the first.</summary>
    protected CsvReader Csv { get; }

    /// <summary>The text of the table at an asset path.</summary>
    public static string TextAt(string path)
        => AssetBundleLoader.LoadAsset<TextAsset>(path)?.Text ?? throw new TableException($"{path}: There is no such table.");

    /// <summary>Goes to the next data record. False at the end of the file.</summary>
    public virtual bool Next()
    {
        while (Csv.Read())
        {
            if (!Cell(0, "").StartsWith('#'))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>A whole number; an empty cell is 0.</summary>
    public int Int(int cell, string column)
    {
        ReadOnlySpan<char> text = Cell(cell, column);
        return text.IsEmpty ? 0
            : int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value
            : throw Wrong(column, $"\"{text}\" is no whole number.");
    }

    /// <summary>A number with a point; an empty cell is 0.</summary>
    public float Float(int cell, string column)
    {
        ReadOnlySpan<char> text = Cell(cell, column);
        return text.IsEmpty ? 0
            : float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value
            : throw Wrong(column, $"\"{text}\" is no number.");
    }

    /// <summary>The word true or false; an empty cell is false.</summary>
    public bool Bool(int cell, string column)
    {
        ReadOnlySpan<char> text = Cell(cell, column);
        return !text.IsEmpty && (bool.TryParse(text, out bool value) ? value : throw Wrong(column, $"\"{text}\" is neither true nor false."));
    }

    /// <summary>The text as it stands.</summary>
    public string Text(int cell, string column) => Cell(cell, column).ToString();

    /// <summary>The text of a cell; a missing one is an error.</summary>
    protected virtual ReadOnlySpan<char> Cell(int cell, string column)
        => cell < Csv.Count ? Csv[cell] : throw Wrong(column, $"The record ends after {Csv.Count} cells.");

    /// <summary>The error for a cell: where it stands and what is wrong.</summary>
    protected TableException Wrong(string column, string what)
        => new($"{_path}({Csv.Line}){(column.Length > 0 ? ", " + column : "")}: {what}");
}
