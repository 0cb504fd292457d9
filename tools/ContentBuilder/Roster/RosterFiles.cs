using System.Security.Cryptography;
using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>
/// Adds to the authored files what follows from the roster: the players' rows in many tables, and their portraits.
/// </summary>
internal sealed class RosterFiles
{
    private const string Portraits = "Drawings/roster.txt";
    private const string Signs = "Drawings/specialmoves.txt";
    private const string Moves = "Assets/ZanraGame/Res/Tables/vimor.csv";

    private static readonly string[] s_grounds = ["head-rose", "head-gold", "head-teal", "head", "head-sky"];

    private readonly ContentFolder _written;
    private readonly RosterTables? _tables;

    /// <exception cref="MistakeException">The roster has one.</exception>
    public RosterFiles(ContentFolder written)
    {
        _written = written;
        Completed = written;
        if (!written.Has(RosterTables.Roster))
        {
            return;
        }

        try
        {
            _tables = new RosterTables(
                TextOf(RosterTables.Roster), TextOf(RosterTables.Prices), name => TextOf($"Looks/{name}.look"));
            Completed = new ContentFolder(
            [
                .. written.Files.Select(file => _tables.TableOf(file.Path) is { } table
                    ? Make(file.Path, _tables.Complete(table, TextOf(file.Path)))
                    : file),
                Make(Portraits, string.Join('\n', PortraitsOf(_tables.Players))),
            ]);
        }
        catch (RosterException error)
        {
            throw new MistakeException(new Mistake(RosterTables.Roster, error.Line, 1, error.Message));
        }
    }

    /// <summary>The content with all that was added.</summary>
    public ContentFolder Completed { get; }

    /// <summary>A mistake at the place where somebody wrote it.</summary>
    public Mistake Place(Mistake mistake)
    {
        if (_tables?.TableOf(mistake.File) is not { } table)
        {
            return mistake;
        }

        string row = (Completed.ReadText(mistake.File) ?? "").Split('\n').ElementAtOrDefault(mistake.Line - 1) ?? "";
        return _tables.OwnerOf(table, row) is { } player
            ? new Mistake(RosterTables.Roster, player.Line, 1, $"{player.Name}, in {mistake.File}: {mistake.Text}")
            : mistake with { Line = 1 + Array.IndexOf(TextOf(mistake.File).Split('\n'), row) };
    }

    /// <summary>Scripts know the players by constants: what is wrong with those.</summary>
    public static IEnumerable<Mistake> CheckConstants(ContentFolder content) =>
        from file in content.Files
        where file.Path == RosterTables.Roster
        from player in Sheet.Read(file)
        let name = player.Text("name")
        where typeof(Config.CharacterData.ID).GetField(name)?.GetRawConstantValue() is not int id || id != player.Int("id")
            || typeof(Config.CharacterData.QC).GetProperty(name) is null
        select player.Blame(
            $"CharacterData.cs needs \"{name} = {player.Int("id")}\" in its ID, and a shortcut {name} in its QC.");

    private static SourceFile Make(string path, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        return new SourceFile(path, bytes, Convert.ToHexString(SHA256.HashData(bytes)));
    }

    private static string ModelOf(RosterPlayer player, string outfit = "")
        => "head=" + new ModelPaths(player.Body, $"{player.Body}_{player.File}{outfit}").Model;

    private string TextOf(string path) => _written.ReadText(path) ?? "";

    /// <summary>The drawings of all players, written like the other lists of drawings.</summary>
    private IEnumerable<string> PortraitsOf(IReadOnlyList<RosterPlayer> players)
    {
        (int Skin, string Model)[] looks =
        [
            .. players.Select(player => (RosterTables.SkinOf(player.Id), ModelOf(player))),
            .. players.Select(player => (RosterTables.SkinOf(player.SecondModel), ModelOf(player, "_b"))),
        ];
        string[] heads = [.. players.Select(player
            => $"{player.Head}.png panel={s_grounds[player.Head % s_grounds.Length]} {ModelOf(player)}")];
        return
        [
            "folder Assets/ZanraLobby/Res/Images/UserIcon/",
            .. heads,
            "folder Assets/ZanraLobby/Res2/Images/HeadIcon/",
            .. heads,
            "folder Assets/ZanraShare/Images/HeadIcon/",
            .. looks.Select(look => $"Player_{look.Skin}.png {look.Model}"),
            "folder Assets/ZanraLobby/Res/UnpackedImages/CharacterIcon/",
            .. looks.Select(look => $"Portraits_{look.Skin}.png {look.Model}"),
            "folder Assets/ZanraShare/Images/HalfLength/",
            .. looks.Select(look => $"inGame_toturial_{look.Skin}.png span=1.1 {look.Model}"),
            "folder Assets/ZanraShare/Images/Load/",
            .. players.Select(player => $"sceneLoading_characterImg_{player.File}_00.png span=1.3 {ModelOf(player)}"),
            .. players.Select(player => $"sceneLoading_characterName_{player.File}_00.png stencil=roller tint=rose "
                + $"text=banner-dark:playername_{player.Id}"),
            "folder Assets/ZanraGame/Res/UIResources/Vimor_Icon/",
            .. players.Select(player => $"vimorSkillIcon_{player.File}_00.png panel=disc-glow {SignOf(player)}"),
        ];
    }

    /// <summary>The sign of his first special move, as its own picture shows it.</summary>
    private string SignOf(RosterPlayer player)
    {
        string picture = _written.Files.Where(file => file.Path == Moves).SelectMany(Sheet.Read)
            .Where(move => !move.IsRemark && move.Int("characterID") == player.Id)
            .Select(move => $"skill_{move.Int("charBehavID")}.png ").FirstOrDefault()
            ?? throw new RosterException(player.Line, $"{player.Name} has no special move in {Moves}.");
        return TextOf(Signs).Split('\n').FirstOrDefault(line => line.StartsWith(picture, StringComparison.Ordinal))
            ?.Split(' ')[^1]
            ?? throw new RosterException(player.Line, $"{Signs} has no {picture}for the special move of {player.Name}.");
    }
}
