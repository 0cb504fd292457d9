/*
 * Joins the rows of many CSV files into three tables, chosen by folder. Join first collects the
 * button captions from all files, because a text in one table may name a button whose caption
 * stands in another. Append then checks the keys, fills in the captions and quotes the cells. Join
 * is lazy: its checks run, and its mistakes are thrown, only while the result is enumerated.
 */
using System.Text;
using System.Text.RegularExpressions;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>
/// Makes the game's three language tables out of the files in the three folders of texts. A text names a button of the match
/// by the end of its caption's key, such as "{BOXOUT}", so that it says what the player finds.
/// </summary>
internal static partial class LanguageTables
{
    /// <summary>
    /// Files may repeat this line, since RowsOf skips it; Join writes it once, and only for a table
    /// that wants it.
    /// </summary>
    private const string Header = "key,KOR,ENG,CHN,TWN,JPN";
    /// <summary>
    /// Must equal the number of columns in Header.
    /// </summary>
    private const int Width = 6;
    private const string Caption = "INGAME_BUTTON_";

    private static readonly (string Folder, string Path, bool HasHeader)[] s_tables =
    [
        ("Texts/Common/", "Assets/ZanraShare/Res/Tables/LocalizedList.csv", false),
        ("Texts/Match/", "Assets/ZanraGame/Res/Tables/StringTable_Ingame.csv", false),
        ("Texts/Lobby/", "Assets/ZanraShare/Res/Tables/LocalizedString.csv", true),
    ];

    /// <summary>The asset paths of the three tables.</summary>
    public static IEnumerable<string> Paths => s_tables.Select(table => table.Path);

    /// <summary>The asset path and the text of each table. A key may stand once in all of them together.</summary>
    public static IEnumerable<(string Path, string Text)> Join(SourceFile[] files)
    {
        if (files.FirstOrDefault(file => !s_tables.Any(table => IsIn(file, table.Folder))) is { } stray)
        {
            throw Wrong(stray, 1, $"Texts lie in {string.Join(", ", s_tables.Select(table => table.Folder))}.");
        }

        // A key that stands twice is told below.
        Dictionary<string, string[]> controls = files.SelectMany(RowsOf).Select(row => row.Cells)
            .Where(cells => cells[0].StartsWith(Caption, StringComparison.Ordinal))
            .DistinctBy(cells => cells[0])
            .ToDictionary(cells => cells[0][Caption.Length..]);
        // Shared by the three tables, so a key in Texts/Match/ that returns in Texts/Lobby/ is
        // refused with the place of the first.
        Dictionary<string, string> places = [];
        foreach ((string folder, string path, bool hasHeader) in s_tables)
        {
            StringBuilder table = new(hasHeader ? Header + "\n" : "");
            foreach (SourceFile file in files.Where(file => IsIn(file, folder)))
            {
                Append(file, table, places, controls);
            }

            yield return (path, table.ToString());
        }
    }

    private static void Append(
        SourceFile file, StringBuilder table, Dictionary<string, string> places, Dictionary<string, string[]> controls)
    {
        foreach ((int line, string[] cells) in RowsOf(file))
        {
            if (!places.TryAdd(cells[0], $"{file.Path}({line})"))
            {
                throw Wrong(file, line, $"\"{cells[0]}\" is also written in {places[cells[0]]}.");
            }

            // The column picks the language: {BOXOUT} in column 2, ENG, becomes cell 2 of the row
            // INGAME_BUTTON_BOXOUT. Quoting comes last, so that a caption with a comma cannot
            // split the row.
            table.AppendJoin(',', cells.Select((cell, column) => Quote(Control().Replace(
                cell,
                name => controls.TryGetValue(name.Groups[1].Value, out string[]? words)
                    ? words[column]
                    : throw Wrong(file, line, $"There is no button {name.Value}.{Spelling.Suggest(name.Groups[1].Value, controls.Keys)}")))))
                .Append('\n');
        }
    }

    private static IEnumerable<(int Line, string[] Cells)> RowsOf(SourceFile file)
    {
        CsvReader rows = new(TextOf(file));
        while (rows.Read())
        {
            string[] cells = [.. Enumerable.Range(0, rows.Count).Select(cell => rows[cell].ToString())];
            // Remarks are known by their first cell, so a key cannot begin with #.
            if (cells.Length == 0 || cells[0].StartsWith('#') || string.Join(',', cells) == Header)
            {
                continue;
            }

            yield return cells.Length == Width
                ? (rows.Line, cells)
                : throw Wrong(file, rows.Line, $"A row reads {Header}; a text with a comma stands in quotes.");
        }
    }

    /// <summary>
    /// A byte order mark would otherwise become part of the first key, or hide a header or remark.
    /// </summary>
    private static string TextOf(SourceFile file) => Encoding.UTF8.GetString(file.Bytes).TrimStart('\uFEFF');

    /// <summary>
    /// Only capital letters count, so marks such as {0} or {name} stay in the text as they are.
    /// </summary>
    [GeneratedRegex("{([A-Z]+)}")]
    private static partial Regex Control();

    /// <summary>
    /// Quotes inside a cell are doubled: a "b" is written as "a ""b""".
    /// </summary>
    private static string Quote(string cell)
        => cell.AsSpan().ContainsAny(",\"\r\n") ? $"\"{cell.Replace("\"", "\"\"", StringComparison.Ordinal)}\"" : cell;

    private static bool IsIn(SourceFile file, string folder) => file.Path.StartsWith(folder, StringComparison.Ordinal);

    private static MistakeException Wrong(SourceFile file, int line, string problem)
        => new(new Mistake(file.Path, line, 1, problem));
}
