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

    /// <summary>How many cells the record has.</summary>
    public int Width => Csv.Count;

    /// <summary>The text of the table at an asset path.</summary>
    public static string TextAt(string path)
        => AssetBundleLoader.LoadAsset<TextAsset>(path)?.Text
            ?? throw new TableException(path, 0, "", "There is no such table.");

    /// <summary>Goes to the next data record. False at the end of the file.</summary>
    public virtual bool Next()
    {
        while (Csv.Read())
        {
            if (Csv.Count == 0)
            {
                throw Wrong(0, "", "The line is empty.");
            }

            if (!Csv[0].StartsWith('#'))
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
            : throw Wrong(cell, column, $"\"{text}\" is no whole number.");
    }

    /// <summary>A number with a point; an empty cell is 0.</summary>
    public float Float(int cell, string column)
    {
        ReadOnlySpan<char> text = Cell(cell, column);
        return text.IsEmpty ? 0
            : float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value)
                && float.IsFinite(value) ? value
            : throw Wrong(cell, column, $"\"{text}\" is no number.");
    }

    /// <summary>The word true or false; an empty cell is false.</summary>
    public bool Bool(int cell, string column)
    {
        ReadOnlySpan<char> text = Cell(cell, column);
        return !text.IsEmpty
            && (bool.TryParse(text, out bool value)
                ? value
                : throw Wrong(cell, column, $"\"{text}\" is neither true nor false."));
    }

    /// <summary>The text as it stands.</summary>
    public string Text(int cell, string column) => Cell(cell, column).ToString();

    /// <summary>The line on which a cell's record begins, counted from 1.</summary>
    public virtual int LineOf(int cell) => Csv.Line;

    /// <summary>Finds the text of a cell. False when the record has no such cell.</summary>
    protected virtual bool TryGet(int cell, out ReadOnlySpan<char> text)
    {
        text = cell < Csv.Count ? Csv[cell] : default;
        return cell < Csv.Count;
    }

    private ReadOnlySpan<char> Cell(int cell, string column)
        => TryGet(cell, out ReadOnlySpan<char> text) ? text : throw Wrong(cell, column, "The cell is missing.");

    private TableException Wrong(int cell, string column, string problem) => new(_path, LineOf(cell), column, problem);
}
