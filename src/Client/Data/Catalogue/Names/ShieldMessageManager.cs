/// <summary>The words that nobody may write to others.</summary>
public sealed partial class ShieldMessageManager
{
    private static readonly Lock s_lock = new();
    private static ShieldMessageManager? s_instance;

    private readonly WordFilter _filter = new(
        AssetBundleLoader.LoadTextAsset("Assets/ZanraLobby/Res2/Tables/", "Shield.csv")?.Text ?? "");

    private ShieldMessageManager()
    {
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

    /// <summary>Whether a text has any letters and none of the words, and a name none that nobody may have.</summary>
    public bool SetPass(string? text, bool isName = false) => !string.IsNullOrEmpty(text) && !_filter.HasBanned(text, isName);
}
