using System.Globalization;

namespace Sideline;

/// <summary>
/// A small picture put together from what the interface is made of: a stroke, a face, an icon, words.
/// </summary>
public sealed class Drawing : IAsset
{
    /// <summary>What a bundle calls such drawings.</summary>
    public const string AssetKind = "drawing";

    /// <summary>The file's name without its ending.</summary>
    public string Name { get; private init; } = "";

    /// <summary>The painted mark at the drawing's back, or nothing.</summary>
    public string Stencil { get; private set; } = "";

    /// <summary>The colour of the mark and of an icon that has none of its own.</summary>
    public string Tint { get; private set; } = "cream";

    /// <summary>The face, as an entry of the style sheet, or nothing.</summary>
    public string Panel { get; private set; } = "";

    /// <summary>The icon in the drawing's middle, or nothing.</summary>
    public string Icon { get; private set; } = "";

    /// <summary>How large the icon is, as a part of the height.</summary>
    public float IconPart { get; private set; } = 0.7f;

    /// <summary>The key of the words in its middle, or nothing.</summary>
    public string Key { get; private set; } = "";

    /// <summary>The style of the words.</summary>
    public string TextStyle { get; private set; } = "title";

    /// <summary>Whether the drawing is shown as held down by a finger.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The template of the body whose head the drawing shows, or nothing.</summary>
    public string Head { get; private set; } = "";

    /// <summary>
    /// The clip in whose midst the body stands, seen from the waist up. Without one only the head is shown.
    /// </summary>
    public string Pose { get; private set; } = "";

    /// <summary>
    /// Reads "panel=disc icon=pass:0.7 text=title:KEY stencil=roller tint=rose pressed", each part when it is needed.
    /// </summary>
    /// <exception cref="FormatException">A part is none of these.</exception>
    /// <remarks>"head=PATH" puts the head of a model on it, and "pose=PATH" more of its body, in a clip's midst.</remarks>
    public static Drawing Read(string path, string text)
    {
        Drawing drawing = new() { Name = Path.GetFileNameWithoutExtension(path) };
        foreach (string part in text.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            int sign = part.IndexOf('=');
            drawing.Set(sign < 0 ? part : part[..sign], part[(sign + 1)..]);
        }

        return drawing;
    }

    private void Set(string name, string value)
    {
        int colon = value.IndexOf(':');
        string first = colon < 0 ? value : value[..colon];
        switch (name)
        {
            case "stencil":
                Stencil = value;
                break;
            case "tint":
                Tint = value;
                break;
            case "panel":
                Panel = value;
                break;
            case "icon":
                Icon = first;
                IconPart = colon < 0 ? IconPart : float.Parse(value[(colon + 1)..], CultureInfo.InvariantCulture);
                break;
            case "text" when colon > 0:
                (TextStyle, Key) = (first, value[(colon + 1)..]);
                break;
            case "head":
                Head = value;
                break;
            case "pose":
                Pose = value;
                break;
            case "pressed":
                IsPressed = true;
                break;
            default:
                throw new FormatException($"\"{name}\" is no part of a drawing.");
        }
    }
}
