using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>One of the ways in which a character can come to the court.</summary>
internal sealed record Outfit
{
    private static readonly Dictionary<string, FaceTrait> s_traits =
        Enum.GetValues<FaceTrait>().ToDictionary(trait => trait.ToString().ToLowerInvariant());

    /// <summary>What the model's name ends with; nothing for the usual outfit.</summary>
    public required string Suffix { get; init; }

    public required Body Body { get; init; }

    public Face Face { get; private set; } = new();

    public Vector3 Shoes { get; private set; } = Ink.Hex(0xf5f5f5);

    public Vector3 ShoeAccent { get; private set; } = Ink.Hex(0x33204e);

    /// <summary>
    /// The colour of headbands, sleeves and everything else beside the jersey; the team's trim without one.
    /// </summary>
    public Vector3? GearColour { get; private set; }

    /// <summary>The colour of hat bands, buckles and the like; a darker shade of the gear's without one.</summary>
    public Vector3? GearAccent { get; private set; }

    /// <summary>The same with another ending, to be changed further.</summary>
    public Outfit Copy(string suffix) => this with { Suffix = suffix, Body = Body with { } };

    /// <summary>Takes a statement over when it is about the person or the clothes.</summary>
    public bool Take(TextLine line)
    {
        switch (line.Key)
        {
            case "skin":
                Face = Face with { Skin = Ink.Read(line, 1) };
                return true;
            case "eyes":
                Face = Face with { Eyes = Ink.Read(line, 1) };
                return true;
            case "face":
                Face = Face with
                {
                    Traits = [.. Enumerable.Range(1, line.Count - 1)
                    .Select(word => line.Choose(word, s_traits))]
                };
                return true;
            case "hair":
                Face = Face with { Hair = Ink.Read(line, 2) };
                return Body.Take(line);
            case "shoes":
                Shoes = Ink.Read(line, 1);
                ShoeAccent = Ink.Read(line, 2);
                return true;
            case "gear":
                GearColour = Ink.Read(line, 1);
                GearAccent = line.Count > 2 ? Ink.Read(line, 2) : null;
                return true;
            default:
                return Body.Take(line);
        }
    }
}
