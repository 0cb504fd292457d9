using System.Globalization;
using Sideline.Platform;

namespace Sideline.ContentBuilder;

/// <summary>Holds the names that one file uses against the game's styles, icons and texts.</summary>
internal sealed class NameCheck(ContentFolder content) : INameCheck
{
    private const string Controls = "Assets/Game/input.txt";

    /// <summary>The files that define the names asked for: when one changes, the file is checked again.</summary>
    public HashSet<string> Includes { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <inheritdoc/>
    public string? ProblemOf(NameKind kind, string name) => kind switch
    {
        NameKind.Colour => ProblemOfColour(name),
        NameKind.Fill => name.Split(['>', '/'], 2).Select(ProblemOfColour).FirstOrDefault(text => text is not null),
        NameKind.Font => ProblemOfEntry(kind, "font", name),
        NameKind.TextStyle => ProblemOfEntry(kind, "text style", name.Split(' ')[0]),
        NameKind.PanelStyle => ProblemOfEntry(kind, "panel style", name),
        NameKind.Icon => ProblemOfEntry(kind, "icon", name),
        NameKind.Stencil => Stencils.Names.Contains(name) ? null : Unknown("stencil", name, Stencils.Names),
        NameKind.Script => ProblemOfScript(name),
        NameKind.Button => ProblemOfButton(name),
        NameKind.Sound => ProblemOfSound(name),
        NameKind.Effect or NameKind.Extra or NameKind.Call => ProblemOfSoundKey(kind, name),
        _ => ProblemOfText(name),
    };

    private static string Unknown(string what, string name, IEnumerable<string> known)
        => $"There is no {what} \"{name}\".{Spelling.Suggest(name, known)}";

    private string? ProblemOfColour(string text)
    {
        if (Color.TryParse(text, null, out _))
        {
            return null;
        }

        string[] parts = text.Split('@', 2);
        return parts.Length == 2 && !float.TryParse(parts[1], CultureInfo.InvariantCulture, out _)
            ? $"\"{text}\" needs an opacity in percent after the @, as in \"{parts[0]}@40\"."
            : ProblemOfEntry(NameKind.Colour, "colour", parts[0]);
    }

    private string? ProblemOfEntry(NameKind kind, string what, string name)
    {
        if (content.Look.FileOf(kind, name) is not { } file)
        {
            return Unknown(what, name, content.Look.All(kind));
        }

        Includes.Add(file);
        return null;
    }

    private string? ProblemOfScript(string module)
    {
        Includes.Add(LuaTarget.AssetOf(module));
        return content.Has(LuaTarget.AssetOf(module)) ? null : $"There is no script \"{module}\".";
    }

    private string? ProblemOfButton(string name)
    {
        Includes.Add(Controls);
        string[] known = [.. InputMap.Read(content.ReadText(Controls) ?? "", Controls).Buttons];
        return known.Contains(name) ? null : Unknown("button", name, known);
    }

    private string? ProblemOfSound(string name)
    {
        string path = AudioManager.PathOf(name);
        Includes.Add(path);
        return content.Has(path) ? null : Unknown("sound of the lobby", name, content.Paths
            .Where(other => other.StartsWith(AudioManager.Folder, StringComparison.OrdinalIgnoreCase))
            .Select(Path.GetFileNameWithoutExtension)!);
    }

    private string? ProblemOfSoundKey(NameKind kind, string key)
    {
        Includes.Add(content.Sounds.PathOf(kind));
        return content.Sounds.ProblemOf(kind, key);
    }

    private string? ProblemOfText(string key)
    {
        Includes.UnionWith(content.Texts.Files);
        return content.Texts.ProblemOf(key);
    }
}
