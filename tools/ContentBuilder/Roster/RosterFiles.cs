/*
 * Derives a completed content folder from the written one as it is constructed: the roster, prices
 * and looks become RosterTables, the tables it knows are completed under their own paths, and a
 * generated list of drawings is added at the end. Without a roster the folder passes through
 * unchanged. Place goes the other way afterwards and takes a mistake found in the completed
 * content back to a roster line or an authored line. Check needs no instance and asks the
 * content's texts for the keys that follow from each player.
 */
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

    /// <summary>
    /// The remainder of a player's Head by the length picks the ground: head 7 gives 7 % 5 = 2,
    /// "head-teal". Adding or reordering entries therefore changes the ground of existing heads.
    /// </summary>
    private static readonly string[] s_grounds = ["head-rose", "head-gold", "head-teal", "head", "head-sky"];

    /// <summary>A narrow picture shows both hands, so whoever spreads or lifts his arms is small in it.</summary>
    private static readonly string[] s_wideCelebrations = ["wings", "shrug", "point", "fist", "wave"];

    private readonly ContentFolder _written;
    /// <summary>
    /// Null when the content has no roster; Place then returns mistakes as they came.
    /// </summary>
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
            // Runs before a table is completed, so rows are only built for players whose ids,
            // names, looks and heads are distinct.
            CheckOwn(_tables.Players);
            // The whole list is built here, inside the try, so a RosterException from a table or
            // from SignOf also ends as a mistake in the roster. Files that TableOf does not know
            // are passed on as the same objects.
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
        string? table = _tables?.TableOf(mistake.File);
        if (table is null && mistake.File != Portraits)
        {
            return mistake;
        }

        // Mistakes count lines from one in the completed text. A line outside it gives an empty
        // row instead of an exception.
        string row = (Completed.ReadText(mistake.File) ?? "").Split('\n').ElementAtOrDefault(mistake.Line - 1) ?? "";
        // Lines of the portrait list show their player by an underscore and his File, in the name
        // of a model or a picture. Rows of tables are left to OwnerOf.
        RosterPlayer? owner = table is null
            ? _tables?.Players.FirstOrDefault(player => row.Contains($"_{player.File}", StringComparison.Ordinal))
            : _tables!.OwnerOf(table, row);
        return owner is null
            ? mistake with { Line = 1 + Array.IndexOf(TextOf(mistake.File).Split('\n'), row) }
            : new Mistake(RosterTables.Roster, owner.Line, 1, $"{owner.Name}, in {mistake.File}: {mistake.Text}");
    }

    /// <summary>The words that a player lacks.</summary>
    /// <param name="authored">Has the roster.</param>
    /// <param name="content">Has the texts.</param>
    public static IEnumerable<Mistake> Check(ContentFolder authored, ContentFolder content) =>
        from file in authored.Files
        where file.Path == RosterTables.Roster
        from player in RosterPlayer.ReadAll(Encoding.UTF8.GetString(file.Bytes))
        from problem in TextsOf(player).Select(content.Texts.ProblemOf)
        where problem is not null
        select new Mistake(file.Path, player.Line, 1, $"{player.Name}: {problem}");

    private static SourceFile Make(string path, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        return new SourceFile(path, bytes, Convert.ToHexString(SHA256.HashData(bytes)));
    }

    /// <exception cref="RosterException">Two players have the same where each needs his own.</exception>
    private static void CheckOwn(IReadOnlyList<RosterPlayer> players)
    {
        Dictionary<string, RosterPlayer> owners = [];
        foreach ((RosterPlayer player, string own) in players.SelectMany(player => OwnOf(player).Select(own => (player, own))))
        {
            // The first holder keeps the entry, so the mistake falls on the later player and names
            // the earlier one.
            if (!owners.TryAdd(own, player))
            {
                throw player.Wrong($"The {own} of {player.Name} belongs to {owners[own].Name}.");
            }
        }
    }

    /// <summary>
    /// Both looks share the word "look", so a second model may not equal an id either: a player
    /// with id 12 and another whose second model is 12 clash on "look 12". The differing words keep
    /// id 3 and head 3 apart.
    /// </summary>
    private static string[] OwnOf(RosterPlayer player) =>
    [
        $"id {player.Id}", $"name {player.Name}", $"look {player.Id}", $"look {player.SecondModel}", $"head {player.Head}",
    ];

    /// <summary>The keys of his texts that no table names; the stories of his looks stand in that of the models.</summary>
    private static string[] TextsOf(RosterPlayer player) =>
    [
        $"playername_{player.Id}", $"nickname_{player.Id}", $"HeroTale{RosterTables.SkinOf(player.Id)}",
        $"PLAYCHAT_{player.Id}", $"skinname_{RosterTables.SkinOf(player.SecondModel)}",
    ];

    /// <summary>
    /// The outfit is appended to the model's name: body "tall", file "ann" and outfit "_b" ask for
    /// "tall_ann_b".
    /// </summary>
    private static string ModelOf(RosterPlayer player, string outfit = "")
        => "head=" + new ModelPaths(player.Body, $"{player.Body}_{player.File}{outfit}").Model;

    /// <summary>How he poses for a picture: as he celebrates, if one of his ways leaves him room to stand tall.</summary>
    private static string PoseOf(RosterPlayer player, string celebrations)
    {
        string[] ways = [.. player.Items(celebrations), .. player.Items("after dunks")];
        // The given celebrations are tried before those after dunks. With "wings" given and "roar"
        // after dunks the pose is "roar"; with "wings" and "shrug" all are wide, and the first,
        // "wings", is taken.
        string way = Array.Find(ways, each => !s_wideCelebrations.Contains(each)) ?? ways[0];
        return "pose=" + new ClipPaths(player.Body, $"celebrate_{way}", IsEquip: false).Clip;
    }

    /// <summary>
    /// Reads an absent file as empty text, and always from the written content, not from the
    /// completed one.
    /// </summary>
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
        // The outfit "_b" goes with SecondModel throughout, so that the skin number in a picture's
        // name and the model drawn in it stay a pair.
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
            .. players.SelectMany(player => new (int Model, string Outfit)[] { (player.Id, ""), (player.SecondModel, "_b") }
                .Select(look => $"inGame_toturial_{RosterTables.SkinOf(look.Model)}.png "
                    + $"{ModelOf(player, look.Outfit)} {PoseOf(player, "after threes")}")),
            "folder Assets/ZanraShare/Images/Load/",
            .. players.Select(player => $"sceneLoading_characterImg_{player.File}_00.png "
                + $"{ModelOf(player)} {PoseOf(player, "after dunks")}"),
            .. players.Select(player => $"sceneLoading_characterName_{player.File}_00.png stencil=roller tint=rose "
                + $"text=banner-dark:playername_{player.Id}"),
            "folder Assets/ZanraGame/Res/UIResources/Vimor_Icon/",
            .. players.Select(player => $"vimorSkillIcon_{player.File}_00.png panel=disc-glow {SignOf(player)}"),
        ];
    }

    /// <summary>The sign of his first special move, as its own picture shows it.</summary>
    private string SignOf(RosterPlayer player)
    {
        // Reads the moves as written, since Completed is not yet replaced while the portraits are
        // listed. The first matching row counts, so the order of the sheet decides the icon. The
        // closing space ends the file name in the search and parts the words in the error below.
        string picture = _written.Files.Where(file => file.Path == Moves).SelectMany(Sheet.Read)
            .Where(move => !move.IsRemark && move.Int("characterID") == player.Id)
            .Select(move => $"skill_{move.Int("charBehavID")}.png ").FirstOrDefault()
            ?? throw new RosterException(player.Line, $"{player.Name} has no special move in {Moves}.");
        // The sign is whatever stands last on the drawing's line, so the order of words there
        // matters: "skill_7.png panel=a sign=b" gives "sign=b".
        return TextOf(Signs).Split('\n').FirstOrDefault(line => line.StartsWith(picture, StringComparison.Ordinal))
            ?.Split(' ')[^1]
            ?? throw new RosterException(player.Line, $"{Signs} has no {picture}for the special move of {player.Name}.");
    }
}
