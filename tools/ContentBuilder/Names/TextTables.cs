using Ko;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>The keys of the game's text tables, and in which of the shipped languages each has words.</summary>
internal sealed class TextTables
{
    private static readonly Language[] s_shipped = [Language.ENG, Language.CHN];

    private readonly Dictionary<string, HashSet<Language>> _languages = new(StringComparer.Ordinal);

    public TextTables(ContentFolder content)
    {
        foreach (string path in Files)
        {
            CsvReader rows = new(content.ReadText(path) ?? "");
            while (rows.Read())
            {
                if (rows.Count > 0)
                {
                    Add(rows);
                }
            }
        }
    }

    /// <summary>The tables that the game takes its texts from.</summary>
    public IReadOnlyList<string> Files { get; } = [.. LanguageTables.Paths];

    /// <summary>Why a key cannot be shown to every player, or none.</summary>
    public string? ProblemOf(string key)
    {
        if (!_languages.TryGetValue(key, out HashSet<Language>? written))
        {
            return $"There is no text \"{key}\" in any language.{Spelling.Suggest(key, _languages.Keys)}";
        }

        return written.Count == s_shipped.Length
            ? null
            : $"The text \"{key}\" has no words in {string.Join(" and ", s_shipped.Except(written))}.";
    }

    private void Add(CsvReader row)
    {
        string key = row[0].ToString();
        _languages.TryAdd(key, []);
        foreach (Language language in s_shipped)
        {
            int column = (int)language + 1;
            if (column < row.Count && !row[column].IsEmpty)
            {
                _languages[key].Add(language);
            }
        }
    }
}
