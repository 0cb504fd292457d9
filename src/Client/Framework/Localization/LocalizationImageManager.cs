using Ko;
using Quorra;
using Tables;

/// <summary>
/// Leads the path of a picture with writing in it to the one of the current language. A table says which pictures
/// and folders have such variants.
/// </summary>
public sealed class LocalizationImageManager
{
    private static readonly Lock lockObj = new();
    private static LocalizationImageManager? instance;

    private readonly List<KeyValuePair<string, string>> localizationImageDict = [];
    private readonly string localizationBasePath = "Assets/ZanraShare/Localization/";

    private LocalizationImageManager()
    {
    }

    /// <summary>The one instance, which has read its table.</summary>
    public static LocalizationImageManager Instance
    {
        get
        {
            lock (lockObj)
            {
                if (instance is null)
                {
                    instance = new LocalizationImageManager();
                    instance.LoadData();
                }

                return instance;
            }
        }
    }

    /// <summary>Reads the table; without one every path stays as it is.</summary>
    public void LoadData()
    {
        localizationImageDict.Clear();
        if (AssetBundleLoader.LoadTextAsset("Assets/ZanraLobby/Res2/Tables/", "LocalizationImage.csv") is { } asset)
        {
            Read(asset.Text);
        }
    }

    /// <summary>Reads the table again.</summary>
    public void Reset() => LoadData();

    /// <summary>The path to load in place of another one.</summary>
    public string? LocalizationImage(string? path)
    {
        if (string.IsNullOrEmpty(path))
        {
            return path;
        }

        foreach ((string key, string value) in localizationImageDict)
        {
            if (path.Contains(key, StringComparison.OrdinalIgnoreCase))
            {
                string variant = $"{localizationBasePath}{LocalUserData.language}/{value}";
                bool isFolder = !MatchSprite(key) && MatchSprite(path);
                return isFolder ? $"{variant}/{path[(path.LastIndexOf('/') + 1)..]}" : variant;
            }
        }

        return path;
    }

    /// <summary>Whether a path has variants.</summary>
    public bool CheckLocalization(string? path)
        => !string.IsNullOrEmpty(path)
            && localizationImageDict.Exists(entry => path.Contains(entry.Key, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether a path names a picture.</summary>
    public bool MatchSprite(string path)
        => path.Contains(".png", StringComparison.Ordinal) || path.Contains(".jpg", StringComparison.Ordinal);

    /// <summary>
    /// Takes over a table: a heading, then paths and what stands for them below the language's folder.
    /// </summary>
    internal void Read(string table)
    {
        CsvReader rows = new(table);
        rows.Read();
        while (rows.Read())
        {
            if (rows.Count < 2 || rows[0].StartsWith("#"))
            {
                continue;
            }

            string key = Clean(rows[0]);
            string value = Clean(rows[1]);
            if (key.Length > 0 && value.Length > 0 && !localizationImageDict.Exists(entry => entry.Key == key))
            {
                localizationImageDict.Add(KeyValuePair.Create(key, value));
            }
        }
    }

    private static string Clean(ReadOnlySpan<char> cell) => cell.Trim().ToString().Replace('\\', '/');
}
