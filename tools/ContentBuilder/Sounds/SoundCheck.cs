using Zanra;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Proves that whatever the code, a table or a move wants to be heard has a row, and that every row has a clip of its
/// own. It makes no asset.
/// </summary>
/// <param name="named">The keys that the game's code names, each with the table that must have it.</param>
internal sealed class SoundCheck(IEnumerable<(string Table, string Key)> named) : IProducer
{
    public const string Effects = "sound.csv";
    public const string Extras = "etcsound.csv";
    public const string Calls = "mcvoice.csv";
    public const string Cries = "charactervoice.csv";

    private const string Buffs = "buff.csv";
    private const string Characters = "character.csv";
    private const string Phrases = "chatting.csv";

    private static readonly string[] s_tables = [Effects, Extras, Calls, Cries, Buffs, Characters, Phrases];

    private readonly (string Table, string Key)[] _named = [.. named.Distinct().Order()];

    /// <inheritdoc/>
    public string Version => string.Join(' ', _named);

    /// <summary>
    /// The actions that are called by their names when the ball leaves a hand or is won. For a special move the
    /// general call will do.
    /// </summary>
    public static IEnumerable<(string Table, string Key)> CalledActions =>
        from id in Enum.GetValues<ID>()
        where CharacterBehaviourEx.GetActionType(id) is ActionType.Dunk or ActionType.Jumpshot or ActionType.Postupshot
            or ActionType.Layup or ActionType.Block or ActionType.Rebound or ActionType.Intercept or ActionType.Steal
            || id is ID.Falldown or ID.AnkleBreaker
        where id == ID.VimorBulldozerDunk || !$"{id}".StartsWith("Vimor", StringComparison.Ordinal)
        select (Calls, $"{id}");

    /// <inheritdoc/>
    public bool Takes(string path) => false;

    /// <inheritdoc/>
    public bool Reads(string path) => Path.GetExtension(path) is ".patch" or MoveFolder.Ending or StrideRecipe.Ending
        || (path.Contains("/Res/Tables/", StringComparison.Ordinal) && s_tables.Contains(Path.GetFileName(path)));

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => [new Job("sound-keys", [.. files], () => Production.Try(made => made.Mistakes.AddRange(Check(files))))];

    private static IEnumerable<Cell> Column(IReadOnlyList<SourceFile> files, string table, params string[] columns) =>
        from file in files
        where Path.GetFileName(file.Path) == table
        from row in Sheet.Read(file)
        from text in columns.SelectMany(row.Items)
        select new Cell(file.Path, row.Line, text);

    private static IEnumerable<Mistake> Lacking(IEnumerable<Cell> cells, IEnumerable<string> known, string what)
    {
        HashSet<string> names = [.. known];
        return cells.Where(cell => !names.Contains(cell.Text))
            .Select(cell => cell.Wrong($"\"{cell.Text}\" is no {what}.{Spelling.Suggest(cell.Text, names)}"));
    }

    private IEnumerable<Mistake> Check(IReadOnlyList<SourceFile> files)
    {
        ILookup<string, string> clips = SoundProducer.ClipsOf(files)
            .ToLookup(path => path[..path.LastIndexOf('/')], path => path[(path.LastIndexOf('/') + 1)..]);
        SourceFile[] moves =
            [.. files.Where(file => Path.GetExtension(file.Path) is MoveFolder.Ending or StrideRecipe.Ending)];
        IEnumerable<Cell> soundsOfMoves =
            from move in moves
            from line in TextLine.ReadAll(move)
            where line.Key is "sound" or "ballsound"
            select new Cell(move.Path, line.Error("").Mistake.Line, line.Word(2));
        Cell[] saidByOthers = [.. InCode(Cries), .. Cells(Buffs, "voiceFileName"), .. Cells(Phrases, "chattingKey")];
        return
        [
            .. Clips(Effects, SoundManager.EffectFolder, "clipName"),
            .. Clips(Extras, SoundManager.ExtraFolder, "clipName"),
            .. Clips(Calls, MCU.Folder, "FileName", "Female", "Eng"),
            .. Texts(Characters, "ingamevoice").Distinct().SelectMany(voice => Lacking(
                Cells(Cries, "FileName"), clips[SoundManager.VoiceFolder + voice], $"clip of the voice {voice}")),
            .. Keys([.. InCode(Effects), .. soundsOfMoves, .. Cells(Buffs, "sfxKey")], Effects, "gameSound"),
            .. Keys(InCode(Extras), Extras, "gameSound"),
            .. Keys(saidByOthers, Cries, "AnimationName"),
            .. Lacking(
                InCode(Calls).Select(key => key with { Text = key.Text.ToLowerInvariant() }),
                Texts(Calls, "Behaviour").Select(key => key.ToLowerInvariant()),
                $"key of {Calls}"),
            .. Lacking(
                Cells(Cries, "AnimationName"),
                saidByOthers.Select(cell => cell.Text).Concat(moves.Select(MoveFolder.NameOf)),
                "move, phrase or moment that anybody gives voice to"),
        ];

        IEnumerable<Cell> Cells(string table, params string[] columns) => Column(files, table, columns);

        IEnumerable<string> Texts(string table, string column) => Cells(table, column).Select(cell => cell.Text);

        IEnumerable<Cell> InCode(string table) =>
            from key in _named
            where key.Table == table
            select new Cell(files.First(file => Path.GetFileName(file.Path) == table).Path, 1, key.Key);

        IEnumerable<Mistake> Keys(IEnumerable<Cell> keys, string table, string column)
            => Lacking(keys, Texts(table, column), $"key of {table}");

        IEnumerable<Mistake> Clips(string table, string folder, params string[] columns)
            => Lacking(Cells(table, columns), clips[folder], $"clip of {folder}").Concat(
                Cells(table, columns).GroupBy(cell => cell.Text).SelectMany(same => same.Skip(1))
                    .Select(cell => cell.Wrong($"\"{cell.Text}\" serves only the first row that names it.")));
    }

    /// <summary>A name, and where it is written.</summary>
    private readonly record struct Cell(string File, int Line, string Text)
    {
        public Mistake Wrong(string problem) => new(File, Line, 1, problem);
    }
}
