/*
 * Turns the text of a court into colours and into lists of actions that build its shapes. Read
 * passes a line to the entry of s_words that its first word picks; the entry sets a property or
 * adds an action, and the geometry waits until CourtProducer runs the lists on a ShapeBuilder.
 * Order in the text matters: a wall comes before what is painted on it, and things in the distance
 * are written from near to far.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// How one court looks, as its short text says: its colours, and what stands around it from near to far. The lines and
/// the basket are the same on all.
/// </summary>
internal sealed class Court
{
    private static readonly Dictionary<string, GroundKind> s_grounds = new()
    {
        ["asphalt"] = GroundKind.Asphalt,
        ["wood"] = GroundKind.Wood,
        ["sand"] = GroundKind.Sand,
    };

    /// <summary>
    /// Word 0 is the key, so arguments start at 1; a colour takes one word and Numbers three. A
    /// word that sets a property overwrites what an earlier line set, while one that adds a thing
    /// may come again for another. A second "wall" replaces the mural along with whatever was added
    /// to the first.
    /// </summary>
    private static readonly Dictionary<string, Action<Court, TextLine>> s_words = new()
    {
        ["ground"] = (court, line) => (court.GroundKind, court.Ground) = (line.Choose(1, s_grounds), Ink.Read(line, 2)),
        ["inside"] = (court, line) => (court.Inside, court.Band) = (Ink.Read(line, 1), Ink.Read(line, 2)),
        ["outside"] = (court, line) => (court.Outside, court.Rays) = (Ink.Read(line, 1), Ink.Read(line, 2)),
        ["key"] = (court, line) => court.Key = Ink.Read(line, 1),
        ["circle"] = (court, line) => court.Circle = Ink.Read(line, 1),
        ["line"] = (court, line) => court.Line = Ink.Read(line, 1),
        ["worn"] = (court, line) => court.Worn = line.Number(1),
        ["light"] = (court, line) => court.FloorLight = Numbers(line, 1),
        ["pool"] = (court, line) => court.LampPool = Numbers(line, 1),
        ["crowd"] = (court, line) => (court.CrowdShade, court.CrowdLight) = (Ink.Read(line, 1), Ink.Read(line, 2)),

        ["benches"] = (court, line) => court.Stand(Surroundings.Benches(Ink.Read(line, 1), Ink.Read(line, 2))),
        ["lamp"] = (court, line) => court.Stand(Surroundings.Lamp(Numbers(line, 1))),
        ["palm"] = (court, line)
            => court.Stand(Beach.Palm(line.Number(1), line.Number(2), line.Number(3), line.Number(4))),
        ["parasol"] = (court, line)
            => court.Stand(Beach.Parasol(line.Number(1), line.Number(2), Ink.Read(line, 3), Ink.Read(line, 4))),
        ["fence"] = (court, line) =>
        {
            // The fence is split: its posts throw shadows, while its wire goes into a list of its
            // own, which becomes a separate mesh and makes CourtProducer paint the wire picture.
            court.Stand(Surroundings.FencePosts(Ink.Read(line, 1)));
            court.Wires.Add(Surroundings.WireMesh(Ink.Read(line, 2)));
        },
        ["cable"] = (court, line) => court.Cords.Add(Surroundings.Cable(Numbers(line, 1))),

        ["wall"] = (court, line) => court.Mural = new Mural(line),
        ["wave"] = (court, line) => court.MuralOf(line).AddWave(line),
        ["disc"] = (court, line) => court.MuralOf(line).AddDisc(line),
        ["field"] = (court, line) => court.MuralOf(line).AddField(line),
        ["banner"] = (court, line) => court.MuralOf(line).AddBanner(line),
        ["word"] = (court, line) => court.MuralOf(line).AddWord(line),

        ["yard"] = (court, line)
            => court.Distance.Add(Skyline.Yard(Ink.Read(line, 1), Ink.Read(line, 2), Ink.Read(line, 3))),
        ["houses"] = (court, line) => court.Distance.Add(Skyline.Houses(line)),
        ["room"] = (court, line)
            => court.Distance.Add(
                Hall.Room(Ink.Read(line, 1), Ink.Read(line, 2), Ink.Read(line, 3), Ink.Read(line, 4))),
        ["tubes"] = (court, line)
            => court.Distance.Add(Hall.Tubes(line.Number(1), line.Number(2), line.Number(3), Ink.Read(line, 4))),
        ["pennant"] = (court, line)
            => court.Distance.Add(Hall.Pennant(line.Number(1), line.Number(2), Ink.Read(line, 3), Ink.Read(line, 4))),
        ["shore"] = (court, line)
            => court.Distance.Add(Beach.Shore(Ink.Read(line, 1), Ink.Read(line, 2), Ink.Read(line, 3))),
        ["dunes"] = (court, line) => court.Distance.Add(Beach.Dunes(line.Number(1), line.Number(2), Ink.Read(line, 3))),
        ["island"] = (court, line)
            => court.Distance.Add(Beach.Island(line.Number(1), line.Number(2), line.Number(3), Ink.Read(line, 4))),
        ["sail"] = (court, line) => court.Distance.Add(Beach.Sail(line.Number(1), line.Number(2), Ink.Read(line, 3))),
        ["cloud"] = (court, line) => court.Distance.Add(Beach.Cloud(line.Number(1), line.Number(2), line.Number(3))),
        ["sky"] = (court, line) => court._sky.Add((line.Number(1), Ink.Read(line, 2))),
    };

    /// <summary>
    /// Stops of the sky, gathered while reading, because together they make one shape.
    /// </summary>
    private readonly List<(float Height, Vector3 Colour)> _sky = [];

    private Court(string name) => Name = name;

    public string Name { get; }

    public GroundKind GroundKind { get; private set; }

    /// <summary>
    /// Like the other colours here without a start value, this stays zero, which is black, until
    /// its word comes.
    /// </summary>
    public Vector3 Ground { get; private set; }

    public Vector3 Inside { get; private set; }

    /// <summary>The broad arc within the three-point line.</summary>
    public Vector3 Band { get; private set; }

    public Vector3 Outside { get; private set; }

    public Vector3 Rays { get; private set; }

    public Vector3 Key { get; private set; }

    public Vector3 Circle { get; private set; }

    public Vector3 Line { get; private set; } = Vector3.One;

    /// <summary>How much of the paint has gone where it is rubbed off, from 0 to 1.</summary>
    public float Worn { get; private set; }

    /// <summary>Painted light: everywhere, and what the lamps add in the middle.</summary>
    public Vector3 FloorLight { get; private set; } = Vector3.One;

    public Vector3 LampPool { get; private set; }

    /// <summary>
    /// Multiplies the colours of the crowd, so the start value of one leaves them as they are; with
    /// no "crowd" line, lit and shaded sides look the same.
    /// </summary>
    public Vector3 CrowdShade { get; private set; } = Vector3.One;

    public Vector3 CrowdLight { get; private set; } = Vector3.One;

    /// <summary>What is painted on the wall behind the stands, if there is one.</summary>
    public Mural? Mural { get; private set; }

    /// <summary>What throws shadows.</summary>
    public List<Action<ShapeBuilder>> Solids { get; } = [Hoop.Build];

    /// <summary>What is too thin to throw any: it would scratch faces.</summary>
    public List<Action<ShapeBuilder>> Cords { get; } = [];

    public List<Action<ShapeBuilder>> Wires { get; } = [];

    /// <summary>What has its light painted on, near things first: what they hide costs nothing.</summary>
    public List<Action<ShapeBuilder>> Distance { get; } = [];

    public static Court Read(SourceFile file)
    {
        // The file's name without its ending also names the folder of the court's assets:
        // beach.court gives beach.
        Court court = new(Path.GetFileNameWithoutExtension(file.Path));
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            line.Choose(0, s_words)(court, line);
        }

        // The sky goes in after all lines are read, so it ends up last in Distance, behind the
        // rest, wherever its lines stand in the text. Without a "sky" line nothing is added.
        if (court._sky.Count > 0)
        {
            court.Distance.Add(Skyline.Sky(court._sky));
        }

        return court;
    }

    /// <summary>
    /// Reads three words in a row: with first = 1, words 1, 2 and 3 become X, Y and Z.
    /// </summary>
    private static Vector3 Numbers(TextLine line, int first)
        => new(line.Number(first), line.Number(first + 1), line.Number(first + 2));

    private void Stand(Action<ShapeBuilder> thing) => Solids.Add(thing);

    /// <summary>
    /// Gives the wall that was read last. With none yet it throws an error made from the line, so a
    /// "wave" before its "wall" stops the reading instead of being lost.
    /// </summary>
    private Mural MuralOf(TextLine line)
        => Mural ?? throw line.Error("There is no wall yet to paint this on: \"wall\" comes first.");
}
