namespace Sideline.ContentBuilder;

/// <summary>
/// A .look file: who a character is, and the outfits. What follows "outfit b" changes only that outfit.
/// </summary>
internal sealed class CharacterText
{
    public const string Ending = ".look";

    private static readonly string[] s_words = ["print", "body", "outfit", "skin", "eyes", "face", "shoes", "gear", "effect"];

    private readonly List<Outfit> _outfits = [];

    private CharacterText(Body shape)
    {
        Shape = shape;
        _outfits.Add(new Outfit { Suffix = "", Body = shape with { } });
    }

    /// <summary>The body whose clips the character plays.</summary>
    public Body Shape { get; }

    /// <summary>What stands on the back of the jersey.</summary>
    public string Name { get; private set; } = "";

    /// <summary>None for those who do not play.</summary>
    public int? Number { get; private set; }

    /// <summary>The statements that take the place of the team's.</summary>
    public List<TextLine> OwnKit { get; } = [];

    public IReadOnlyList<Outfit> Outfits => _outfits;

    public static CharacterText Read(SourceFile file, IReadOnlyDictionary<string, SourceFile> shapes)
    {
        TextLine[] lines = [.. TextLine.ReadAll(file)];
        if (lines.FirstOrDefault(line => line.Key == "body") is not { } body)
        {
            throw new MistakeException(
                new Mistake(file.Path, 1, 1, $"A character needs a body: {string.Join(", ", shapes.Keys)}."));
        }

        CharacterText character = new(Body.Read(body.Choose(1, shapes)));
        foreach (TextLine line in lines)
        {
            character.Take(line);
        }

        return character;
    }

    private void Take(TextLine line)
    {
        if (line.Key == "print")
        {
            Name = BlockLetters.Check(line, 1);
            Number = line.Count > 2 ? (int)line.Number(2) : null;
        }
        else if (TeamColours.Words.Contains(line.Key))
        {
            OwnKit.Add(line);
        }
        else if (line.Key == "outfit")
        {
            _outfits.Add(_outfits[0].Copy("_" + line.Word(1)));
        }
        else if (line.Key is not ("body" or "effect") && !_outfits[^1].Take(line)) // the match plays the effect
        {
            throw line.Unknown(0, s_words.Concat(Body.Words).Concat(TeamColours.Words));
        }
    }
}
