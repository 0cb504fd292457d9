/*
 * Cross-checks the tables of special moves with one another and with the set of actions that have
 * a class. Takes refuses every path, as the tables are only read along through Reads, and Plan
 * puts four checks into one job whose mistakes are gathered together. The checks share Read, which
 * loads a table's rows, and Actions, which turns a cell into action IDs. CheckOwners alone needs
 * the actions given to the constructor; the others compare tables with fixed rules or with each
 * other.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

namespace Sideline.ContentBuilder;

/// <summary>
/// Holds the game's special moves against the tables that give them to the players and that they read. Their clips are
/// <see cref="ActionCheck"/>'s. It makes no asset.
/// </summary>
/// <param name="actions">The actions that have a class.</param>
internal sealed class SpecialMoveCheck(IReadOnlyCollection<ID> actions) : IProducer
{
    /// <summary>
    /// Paths are compared whole, so a table is found only directly in this folder under its exact
    /// name.
    /// </summary>
    private const string Room = "Assets/ZanraGame/Res/Tables/";
    private const string Moves = "vimor.csv";
    private const string Skills = "skillcommon.csv";
    private const string Areas = "skillareapreset.csv";
    private const string Buffs = "buff.csv";
    private const string Forces = "physicspresetbinder.csv";
    private const string Calibrations = "blockcalibrate.csv";

    /// <summary>A rage is worth a × seconds ^ b + c.</summary>
    private const int RageNumbers = 3;

    /// <inheritdoc/>
    public string Version { get; } = string.Join(',', actions.Order());

    /// <inheritdoc/>
    public bool Takes(string path) => false;

    /// <inheritdoc/>
    public bool Reads(string path)
        => path is Room + Moves or Room + Skills or Room + Areas or Room + Buffs or Room + Forces
            or Room + Calibrations;

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files) =>
    [
        new Job("special moves", files, () => Production.Try(made => made.Mistakes.AddRange(
            [.. CheckOwners(files), .. CheckAreas(files), .. CheckRages(files), .. CheckSmashes(files)]))),
    ];

    /// <summary>The zone on the floor is drawn from the move's area, and without one the move never starts.</summary>
    private static IEnumerable<Mistake> CheckAreas(IReadOnlyList<SourceFile> files)
    {
        // Gathered from the whole table first, since a move's area may stand in any row.
        HashSet<ID> placed = [.. Read(files, Areas).SelectMany(row => Actions(row, "characterBehaviour"))];
        // A zone cell that is empty or a lone 0 asks for no area. With any other content, each
        // move of the row must be among those placed.
        return
            from row in Read(files, Moves)
            where row.Items("zone") is not ([] or ["0"])
            from move in Actions(row, "charBehavID")
            where !placed.Contains(move)
            select row.Blame($"The special move {move} has no area in {Areas}.");
    }

    /// <summary>
    /// A row whose index is empty or names no buff fails TryParse and is passed over. Two numbers
    /// are reported; three or more pass.
    /// </summary>
    private static IEnumerable<Mistake> CheckRages(IReadOnlyList<SourceFile> files)
        => from row in Read(files, Buffs)
           where Enum.TryParse(row.Items("index").FirstOrDefault(), out CharacterBuff.ID buff)
               && buff is CharacterBuff.ID.VimorRageShot or CharacterBuff.ID.VimorBBoom
               && row.Items("buffVariables").Length < RageNumbers
           select row.Blame($"A shooting buff needs {RageNumbers} buffVariables.");

    private static IEnumerable<Mistake> CheckSmashes(IReadOnlyList<SourceFile> files)
    {
        const ID smash = ID.VimorVolleyballBlocking;
        // One row may bind several actions, so it is kept if the smash is among them.
        List<Sheet> bound = Read(files, Forces).FindAll(row => Actions(row, "CharacterBehaviour").Contains(smash));
        foreach (ShotBlock.Type kind in VimorVolleyballBlocking.Smashes)
        {
            // Format D writes the enum's number, as the table holds numbers: a kind of value 2 is
            // looked for as the item "2".
            if (!bound.Exists(row => row.Items("Type").Contains(kind.ToString("D"))))
            {
                yield return new Mistake(Room + Forces, 1, 1, $"{smash} has no preset of the type {kind:D}.");
            }
        }

        // Positions count from zero, so the table needs one row more than the number of SG.
        // Remarks are already gone and do not count.
        if (Read(files, Calibrations).Count <= (int)Character.GamePosition.SG)
        {
            yield return new Mistake(Room + Calibrations, 1, 1, $"{smash} needs a row for each position.");
        }
    }

    /// <summary>
    /// Parses the table anew at each call. A table that is absent gives an empty list, on which
    /// checks that go row by row find nothing, while those that look for a needed row report it.
    /// </summary>
    private static List<Sheet> Read(IReadOnlyList<SourceFile> files, string table)
        => [.. files.Where(file => file.Path == Room + table).SelectMany(Sheet.Read).Where(row => !row.IsRemark)];

    /// <summary>A cell that is wrong in itself is <see cref="TableImporter"/>'s to report.</summary>
    private static IEnumerable<ID> Actions(Sheet row, string column)
        => row.Items(column).Select(item => Enum.TryParse(item, out ID id) ? id : ID.None).Where(id => id != ID.None);

    /// <summary>
    /// Checks both ways: a move in the table must be an action, and an action named as a special
    /// move must belong to somebody.
    /// </summary>
    private IEnumerable<Mistake> CheckOwners(IReadOnlyList<SourceFile> files)
    {
        HashSet<ID> owned = [];
        foreach (Sheet row in Read(files, Moves))
        {
            // Add has to come first: it enters every move, known or not, and its false for a
            // repeat keeps a move from being reported twice. Were the test for an action first,
            // known moves would never be entered and would be reported below as nobody's.
            foreach (ID move in Actions(row, "charBehavID").Where(move => owned.Add(move) && !actions.Contains(move)))
            {
                yield return row.Blame($"The special move {move} is no action.");
            }
        }

        // A skill that names an owned move also brings its related actions, which then need no row
        // of their own. This goes one step only: what a brought action would bring in turn is not
        // followed. It relies on the loop above having filled the set.
        IEnumerable<ID> brought = Read(files, Skills).Where(row => Actions(row, "skill_id").Any(owned.Contains))
            .SelectMany(row => Actions(row, "relatedCharBehavID"));
        foreach (ID move in actions.Where(id => id.ToString().StartsWith(nameof(Vimor), StringComparison.Ordinal))
            .Except(owned).Except(brought))
        {
            yield return new Mistake(Room + Moves, 1, 1, $"Nobody has the special move {move}.");
        }
    }
}
