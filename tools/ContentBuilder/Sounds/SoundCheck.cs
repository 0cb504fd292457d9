/*
 * Compares the names that tables and move files use for sounds with the keys and clips that exist,
 * and reports each mismatch as a mistake with its file and line. Reads picks the files, Plan hands
 * them to Check in a single job, and that job only adds mistakes. Check gathers names as cells,
 * through Column for tables, and passes them to Lacking or to SoundKeys. The keys given to the
 * constructor stand in no file, so they are checked apart and also make up the Version.
 */
using Zanra;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Proves that whatever a table or a move wants to be heard has a row, and that every row has a clip of its own. It
/// makes no asset.
/// </summary>
/// <param name="formed">The keys that the game puts together while it runs.</param>
internal sealed class SoundCheck(IEnumerable<(NameKind Kind, string Key)> formed) : IProducer
{
    public const string Effects = "sound.csv";
    public const string Extras = "etcsound.csv";
    public const string Calls = "mcvoice.csv";
    public const string Cries = "charactervoice.csv";

    private const string Buffs = "buff.csv";
    private const string Characters = "character.csv";
    private const string Phrases = "chatting.csv";

    /// <summary>When a player speaks besides his moves, phrases and buffs.</summary>
    private static readonly string[] s_moments =
    [
        CharacterSound.DUNK, CharacterSound.TWO_POINT, CharacterSound.THREE_POINT, CharacterSound.PASS_REQUEST,
        CharacterSound.WIN, CharacterSound.LOSE,
    ];

    /// <summary>
    /// Reads lets a table through only if it is listed here, so a new table used in Check must be
    /// added as well, or its column comes out empty.
    /// </summary>
    private static readonly string[] s_tables = [Effects, Extras, Calls, Cries, Buffs, Characters, Phrases];

    /// <summary>
    /// Sorted, so that Version depends on the keys and not on the order in which they arrive.
    /// </summary>
    private readonly (NameKind Kind, string Key)[] _formed = [.. formed.Order()];

    /// <summary>The keys that the game puts together while it runs.</summary>
    public static IEnumerable<(NameKind Kind, string Key)> Formed =>
    [
        .. Enumerable.Range(0, 3).Select(step
            => (NameKind.Effect, string.Format(null, VimorChargeShot.FILE_NAME_FORMAT, step))),
        (NameKind.Effect, StepSounds.Footstep),
        (NameKind.Effect, StepSounds.Landing),
        .. CalledActions.Select(id => (NameKind.Call, $"{id}")),
    ];

    /// <inheritdoc/>
    public string Version => string.Join(' ', _formed);

    /// <summary>
    /// The actions that are called by their names when the ball leaves a hand or is won. For a special move the
    /// general call will do.
    /// </summary>
    private static IEnumerable<ID> CalledActions =>
        from id in Enum.GetValues<ID>()
        where CharacterBehaviourEx.GetActionType(id) is ActionType.Dunk or ActionType.Jumpshot or ActionType.Postupshot
            or ActionType.Layup or ActionType.Block or ActionType.Rebound or ActionType.Intercept or ActionType.Steal
            || id is ID.Falldown or ID.AnkleBreaker
        where id == ID.VimorBulldozerDunk || !$"{id}".StartsWith("Vimor", StringComparison.Ordinal)
        select id;

    /// <inheritdoc/>
    public bool Takes(string path) => false;

    /// <inheritdoc/>
    public bool Reads(string path) => Path.GetExtension(path) is ".patch" or MoveFolder.Ending or StrideRecipe.Ending
        || (path.Contains("/Res/Tables/", StringComparison.Ordinal) && s_tables.Contains(Path.GetFileName(path)));

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => [new Job("sound-keys", [.. files], () => Production.Try(made => made.Mistakes.AddRange(Check(files))))];

    /// <summary>
    /// Makes a cell of each text in the named columns, row by row, so a mistake can point at its
    /// line. A table that is not among the files gives no cells and no error.
    /// </summary>
    private static IEnumerable<Cell> Column(IReadOnlyList<SourceFile> files, string table, params string[] columns) =>
        from file in files
        where Path.GetFileName(file.Path) == table
        from row in Sheet.Read(file)
        from text in columns.SelectMany(row.Items)
        select new Cell(file.Path, row.Line, text);

    /// <summary>
    /// Reports the cells whose text is not among the known names, with a spelling hint drawn from
    /// those names. The comparison is exact, so a difference in case counts as a mistake.
    /// </summary>
    private static IEnumerable<Mistake> Lacking(IEnumerable<Cell> cells, IEnumerable<string> known, string what)
    {
        HashSet<string> names = [.. known];
        return cells.Where(cell => !names.Contains(cell.Text))
            .Select(cell => cell.Wrong($"\"{cell.Text}\" is no {what}.{Spelling.Suggest(cell.Text, names)}"));
    }

    /// <summary>
    /// Gathers the clips, moves and spoken keys first, then runs all comparisons over them. Cries
    /// are compared in both directions: what is said needs a row, and a row needs something that
    /// says it or a move of that name.
    /// </summary>
    private IEnumerable<Mistake> Check(IReadOnlyList<SourceFile> files)
    {
        // Splits each path at its last slash into folder and file name: "a/b/c" is filed as "c"
        // under "a/b". A folder without clips gives an empty group, so all rows that point to it
        // are reported.
        ILookup<string, string> clips = SoundProducer.ClipsOf(files)
            .ToLookup(path => path[..path.LastIndexOf('/')], path => path[(path.LastIndexOf('/') + 1)..]);
        SourceFile[] moves =
            [.. files.Where(file => Path.GetExtension(file.Path) is MoveFolder.Ending or StrideRecipe.Ending)];
        // The line number is taken from an error that is built for this purpose and never
        // reported.
        IEnumerable<Cell> soundsOfMoves =
            from move in moves
            from line in TextLine.ReadAll(move)
            where line.Key is "sound" or "ballsound"
            select new Cell(move.Path, line.Error("").Mistake.Line, line.Word(2));
        string cries = files.First(file => Path.GetFileName(file.Path) == Cries).Path;
        // Kept as an array because it is used twice: as the names that need a row, and as the
        // names that justify one.
        Cell[] said =
        [
            .. s_moments.Select(moment => new Cell(cries, 1, moment)),
            .. Cells(Buffs, "voiceFileName"),
            .. Cells(Phrases, "chattingKey"),
        ];
        SoundKeys keys = new(files);
        // Building the list runs the queries at once. Characters that share a voice are reduced to
        // one cell first, so a missing cry is reported once per voice and not once per character.
        return
        [
            .. Clips(Effects, SoundManager.EffectFolder, "clipName"),
            .. Clips(Extras, SoundManager.ExtraFolder, "clipName"),
            .. Clips(Calls, MCU.Folder, "FileName", "Female", "Eng"),
            .. Cells(Characters, "ingamevoice").DistinctBy(cell => cell.Text).SelectMany(CriesOf),
            .. Keys(NameKind.Effect, [.. soundsOfMoves, .. Cells(Buffs, "sfxKey")]),
            .. Lacking(said, Texts(Cries, "AnimationName"), $"key of {Cries}"),
            .. _formed.SelectMany(name => Keys(name.Kind, [new Cell(keys.PathOf(name.Kind), 1, name.Key)])),
            .. Lacking(
                Cells(Cries, "AnimationName"),
                said.Select(cell => cell.Text).Concat(moves.Select(MoveFolder.NameOf)),
                "move, phrase or moment that anybody gives voice to"),
        ];

        // Who has no voice at all lacks one line, and not every cry.
        IEnumerable<Mistake> CriesOf(Cell voice) => clips[SoundManager.VoiceFolder + voice.Text] is var own && own.Any()
            ? Lacking(Cells(Cries, "FileName"), own, $"clip of the voice {voice.Text}")
            : [voice.Wrong($"Nobody speaks for {voice.Text}: Sounds/patches/cries.patch needs a \"speaker {voice.Text}\".")];

        // Short forms of Column bound to the files of this check.
        IEnumerable<Cell> Cells(string table, params string[] columns) => Column(files, table, columns);

        IEnumerable<string> Texts(string table, string column) => Cells(table, column).Select(cell => cell.Text);

        // SoundKeys words the problem or returns null for a known key; the cell adds the place.
        IEnumerable<Mistake> Keys(NameKind kind, IEnumerable<Cell> cells) =>
            from cell in cells
            let problem = keys.ProblemOf(kind, cell.Text)
            where problem is not null
            select cell.Wrong(problem);

        // Reports names without a clip, then names used again. The columns are pooled before
        // grouping, so a name repeated in another column counts too. Of three cells with one name,
        // the first passes and the other two are reported.
        IEnumerable<Mistake> Clips(string table, string folder, params string[] columns)
            => Lacking(Cells(table, columns), clips[folder], $"clip of {folder}").Concat(
                Cells(table, columns).GroupBy(cell => cell.Text).SelectMany(same => same.Skip(1))
                    .Select(cell => cell.Wrong($"\"{cell.Text}\" serves only the first row that names it.")));
    }

    /// <summary>A name, and where it is written.</summary>
    private readonly record struct Cell(string File, int Line, string Text)
    {
        /// <summary>
        /// Cells remember no column, so a mistake points at the start of the line.
        /// </summary>
        public Mistake Wrong(string problem) => new(File, Line, 1, problem);
    }
}
