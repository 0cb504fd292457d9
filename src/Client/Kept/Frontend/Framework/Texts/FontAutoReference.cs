using Sideline;

/// <summary>Gives the label beside it a font by a short name.</summary>
public sealed class FontAutoReference : Component
{
    private const string Folder = "assets/zanrashare/res/";
    private const string _font_path = "font/notosanscjkkr-bold";

    /// <summary>Fonts are installed, not packed: for each file stands a face of the style sheet.</summary>
    private static readonly (string Name, string Ending, string Face)[] s_fonts =
    [
        (_font_path, ".otf", "body"),
        ("font/Helvetica53Extended", ".ttf", "display"),
        ("font/Helvetica73Extended", ".ttf", "display"),
        ("font/NotoSansCJKkr-Medium", ".otf", "body"),
    ];

    /// <summary>The font's short name; once it is found, its whole path.</summary>
    public string font_path = _font_path;

    protected override void OnCreated()
    {
        (string name, string ending, string face) = s_fonts.FirstOrDefault(
            font => font.Name.Equals(font_path, StringComparison.OrdinalIgnoreCase), s_fonts[0]);
        font_path = Folder + name + ending;
        Get<Label>()?.Font = face;
    }
}
