/*
 * Turns statements, one a line, into the description of a body. Read hands each line to Take,
 * which looks its key up in s_words and runs the setter found there. A word that is left out keeps
 * its default, and one that is given twice keeps the later value. Take answers false to a strange
 * word instead of throwing, so that a caller can offer it lines and deal itself with those it
 * refuses.
 */
namespace Sideline.ContentBuilder;

/// <summary>
/// The description of one body. Joints, surface and skin weights all follow from it. Factors are relative to
/// the average body, on which the moves are written.
/// </summary>
internal sealed record Body(string Name)
{
    public const float AverageHeight = 1.95f;

    private static readonly Dictionary<string, HairStyle> s_hair = ByWord<HairStyle>();
    private static readonly Dictionary<string, BeardStyle> s_beards = ByWord<BeardStyle>();
    private static readonly Dictionary<string, JerseyCut> s_cuts = ByWord<JerseyCut>();
    private static readonly Dictionary<string, Gear> s_gear = ByWord<Gear>();

    /// <summary>
    /// A statement replaces what an earlier one set, so a second "wears" line drops the gear of the
    /// first. Its words from 1 to Count - 1 are one piece of gear each, and with a Count of 1 the
    /// list is empty. A new word needs only an entry here, as Take and Words both go by these keys.
    /// </summary>
    private static readonly Dictionary<string, Action<Body, TextLine>> s_words = new()
    {
        ["height"] = (body, line) => body.Height = line.Number(1),
        ["bulk"] = (body, line) => body.Bulk = line.Number(1),
        ["shoulders"] = (body, line) => body.Shoulders = line.Number(1),
        ["legs"] = (body, line) => body.Legs = line.Number(1),
        ["arms"] = (body, line) => body.Arms = line.Number(1),
        ["belly"] = (body, line) => body.Belly = line.Number(1),
        ["waist"] = (body, line) => body.Waist = line.Number(1),
        ["hips"] = (body, line) => body.Hips = line.Number(1),
        ["chest"] = (body, line) => body.Chest = line.Number(1),
        ["head"] = (body, line) => body.HeadSize = line.Number(1),
        ["chin"] = (body, line) => body.Chin = line.Number(1),
        ["hair"] = (body, line) => body.Hair = line.Choose(1, s_hair),
        ["beard"] = (body, line) => body.Beard = line.Choose(1, s_beards),
        ["cut"] = (body, line) => body.Cut = line.Choose(1, s_cuts),
        ["wears"] = (body, line)
            => body.Wears = [.. Enumerable.Range(1, line.Count - 1).Select(word => line.Choose(word, s_gear))],
    };

    public float Height { get; private set; } = AverageHeight;

    public float Bulk { get; private set; } = 1;

    public float Shoulders { get; private set; } = 1;

    public float Legs { get; private set; } = 1;

    public float Arms { get; private set; } = 1;

    /// <summary>0 flat, 1 a barrel.</summary>
    public float Belly { get; private set; }

    public float Waist { get; private set; } = 1;

    public float Hips { get; private set; } = 1;

    /// <summary>0 a man's, 1 a woman's.</summary>
    public float Chest { get; private set; }

    public float HeadSize { get; private set; } = 1;

    /// <summary>How wide the jaw is.</summary>
    public float Chin { get; private set; } = 1;

    public HairStyle Hair { get; private set; }

    public BeardStyle Beard { get; private set; }

    public JerseyCut Cut { get; private set; }

    /// <summary>
    /// Record equality compares this list by reference, so two separate lists with the same gear
    /// count as different. HasShapeOf gets round that by giving both sides the same list.
    /// </summary>
    public IReadOnlyList<Gear> Wears { get; private set; } = [];

    /// <summary>
    /// Turns the height in metres into a factor: 2.145 m gives 1.1.
    /// </summary>
    public float Scale => Height / AverageHeight;

    /// <summary>The words that describe a body.</summary>
    public static IEnumerable<string> Words => s_words.Keys;

    /// <summary>
    /// Stops at the first word that is not about the body, and the error lists those that are
    /// allowed.
    /// </summary>
    public static Body Read(SourceFile file)
    {
        Body body = new(Path.GetFileNameWithoutExtension(file.Path));
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            if (!body.Take(line))
            {
                throw line.Unknown(0, Words);
            }
        }

        return body;
    }

    /// <summary>Whether everything below the neck is the same.</summary>
    public bool HasShapeOf(Body other) => this == other with { Hair = Hair, Beard = Beard, Wears = Wears };

    /// <summary>Takes a statement over when it is about the body.</summary>
    public bool Take(TextLine line)
    {
        if (!s_words.TryGetValue(line.Key, out Action<Body, TextLine>? take))
        {
            return false;
        }

        take(this, line);
        return true;
    }

    /// <summary>
    /// The word for a value is its name in lower case with nothing between its parts, so FlatTop is
    /// read from "flattop". Renaming an enum value therefore changes what the files must say, and
    /// two names that differ only in case would throw while this class is initialised.
    /// </summary>
    private static Dictionary<string, T> ByWord<T>()
        where T : struct, Enum
        => Enum.GetValues<T>().ToDictionary(value => value.ToString().ToLowerInvariant());
}
