
namespace Sideline.ContentBuilder;

internal enum HairStyle { Fade, Afro, FlatTop, Spikes, Locs, Bun }

/// <summary>
/// The description of one body. Joints, surface and skin weights all follow from it. Factors are relative to
/// the average body, on which the moves are written.
/// </summary>
internal sealed record Body(string Name)
{
    public const float AverageHeight = 1.95f;

    public float Height { get; private set; } = AverageHeight;
    public float Bulk { get; private set; } = 1;
    public float Shoulders { get; private set; } = 1;
    public float Legs { get; private set; } = 1;
    public float Arms { get; private set; } = 1;
    public float Belly { get; private set; }
    public float HeadSize { get; private set; } = 1;
    public float Chin { get; private set; } = 1;
    public HairStyle Hair { get; private set; }
    public bool Headband { get; private set; }
    public bool Sleeve { get; private set; }
    public bool Beard { get; private set; }
    public bool Grin { get; private set; }

    public float Scale => Height / AverageHeight;

    public static Body Read(SourceFile file)
    {
        Body body = new(Path.GetFileNameWithoutExtension(file.Path));
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            body.Apply(line);
        }

        return body;
    }

    private void Apply(TextLine line)
    {
        switch (line.Key)
        {
            case "height":
                Height = line.Number(1);
                break;
            case "bulk":
                Bulk = line.Number(1);
                break;
            case "shoulders":
                Shoulders = line.Number(1);
                break;
            case "legs":
                Legs = line.Number(1);
                break;
            case "arms":
                Arms = line.Number(1);
                break;
            case "belly":
                Belly = line.Number(1);
                break;
            case "head":
                HeadSize = line.Number(1);
                break;
            case "chin":
                Chin = line.Number(1);
                break;
            case "hair":
                Hair = ParseHair(line);
                break;
            case "wears":
                Headband = line.Has("headband");
                Sleeve = line.Has("sleeve");
                break;
            case "face":
                Beard = line.Has("beard");
                Grin = line.Has("grin");
                break;
            default:
                throw line.Error($"unknown word '{line.Key}'");
        }
    }

    private static HairStyle ParseHair(TextLine line) =>
        Enum.TryParse(line.Word(1).Replace("_", ""), ignoreCase: true, out HairStyle style)
            ? style
            : throw line.Error($"hair is one of {string.Join(' ', Enum.GetNames<HairStyle>())}");
}
