using Tables;

/// <summary>The words that nobody may write to others.</summary>
public sealed partial class ShieldMessageManager
{
    private static readonly Lock s_lock = new();
    private static ShieldMessageManager? s_instance;

    private readonly HashSet<string> _words = new(StringComparer.Ordinal);

    private ShieldMessageManager()
    {
        if (AssetBundleLoader.LoadTextAsset("Assets/ZanraLobby/Res2/Tables/", "Shield.csv") is { } asset)
        {
            CsvReader rows = new(asset.Text);
            while (rows.Read())
            {
                string word = rows.Count == 0 ? "" : rows[0].Trim().ToString().ToLowerInvariant();
                if (word.Length > 0)
                {
                    _words.Add(word);
                }
            }
        }
    }

    /// <summary>The list, read on first use.</summary>
    public static ShieldMessageManager Instance
    {
        get
        {
            lock (s_lock)
            {
                return s_instance ??= new ShieldMessageManager();
            }
        }
    }

    /// <summary>Whether a text has any letters and none of the words.</summary>
    public bool SetPass(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return false;
        }

        string lower = text.ToLowerInvariant();
        return !_words.Any(word => lower.Contains(word, StringComparison.Ordinal));
    }
}
