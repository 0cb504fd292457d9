using System.Text;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>Makes the game's three language tables out of the files in the three folders of texts.</summary>
internal static class LanguageTables
{
    private const string Header = "key,KOR,ENG,CHN,TWN,JPN";
    private const int Width = 6;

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

        Dictionary<string, string> places = [];
        foreach ((string folder, string path, bool hasHeader) in s_tables)
        {
            StringBuilder table = new(hasHeader ? Header + "\n" : "");
            foreach (SourceFile file in files.Where(file => IsIn(file, folder)))
            {
                Append(file, table, places);
            }

            yield return (path, table.ToString());
        }
    }

    private static void Append(SourceFile file, StringBuilder table, Dictionary<string, string> places)
    {
        CsvReader rows = new(Encoding.UTF8.GetString(file.Bytes).TrimStart('\uFEFF'));
        while (rows.Read())
        {
            string[] cells = [.. Enumerable.Range(0, rows.Count).Select(cell => rows[cell].ToString())];
            if (cells.Length == 0 || cells[0].StartsWith('#') || string.Join(',', cells) == Header)
            {
                continue;
            }

            if (cells.Length != Width)
            {
                throw Wrong(file, rows.Line, $"A row reads {Header}; a text with a comma stands in quotes.");
            }

            if (!places.TryAdd(cells[0], $"{file.Path}({rows.Line})"))
            {
                throw Wrong(file, rows.Line, $"\"{cells[0]}\" is also written in {places[cells[0]]}.");
            }

            table.AppendJoin(',', cells.Select(Quote)).Append('\n');
        }
    }

    private static string Quote(string cell)
        => cell.AsSpan().ContainsAny(",\"\r\n") ? $"\"{cell.Replace("\"", "\"\"", StringComparison.Ordinal)}\"" : cell;

    private static bool IsIn(SourceFile file, string folder) => file.Path.StartsWith(folder, StringComparison.Ordinal);

    private static MistakeException Wrong(SourceFile file, int line, string problem)
        => new(new Mistake(file.Path, line, 1, problem));
}
