using System.Globalization;
using System.Numerics;

namespace Sideline.Platform;

internal sealed record TextStyle(
    FontFile Font, float Size, float Weight, Fill Fill, float OutlineWidth, Color OutlineColour,
    Vector2 Drop, Color Glow, float Tracking, bool EvenDigits, Color? DropColour = null);

internal sealed record PanelStyle(
    Fill Fill, Color EdgeColour, float EdgeWidth, float Round, float Lean, string Cut, float CutSize, Vector2 Drop,
    Color DropColour,
    Color Glow, float GlowReach, Color Dots, float DotPitch, Color Rim, float RimWidth, Color Tab, float TabWidth,
    bool Disc);

internal sealed record Motion(float Time, string Curve)
{
    /// <summary>
    /// Progress 0..1 of a movement that started `seconds` ago; "back" overshoots, "out" slows down, "in" speeds up.
    /// </summary>
    public float At(float seconds)
    {
        float t = Math.Clamp(seconds / Time, 0, 1), u = 1 - t;
        return Curve switch
        {
            "back" => 1 + 2.7f * -u * u * u + 1.7f * u * u,
            "out" => 1 - u * u * u,
            "in" => t * t,
            _ => t
        };
    }
}

/// <summary>
/// The look of the game as data. One entry per line: `KIND NAME key=value ...`; `from=OTHER` starts from another entry.
/// Code and scripts can ask for a name that it lacks: that is reported once, and something plain is painted instead.
/// </summary>
internal sealed class StyleSheet
{
    private readonly Dictionary<string, Color> _colours = [];
    private readonly Dictionary<string, FontFile> _fonts = [];
    private readonly Dictionary<string, Dictionary<string, string>> _entries = [];
    private readonly Dictionary<string, TextStyle> _texts = [];
    private readonly Dictionary<string, PanelStyle> _panels = [];
    private readonly Dictionary<string, Motion> _motions = [];

    public StyleSheet(IEnumerable<string> lines)
    {
        foreach (string line in lines)
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#")
            {
                continue;
            }

            string kind = words[0], name = words[1];
            if (kind == "colour")
            { _colours[name] = Color.Parse(words[2]); continue; }
            if (kind == "font")
            { _fonts[name] = new FontFile(words[2], words.Length > 3 ? int.Parse(words[3]) : 0); continue; }
            var own = words[2..].Select(w => w.Split('=', 2)).ToDictionary(p => p[0], p => p[1]);
            Dictionary<string, string> merged = own.TryGetValue("from", out var parent)
                ? new Dictionary<string, string>(Entry(kind, parent))
                : [];
            foreach ((string? key, string? value) in own)
            {
                merged[key] = value;
            }

            _entries[$"{kind} {name}"] = merged;
        }
    }

    public FontFile Font(string name)
    {
        if (_fonts.TryGetValue(name, out FontFile? font))
        {
            return font;
        }

        ReportUnknown("font", name);
        return _fonts.Values.First();
    }

    public bool HasColour(string text) => FindColour(text) is not null;

    /// <summary>"sun", "sun@40" (40 % opacity) or "#ffcb3a".</summary>
    public Color Colour(string text)
    {
        if (FindColour(text) is { } colour)
        {
            return colour;
        }

        ReportUnknown("colour", text);
        return Color.White;
    }

    /// <summary>"a" flat, "a&gt;b" runs from top to bottom, "a/b" two flat tones.</summary>
    public Fill Fill(string text)
    {
        int mark = text.IndexOfAny(['>', '/']);
        return mark < 0 ? Colour(text) : new Fill(Colour(text[..mark]), Colour(text[(mark + 1)..]), text[mark] == '/');
    }

    public Motion Motion(string name)
    {
        if (_motions.TryGetValue(name, out Motion? motion))
        {
            return motion;
        }

        Dictionary<string, string> e = Entry("motion", name);
        return _motions[name] = new Motion(Number(e["time"]), e.GetValueOrDefault("curve", "out"));
    }

    /// <summary>"body", or "body size=20 font=display" with what differs.</summary>
    public TextStyle Text(string name)
    {
        if (_texts.TryGetValue(name, out TextStyle? style))
        {
            return style;
        }

        var words = name.Split(' ');
        Dictionary<string, string> e = Entry("text", words[0]);
        if (words.Length > 1)
        {
            e = new Dictionary<string, string>(e);
            foreach (var pair in words[1..].Select(w => w.Split('=', 2))
                .Where(p => p[0] != "font" || _fonts.ContainsKey(p[1])))
            {
                e[pair[0]] = pair[1];
            }
        }
        (Color outline, float width) = ColourAndSize(e, "outline");
        return _texts[name] = new TextStyle(
            Font(e["font"]), Number(e["size"]), Number(e.GetValueOrDefault("weight", "0")), Fill(e["fill"]), width,
            outline,
            Pair(e.GetValueOrDefault("drop", "0,0")),
            e.TryGetValue("glow", out var glow) ? Colour(glow) : default(Color),
            Number(e.GetValueOrDefault("track", "0")), e.ContainsKey("even"));
    }

    public PanelStyle Panel(string name)
    {
        if (_panels.TryGetValue(name, out PanelStyle? style))
        {
            return style;
        }

        Dictionary<string, string> e = Entry("panel", name);
        (Color edge, float edgeWidth) = ColourAndSize(e, "edge");
        (Color glow, float reach) = ColourAndSize(e, "glow");
        (Color dots, float pitch) = ColourAndSize(e, "dots");
        (Color rim, float rimWidth) = ColourAndSize(e, "rim");
        (Color tab, float tabWidth) = ColourAndSize(e, "tab");
        var cut = e.GetValueOrDefault("cut", "none:0").Split(':');
        return _panels[name] = new PanelStyle(
            Fill(e.GetValueOrDefault("fill", "none")), edge, edgeWidth, Number(e.GetValueOrDefault("round", "0")),
            Number(e.GetValueOrDefault("lean", "0")),
            cut[0], Number(cut[1]), Pair(e.GetValueOrDefault("drop", "0,0")),
            Colour(e.GetValueOrDefault("shadow", "shadow")),
            glow, reach, dots, pitch, rim, rimWidth, tab, tabWidth, e.ContainsKey("disc"));
    }

    private static void ReportUnknown(string kind, string name)
        => Engine.Current.ReportOnce($"The style sheet has no {kind} \"{name}\".");

    private Color? FindColour(string text)
    {
        if (Color.TryParse(text, null, out Color given))
        {
            return given;
        }

        string[] parts = text.Split('@', 2);
        float percent = 100;
        return _colours.TryGetValue(parts[0], out Color colour)
            && (parts.Length == 1 || float.TryParse(parts[1], CultureInfo.InvariantCulture, out percent))
            ? colour.Fade(percent / 100)
            : null;
    }

    private Dictionary<string, string> Entry(string kind, string name)
    {
        if (_entries.TryGetValue($"{kind} {name}", out Dictionary<string, string>? entry))
        {
            return entry;
        }

        ReportUnknown(kind, name);
        return kind switch
        {
            "text" => new() { ["font"] = _fonts.Keys.First(), ["size"] = "20", ["fill"] = "#ffffff" },
            "panel" => new() { ["fill"] = "#606060", ["shadow"] = "#000000" },
            _ => new() { ["time"] = "0.2" },
        };
    }

    private (Color, float) ColourAndSize(Dictionary<string, string> entry, string key)
    {
        if (!entry.TryGetValue(key, out var text) || text == "none")
        {
            return (default(Color), 0);
        }

        var parts = text.Split(':');
        return (Colour(parts[0]), Number(parts[1]));
    }

    private static Vector2 Pair(string text)
    {
        var parts = text.Split(',');
        return new Vector2(Number(parts[0]), Number(parts[1]));
    }

    public static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
