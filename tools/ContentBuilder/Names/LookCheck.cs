using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>Checks the names that style sheets, icon sets and drawings use. Templates have their own importer.</summary>
internal static class LookCheck
{
    /// <summary>An imported asset with what is wrong with its names; assets of other kinds pass as they are.</summary>
    public static ImportedAsset Apply(ImportedAsset asset, SourceFile file, ContentFolder content)
    {
        IEnumerable<Use> uses = asset.Kind == Drawing.AssetKind ? UsesOfDrawing(file)
            : LookNames.IsLook(file.Path) ? UsesOfSheet(file)
            : [];
        NameCheck names = new(content);
        List<Mistake> mistakes = [.. asset.Mistakes];
        foreach (Use use in uses)
        {
            if (use.Name.Length > 0 && names.ProblemOf(use.Kind, use.Name) is { } problem)
            {
                mistakes.Add(new Mistake(file.Path, use.Line, 1, problem));
            }
        }

        return asset with { Mistakes = mistakes, Includes = [.. asset.Includes, .. names.Includes] };
    }

    private static Use[] UsesOfDrawing(SourceFile file)
    {
        Drawing drawing = Drawing.Read(file.Path, Encoding.UTF8.GetString(file.Bytes));
        return
        [
            new(NameKind.Stencil, drawing.Stencil),
            new(NameKind.Colour, drawing.Tint),
            new(NameKind.PanelStyle, drawing.Panel),
            new(NameKind.Icon, drawing.Icon),
            new(NameKind.TextStyle, drawing.TextStyle),
            // A number is its own text in every language.
            new(NameKind.TextKey, drawing.Key.All(char.IsAsciiDigit) ? "" : drawing.Key),
        ];
    }

    private static IEnumerable<Use> UsesOfSheet(SourceFile file) => Encoding.UTF8.GetString(file.Bytes).Split('\n')
        .SelectMany((line, index) => UsesOfLine(LookNames.WordsOf(line)).Select(use => use with { Line = index + 1 }));

    private static IEnumerable<Use> UsesOfLine(string[] words)
    {
        if (words is [] or [['#', ..], ..] or ["motion", ..])
        {
            return [];
        }

        if (LookNames.KindOf(words[0]) is { } kind)
        {
            return words.Skip(2).Select(word => UseOfSetting(kind, word.Split('=', 2))).OfType<Use>();
        }

        // Any other line is a layer of an icon, which begins with its paint.
        string paint = words is ["in", string inside, ..] ? inside : words[0];
        return paint == "cut" ? [] : [new Use(NameKind.Colour, paint)];
    }

    private static Use? UseOfSetting(NameKind entry, string[] setting) => setting switch
    {
        ["from", string name] => new Use(entry, name),
        ["font", string name] => new Use(NameKind.Font, name),
        ["fill", string name] => new Use(NameKind.Fill, name),
        ["outline" or "edge" or "glow" or "dots" or "rim" or "tab" or "shadow", string value]
            => new Use(NameKind.Colour, value.Split(':')[0]),
        _ => null,
    };

    private sealed record Use(NameKind Kind, string Name, int Line = 1);
}
