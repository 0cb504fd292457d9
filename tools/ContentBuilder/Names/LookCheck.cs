namespace Sideline.ContentBuilder;

/// <summary>
/// Checks the names that style sheets, icon sets and drawings use. Templates have their own importer.
/// </summary>
internal static class LookCheck
{
    /// <summary>What is wrong, at its place in the authored files and not in what was made of them.</summary>
    /// <param name="authored">The content as it is written.</param>
    /// <param name="content">The content with what the producers made, which defines the names.</param>
    public static IEnumerable<Mistake> Run(ContentFolder authored, ContentFolder content)
    {
        NameCheck names = new(content);
        foreach (string path in authored.Paths.Where(path => LookNames.IsLook(path) || DrawingProducer.IsList(path)))
        {
            string[] lines = (authored.ReadText(path) ?? "").Split('\n');
            for (int i = 0; i < lines.Length; i++)
            {
                foreach (Use use in UsesOfLine(path, LookNames.WordsOf(lines[i])))
                {
                    if (use.Name.Length > 0 && names.ProblemOf(use.Kind, use.Name) is { } problem)
                    {
                        yield return new Mistake(path, i + 1, 1, problem);
                    }
                }
            }
        }
    }

    private static IEnumerable<Use> UsesOfLine(string path, string[] words)
        => words is [] or [['#', ..], ..] ? []
        : LookNames.IsLook(path) ? UsesOfEntry(words)
        : words.Skip(1).SelectMany(word => UsesOfDrawingPart(word.Split('=', ':')));

    private static Use[] UsesOfDrawingPart(string[] part) => part switch
    {
        ["stencil", string name] => [new(NameKind.Stencil, name)],
        ["tint", string name] => [new(NameKind.Colour, name)],
        ["panel", string name] => [new(NameKind.PanelStyle, name)],
        ["icon", string name, ..] => [new(NameKind.Icon, name)],
        // A number is its own text in every language, also with a letter before it.
        ["text", string style, string key]
            => [new(NameKind.TextStyle, style), new(NameKind.TextKey, key.Skip(1).All(char.IsAsciiDigit) ? "" : key)],
        _ => [],
    };

    private static IEnumerable<Use> UsesOfEntry(string[] words)
    {
        if (words[0] == "motion")
        {
            return [];
        }

        if (LookNames.KindOf(words[0]) is not null)
        {
            return words.Skip(2).Select(word => UseOfSetting(word.Split('=', 2))).OfType<Use>();
        }

        // Any other line is a layer of an icon, which begins with its paint.
        string paint = words is ["in", string inside, ..] ? inside : words[0];
        return paint == "cut" ? [] : [new Use(NameKind.Colour, paint)];
    }

    private static Use? UseOfSetting(string[] setting) => setting switch
    {
        ["font", string name] => new Use(NameKind.Font, name),
        ["fill", string name] => new Use(NameKind.Fill, name),
        ["outline" or "edge" or "glow" or "dots" or "rim" or "tab" or "shadow", string value]
            => new Use(NameKind.Colour, value.Split(':')[0]),
        _ => null,
    };

    private sealed record Use(NameKind Kind, string Name);
}
