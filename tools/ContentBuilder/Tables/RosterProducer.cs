using System.Text;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>
/// Grows the ratings of the players from their first level to the last: a table of every player at every level, and
/// one of the average player of each position. A rating is written in one place and follows everywhere.
/// </summary>
public sealed class RosterProducer : IProducer
{
    private const string Room = "Roster/";
    private const string Roster = Room + "players.csv";
    private const string Folder = "Assets/ZanraLobby/Text/Tables/";
    private const int Levels = 100;
    private const int FirstRating = 5;

    private static readonly string[] s_positions = ["C", "PF", "SF", "PG", "SG"];

    private static readonly string[] s_ratings =
    [
        "dunknLayup", "near", "middle", "threepoint", "steal", "block", "rebound",
        "power", "dribble", "pass", "jump", "run", "vimorGauge", "vimorRecovery",
    ];

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Room, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => files.Where(file => file.Path == Roster)
            .Select(file => new Job("ratings", [file], () => Produce(Encoding.UTF8.GetString(file.Bytes))));

    private static Production Produce(string roster)
    {
        Production production = new();
        try
        {
            List<Player> players = Read(roster);
            Add(production, "Attribute.csv", PlayersByLevel(players));
            foreach (string position in s_positions)
            {
                Player[] chosen = [.. players.Where(player => player.Position == position)];
                Add(production, $"herodata_{position.ToLowerInvariant()}.csv", PositionByLevel(chosen));
            }
        }
        catch (TableException error)
        {
            production.Mistakes.Add(new Mistake(Roster, error.Line, 1, error.Problem));
        }

        return production;
    }

    private static List<Player> Read(string roster)
    {
        List<Player> players = [];
        TableReader reader = new(Roster, roster);
        while (reader.Next())
        {
            int[] ratings = [.. s_ratings.Select((name, i) => reader.Int(FirstRating + i, name))];
            players.Add(new Player(reader.Int(0, "id"), reader.Text(4, "position"), ratings));
        }

        return players;
    }

    private static IEnumerable<string> PlayersByLevel(List<Player> players) =>
    [
        "ratings of every player at every level",
        $"playerid,level,{string.Join(',', s_ratings)}",
        .. players.SelectMany(
            player => AllLevels().Select(level => $"{player.Id},{level},{string.Join(',', player.At(level))}")),
    ];

    // From the second level on each rating has its increase before it.
    private static IEnumerable<string> PositionByLevel(Player[] players) =>
    [
        "the highest, and then level by level",
        $",{string.Join(',', Average(players, Levels))}",
        $"level,{string.Join(',', s_ratings)}",
        $"1,{string.Join(',', Average(players, 1))}",
        .. AllLevels().Skip(1).Select(level =>
            $"{level},{string.Join(',', Average(players, level - 1).Zip(Average(players, level), (before, now) => $"{now - before},{now}"))}"),
    ];

    private static IEnumerable<int> AllLevels() => Enumerable.Range(1, Levels);

    private static int[] Average(Player[] players, int level)
        => [.. s_ratings.Select((_, i) => (int)Math.Round(players.Average(player => player.At(level)[i])))];

    private static void Add(Production production, string name, IEnumerable<string> lines)
        => production.Assets.Add(
            new BundleItem(Folder + name, AssetKinds.Text, Encoding.UTF8.GetBytes(string.Join('\n', lines) + "\n")));

    private sealed record Player(int Id, string Position, int[] Ratings)
    {
        private static readonly int s_run = Array.IndexOf(s_ratings, "run");

        /// <summary>
        /// Quickly at first and then slowly: strong ratings gain some 11 points, weak ones 5, running 3. They take turns, so
        /// that a new level brings something.
        /// </summary>
        public int[] At(int level)
        {
            double grown = (1 - Math.Exp(-(level - 1) / 30.0)) / (1 - Math.Exp(-(Levels - 1) / 30.0));
            return [.. Ratings.Select((rating, i) =>
                rating + (int)((grown * (i == s_run ? 3 : 4 + (rating / 12.0))) + TurnOf(i)))];
        }

        /// <summary>What is added to a rating's growth before the rest is cut off.</summary>
        private double TurnOf(int rating) => ((((rating * 5) + Id) % s_ratings.Length) + 0.5) / s_ratings.Length;
    }
}
