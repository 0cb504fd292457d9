using System.Text;
using Ko;
using Sideline;

/// <summary>
/// Texts by key. Everything that the client shows goes through <see cref="Localize"/>. Beside it an instance keeps
/// the texts of one file of its own, with shorter ones for small screens.
/// </summary>
public sealed partial class Localization : Component
{
    private const string ShortEnding = " Mobile";

    private static Localization? instance_;

    /// <summary>The file to read.</summary>
    public TextAsset? language;

    private Dictionary<string, string> mDictionary = [];

    /// <summary>The living instance, found or created; it has then read its file.</summary>
    public static Localization instance
    {
        get
        {
            if (instance_ == null)
            {
                instance_ = Scene.Find<Localization>();
                if (instance_ == null)
                {
                    instance_ = new SceneObject("_Localization").Add<Localization>();
                }

                instance_.LoadData();
            }

            return instance_;
        }
    }

    /// <summary>The text of a key in the current language; the key itself when there is none.</summary>
    public static string Localize([Names(NameKind.TextKey)] string? key) => LocalizedText.GetTranslateText(key)!;

    /// <summary>Ends the instance at once.</summary>
    public static new void Destroy()
    {
        instance_.OrNull()?.Object.DestroyNow();
        instance_ = null;
    }

    /// <summary>Reads the file, if there is one, and the fonts.</summary>
    public void LoadData()
    {
        if (language is not null)
        {
            Load(language);
        }

        FontLocalization.Load();
    }

    /// <summary>Takes over the texts of a file: lines of the form "key = text"; "//" begins a remark.</summary>
    public void Load(TextAsset asset)
    {
        Dictionary<string, string> read = [];
        foreach (string line in LinesOf(asset.Bytes.Span))
        {
            string rest = line.TrimStart('=');
            int sign = rest.IndexOf('=');
            string text = sign < 0 ? "" : rest[sign..].TrimStart('=');
            if (!line.StartsWith("//", StringComparison.Ordinal) && text.Length > 0)
            {
                read[rest[..sign].Trim()] = text.Trim().Replace("\\n", "\n", StringComparison.Ordinal);
            }
        }

        mDictionary = read;
    }

    /// <summary>The short text of a key, or its text, or the key itself.</summary>
    public string Get(string key)
        => mDictionary.TryGetValue(key + ShortEnding, out string? text) || mDictionary.TryGetValue(key, out text)
            ? text
            : key;

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (instance_ != null)
        {
            Object.Destroy();
            return;
        }

        instance_ = this;
        Object.Persist();
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (instance_ == null)
        {
            instance_ = this;
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance_, this))
        {
            instance_ = null;
        }
    }

    /// <summary>Cuts at returns and line feeds; whatever lies below a blank is skipped before a line.</summary>
    private static List<string> LinesOf(ReadOnlySpan<byte> bytes)
    {
        List<string> lines = [];
        while (true)
        {
            int start = bytes.IndexOfAnyExceptInRange<byte>(0, 0x1F);
            if (start < 0)
            {
                return lines;
            }

            bytes = bytes[start..];
            int end = bytes.IndexOfAny((byte)'\r', (byte)'\n');
            lines.Add(Encoding.UTF8.GetString(end < 0 ? bytes : bytes[..end]));
            bytes = end < 0 ? [] : bytes[end..];
        }
    }
}
