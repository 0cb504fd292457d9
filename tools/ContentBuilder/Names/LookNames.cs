namespace Sideline.ContentBuilder;

/// <summary>The names that the style sheets and icon sets define, each with the file that does so.</summary>
internal sealed class LookNames
{
    private const string Home = "Interface/";

    private readonly Dictionary<(NameKind Kind, string Name), string> _files = [];

    public LookNames(ContentFolder content)
    {
        foreach (string path in content.Paths.Where(IsLook))
        {
            foreach (string line in (content.ReadText(path) ?? "").Split('\n'))
            {
                if (WordsOf(line) is [string first, string name, ..] && KindOf(first) is { } kind)
                {
                    _files.TryAdd((kind, name), path);
                }
            }
        }
    }

    /// <summary>Whether a file is a style sheet or an icon set.</summary>
    public static bool IsLook(string path)
        => path.StartsWith(Home, StringComparison.Ordinal) && path.EndsWith(".txt", StringComparison.Ordinal);

    public static string[] WordsOf(string line) => line.Split([' ', '\r'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>What a line that begins with a word defines, or none.</summary>
    public static NameKind? KindOf(string firstWord) => firstWord switch
    {
        "colour" => NameKind.Colour,
        "font" => NameKind.Font,
        "text" => NameKind.TextStyle,
        "panel" => NameKind.PanelStyle,
        "icon" or "sign" => NameKind.Icon,
        _ => null,
    };

    /// <summary>The file that defines a name, or none.</summary>
    public string? FileOf(NameKind kind, string name) => _files.GetValueOrDefault((kind, name));

    public IEnumerable<string> All(NameKind kind) => _files.Keys.Where(key => key.Kind == kind).Select(key => key.Name);
}
