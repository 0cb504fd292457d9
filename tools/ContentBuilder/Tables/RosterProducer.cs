using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>
/// Grows the ratings of the players from their first level to the last: a table of every player at every level, and
/// one of the average player of each position. A rating is written in one place and follows everywhere.
/// </summary>
public sealed class RosterProducer : IProducer
{
    private const string Room = "Roster/";
    private const string Folder = "Assets/ZanraLobby/Text/Tables/";

    private static readonly string[] s_positions = ["C", "PF", "SF", "PG", "SG"];

    private static readonly string s_titles = string.Join(',', RosterPlayer.RatingNames);

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Room, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => files.Where(file => file.Path == RosterTables.Roster)
            .Select(file => new Job("ratings", [file], () => Produce(Encoding.UTF8.GetString(file.Bytes))));

    private static Production Produce(string roster)
    {
        Production production = new();
        List<RosterPlayer> players = RosterPlayer.ReadAll(roster);
        Add(production, "Attribute.csv", PlayersByLevel(players));
        foreach (string position in s_positions)
        {
            RosterPlayer[] chosen = [.. players.Where(player => player.Position == position)];
            Add(production, $"herodata_{position.ToLowerInvariant()}.csv", PositionByLevel(chosen));
        }

        return production;
    }

    private static IEnumerable<string> PlayersByLevel(List<RosterPlayer> players) =>
    [
        "ratings of every player at every level",
        $"playerid,level,{s_titles}",
        .. players.SelectMany(
            player => AllLevels().Select(level => $"{player.Id},{level},{string.Join(',', player.RatingsAt(level))}")),
    ];

    // From the second level on each rating has its increase before it.
    private static IEnumerable<string> PositionByLevel(RosterPlayer[] players) =>
    [
        "the highest, and then level by level",
        $",{string.Join(',', Average(players, RosterPlayer.LastLevel))}",
        $"level,{s_titles}",
        $"1,{string.Join(',', Average(players, 1))}",
        .. AllLevels().Skip(1).Select(level =>
            $"{level},{string.Join(',', Average(players, level - 1).Zip(Average(players, level), (before, now) => $"{now - before},{now}"))}"),
    ];

    private static IEnumerable<int> AllLevels() => Enumerable.Range(1, RosterPlayer.LastLevel);

    private static int[] Average(RosterPlayer[] players, int level)
        => [.. RosterPlayer.RatingNames.Select((_, i) => (int)Math.Round(players.Average(player => player.RatingsAt(level)[i])))];

    private static void Add(Production production, string name, IEnumerable<string> lines)
        => production.Assets.Add(
            new BundleItem(Folder + name, AssetKinds.Text, Encoding.UTF8.GetBytes(string.Join('\n', lines) + "\n")));
}
