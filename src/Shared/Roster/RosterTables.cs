/// <summary>
/// Completes the tables that have a row for every player or for every look, so that a player is written in one place.
/// What is written in a table itself wins.
/// </summary>
internal sealed class RosterTables
{
    public const string Roster = "Roster/players.csv";
    public const string Prices = "Economy/player_prices.csv";

    private const int FirstLook = 1;
    private const int SecondLook = 2;

    private static readonly string[] s_greetings = ["joy_1", "here_1", "joy_2", "joy_3"];
    private static readonly string[] s_shots = ["Rise", "Swing", "Crane", "Push"];

    private readonly Dictionary<string, Func<RosterPlayer, string[]>> _rows;
    private readonly Dictionary<string, string> _prices;

    /// <param name="roster">The text of <see cref="Roster"/>.</param>
    /// <param name="prices">The text of <see cref="Prices"/>.</param>
    /// <param name="lookOf">Finds the look of a file's name; without it the tables have no bodies and no heights.</param>
    /// <exception cref="RosterException">A line of the roster is wrong.</exception>
    public RosterTables(string roster, string prices, Func<string, string>? lookOf = null)
    {
        _prices = Lines(prices).Skip(1).Select(line => line.Split(',')).ToDictionary(cells => cells[0], cells => cells[1]);
        Players = RosterPlayer.ReadAll(roster, lookOf);
        _rows = new()
        {
            ["Tables/character.csv"] = player => [ModelOf(player, FirstLook), ModelOf(player, SecondLook)],
            ["Tables/charset.csv"] = player => [$"{player.Id},{player.Name},{player.Height},1000,1"],
            ["Tables/stat.csv"] = StatOf,
            ["Tables/basicstat.csv"] = BasicStatOf,
            ["Tables/statrange.csv"] = RangeOf,
            ["Tables/loadingpagecharacter.csv"] = player => [$"{player.Id},true,true,true,true"],
            ["Tables/goalceremony.csv"] = CelebrationsOf,
            ["Tables/modeleffect.csv"] = player
                => player.Effect.Length > 0 ? [$"{player.SecondModel},fx_item_{player.Effect}"] : [],
            ["Economy/characters.csv"] = player =>
                [$"{player.Id},{PriceOf(player, $"ease {player["ease"]}")},{player["ease"]},{player["role"]}"],
            ["Economy/looks.csv"] = player => [$"{SkinOf(player.SecondModel)},{PriceOf(player, "look")}"],
            ["Economy/heads.csv"] = player => [$"1,{player.Head},0"],
            ["Economy/ai_weights.csv"] = HabitsOf,
        };
    }

    public IReadOnlyList<RosterPlayer> Players { get; }

    public static int SkinOf(int model) => 1000 + model;

    /// <summary>The name of a table's rows, or none when a file is no such table.</summary>
    public string? TableOf(string path) => _rows.Keys.FirstOrDefault(path.EndsWith);

    /// <summary>A table with the rows that it lacks, in the order of their numbers.</summary>
    public string Complete(string table, string written)
    {
        string[] lines = [.. Lines(written)];
        HashSet<string> keys = [.. lines.Skip(1).Select(KeyOf)];
        IEnumerable<string> made = Players.SelectMany(_rows[table]).Where(row => keys.Add(KeyOf(row)));
        return string.Join('\n', lines.Take(1).Concat(
            lines.Skip(1).Concat(made).OrderBy(KeyOf, StringComparer.Ordinal))) + "\n";

        string KeyOf(string line) => string.Join(
            ' ', line.Split(',').Take(table == "Economy/heads.csv" ? 2 : 1).Select(cell => cell.PadLeft(6)));
    }

    /// <summary>Whose row this is, where the roster made it.</summary>
    public RosterPlayer? OwnerOf(string table, string row)
        => Players.FirstOrDefault(player => _rows[table](player).Contains(row));

    private static IEnumerable<string> Lines(string text)
        => text.TrimStart('\uFEFF').Split('\n').Select(line => line.TrimEnd()).Where(line => line.Length > 0);

    private static string StatId(RosterPlayer player) => $"s{player.Id:00}";

    private static string ModelOf(RosterPlayer player, int look)
    {
        bool isFirst = look == FirstLook;
        int model = isFirst ? player.Id : player.SecondModel;
        string figure = $"{player.Body}_{player.File}{(isFirst ? "" : "_b")}";
        string bonuses = string.Join('|', player.Items("second bonuses").Select(name
            => Array.IndexOf(RosterPlayer.RatingNames, name) is >= 0 and int rating
                ? $"{rating + 1};2"
                : throw player.Wrong($"\"{name}\" is no rating: {string.Join(", ", RosterPlayer.RatingNames)}.")));
        string effect = isFirst || player.Effect.Length == 0
            ? ""
            : $"Assets/ZanraGame/Res/Effects/fx_item_{player.Effect}.template;Bip01 Spine2";
        string voice = player.File;
        string greeting = s_greetings[(player.Id + (2 * look)) % s_greetings.Length];
        return $"{model},{player.Id},{look},{player.Name},{figure},{player.Body},{player.Position},{StatId(player)},"
            + $"{player.Height},{SkinOf(model)},{model},0,1,{figure},player_lobby,player_lobby_back,{player["chinese"]},"
            + $"0,1,0,,0,{(isFirst ? "0,,0," : $"1,{bonuses},1,1;500")},{effect},1,1,{voice}_{greeting},,0,1,,,,,{voice},,0,,";
    }

    private static string[] StatOf(RosterPlayer player)
    {
        double speed = 4.055 + (0.0246 * player.Rating("run"));
        double reach = 1.2 + (0.012 * player.Rating("rebound"));
        return [$"{StatId(player)},{speed:0.##},,,{player.Rating("power")},,,,{reach:0.##},,,,,,,,,,,,,,,1.5,20"];
    }

    private static string[] BasicStatOf(RosterPlayer player)
    {
        double power = 0.002 * player.Rating("power");
        string speeds = $"{0.84 + (0.0014 * player.Rating("dribble")):0.###},{0.74 + (0.001 * player.Rating("steal")):0.###},"
            + $"{0.34 + power:0.###},{0.42 + power:0.###}";
        return
        [
            $"{StatId(player)},1,{speeds},0,1,{string.Join(',', player.Items("dunks"))},"
                + $"{(player.IsBig ? "30,25,20,25,30,25" : "35,25,25,25,30,30")},15,3,8,0.9",
        ];
    }

    private static string[] RangeOf(RosterPlayer player)
    {
        int[] highest = player.RatingsAt(RosterPlayer.LastLevel);
        return [$"{StatId(player)},{string.Join(',', player.RatingsAt(1).Zip(highest, (low, high) => $"{low},{high}"))}"];
    }

    /// <summary>After the baskets that have no celebration of their own: jump shots and dunks.</summary>
    private static string[] CelebrationsOf(RosterPlayer player)
    {
        const int firstRow = 1000;
        string threes = Clips("after threes");
        string dunks = Clips("after dunks");
        return
        [
            .. new[] { player.Id, player.SecondModel }.SelectMany(model => new[]
            {
                $"{firstRow + (2 * model)},4,,{model},,,{threes},{ShotOf(model)}",
                $"{firstRow + (2 * model) + 1},101,,{model},,{dunks},,{ShotOf(model + 1)}",
            }),
        ];

        static string ShotOf(int number) => s_shots[number % s_shots.Length];

        string Clips(string column)
            => $"\"{{{string.Join(',', player.Items(column).Select(name => $"celebrate_{name}"))}}}\"";
    }

    /// <summary>How gladly the computer tries each play with him follows from how well he can do it.</summary>
    private static string[] HabitsOf(RosterPlayer player)
    {
        string[] columns =
        [
            "power", "steal", "block", "threepoint", "middle", "power", "", "", "", "dribble", "dribble", "threepoint", "",
            "rebound", "middle", "near", "", "", "", "dunknLayup", "", "dunknLayup", "", "power", "", "pass",
        ];
        return [$"{player.Id},{string.Join(',', columns.Select(Habit))},1"];

        int Habit(string rating)
            => rating.Length == 0 ? 100 : Math.Min(100, 5 * (int)((10 + (1.25 * player.Rating(rating)) + 2.5) / 5));
    }

    private string PriceOf(RosterPlayer player, string what)
        => _prices.GetValueOrDefault(what) ?? throw player.Wrong($"{Prices} has no price for \"{what}\".");
}
