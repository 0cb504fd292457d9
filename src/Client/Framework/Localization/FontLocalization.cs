using System.Globalization;
using Ko;
using Sideline;
using Tables;

/// <summary>Which font and size stand for another one in the current language.</summary>
public static partial class FontLocalization
{
    public const string FontPathCsvPath = "assets/zanragame/res/tables/fontpath.csv";
    public const string FontLocalizationCsvPath = "assets/zanragame/res/tables/fontlocalization.csv";

    private static readonly Dictionary<string, string> m_FontPath = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, Data> m_FontTable = new(StringComparer.Ordinal);

    /// <summary>Whether the tables were read.</summary>
    public static bool IsLoaded { get; private set; }

    /// <summary>Reads the tables for the current language unless they were read.</summary>
    public static void Load()
    {
        if (IsLoaded)
        {
            return;
        }

        m_FontPath.Clear();
        m_FontTable.Clear();
        foreach (string[] row in Rows(FontPathCsvPath).Skip(1))
        {
            if (row is [{ } name, { Length: > 0 } path, ..])
            {
                m_FontPath[name] = path;
            }
        }

        List<string[]> rows = [.. Rows(FontLocalizationCsvPath)];
        int column = rows.Count == 0
            ? 0
            : Math.Max(0, Array.IndexOf(rows[0], LocalizationManager.Instance.GetLanguage().ToString()));
        foreach (string[] row in rows.Skip(1))
        {
            if (column < row.Length && !row[0].StartsWith('#') && Parse(row[column]) is { } data)
            {
                m_FontTable[row[0]] = data;
            }
        }

        IsLoaded = true;
    }

    /// <summary>Reads the tables anew.</summary>
    public static void ForceLoad()
    {
        IsLoaded = false;
        Load();
    }

    /// <summary>What stands for a font of a size, or none.</summary>
    public static Data? GetLocalizedFontData(string name, int size)
        => m_FontTable.GetValueOrDefault(GetLocalizedFontKey(name, size));

    /// <summary>How the table names a font of a size.</summary>
    public static string GetLocalizedFontKey(string name, int size)
        => string.Create(CultureInfo.InvariantCulture, $"{name} {size}");

    private static Data? Parse(string cell)
    {
        int blank = cell.LastIndexOf(' ');
        return blank > 0
            && int.TryParse(cell.AsSpan(blank + 1), NumberStyles.Integer, CultureInfo.InvariantCulture, out int size)
            ? new Data(cell[..blank], size, m_FontPath.GetValueOrDefault(cell[..blank], ""))
            : null;
    }

    private static IEnumerable<string[]> Rows(string path)
    {
        if (AssetBundleLoader.LoadAsset<TextAsset>(path) is not { } asset)
        {
            yield break;
        }

        CsvReader reader = new(asset.Text);
        while (reader.Read())
        {
            string[] row = new string[reader.Count];
            for (int i = 0; i < row.Length; i++)
            {
                row[i] = reader[i].ToString();
            }

            yield return row;
        }
    }

    /// <summary>A font for the current language.</summary>
    /// <param name="Name">Its name.</param>
    /// <param name="Size">The size to use.</param>
    /// <param name="Path">Where it is loaded from; may be empty.</param>
    public sealed record Data(string Name, int Size, string Path);
}
