using System.Globalization;
using Tables;

/// <summary>
/// A row of one of the lobby's tables. Cells are read without blanks around them; missing ones are empty.
/// </summary>
/// <param name="Table">Whom to name when a cell is wrong.</param>
/// <param name="Line">Where the row begins, counted from 1.</param>
/// <param name="Cells">The cells as they stand.</param>
public readonly record struct LobbyRow(string Table, int Line, string[] Cells)
{
    /// <summary>Whether one of the first two cells begins with two slashes.</summary>
    public bool IsRemark => Cells.Take(2).Any(cell => cell.StartsWith("//", StringComparison.Ordinal));

    public string Text(int cell) => cell < Cells.Length ? Cells[cell].Trim() : "";

    /// <summary>A whole number. Anything else is an error.</summary>
    public int Int(int cell) => Number<int>(Text(cell));

    /// <summary>A number; 0 for anything else.</summary>
    public float FloatOrZero(int cell)
        => float.TryParse(Text(cell), CultureInfo.InvariantCulture, out float value) ? value : 0;

    /// <summary>The items of a cell between vertical bars, each split into its parts.</summary>
    public IEnumerable<string[]> Items(int cell, char between)
        => Text(cell).Split('|').Select(item => item.Split(between));

    /// <summary>The whole numbers of a cell between vertical bars.</summary>
    public List<int> Ints(int cell)
        => [.. Text(cell).Split('|', StringSplitOptions.RemoveEmptyEntries).Select(Number<int>)];

    /// <summary>The number that a part of this row writes. Anything else is an error that names the row.</summary>
    public T Number<T>(string text)
        where T : struct, IParsable<T>
        => T.TryParse(text, CultureInfo.InvariantCulture, out T value)
            ? value
            : throw new TableException(Table, Line, "", $"\"{text}\" is no {(value is float ? "" : "whole ")}number.");
}
