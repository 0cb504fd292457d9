namespace BackEnd;

/// <summary>
/// A club's points, which its members earn with every match from Monday on. They open chests, and in the week after they say
/// in which league the club is.
/// </summary>
public sealed class ClubWeeks(World world)
{
    /// <summary>Who has played fewer for the club takes none of its chests.</summary>
    private const int MatchesForChest = 5;

    /// <summary>A match that a whole team of one club has won brings so many, and else one for each of them.</summary>
    private const int ForWholeTeam = 5;
    private const int WholeTeam = 3;

    private static readonly Table s_chests = Table.Of("club_chests");
    private static readonly Table s_leagues = Table.Of("club_leagues");

    private int Week => world.Today.Week;

    /// <summary>Counts a match for the clubs of those who have played it to its end.</summary>
    public void Count(params (int Uid, bool HasWon)[] people)
    {
        foreach (var team in people
            .Select(each => (each.Uid, each.HasWon, world.Clubs.Of(each.Uid)?.Club))
            .Where(each => each.Club is not null)
            .GroupBy(each => (each.Club, each.HasWon)))
        {
            int more = team.Key.HasWon && team.Count() == WholeTeam ? ForWholeTeam - WholeTeam : 0;
            foreach ((int index, (int uid, _, _)) in team.Index())
            {
                world.Database.Execute($"""
                    INSERT INTO club_weeks VALUES ({uid}, {Week}, {team.Key.Club}, 1, {(index == 0 ? 1 + more : 1)})
                    ON CONFLICT DO UPDATE SET matches = matches + 1, points = points + excluded.points
                    """);
            }
        }
    }

    /// <summary>What last week's points lead to, by the numbers of the cheerleaders: 405 is D5, 101 is A1.</summary>
    public static int LeagueFor(int points)
        => s_leagues.Rows.Last(row => row.Number("points") <= points).Number("league");

    public int LeagueOf(int club) => LeagueFor(PointsOf(club, Week - 1));

    /// <summary>Whether somebody can take a chest of his club now.</summary>
    public bool HasChest(int uid) => world.Clubs.Of(uid) is { Club: int club }
        && OpenChests(uid, club, Week).Any(chest => !world.Bank.HasClaimed(uid, ClaimOf(chest, Week)));

    /// <summary>How the week goes, for a member.</summary>
    internal object Describe(int uid, int club)
    {
        Table.Row[] open = OpenChests(uid, club, Week);
        return new
        {
            week = PointsOf(club, Week),
            matches = MatchesOf(uid, club, Week),
            chests = s_chests.Rows.Select(chest => new
            {
                step = chest.Number("step"),
                points = chest.Number("points"),
                status = world.Bank.HasClaimed(uid, ClaimOf(chest, Week)) ? 2 : open.Contains(chest) ? 1 : 0,
                rewards = world.Bank.Describe(uid, chest.Rewards("rewards")),
            }),
        };
    }

    /// <summary>Takes a chest of this week. Who asks again, as after a lost answer, hears the same and is paid nothing.</summary>
    internal Receipt Open(int uid, int club, int step)
    {
        Table.Row chest = Array.Find(OpenChests(uid, club, Week), chest => chest.Number("step") == step)
            ?? throw Refusal.Toast("This chest is still locked.", "这个宝箱还没有解锁。");
        return world.Bank.Claim(uid, ClaimOf(chest, Week))
            ? world.Bank.Grant(uid, chest.Rewards("rewards"))
            : new Receipt(world, uid, [.. world.Bank.Exchange(uid, chest.Rewards("rewards"))]);
    }

    /// <summary>
    /// Claims what a member has not taken of his last week for the club, and if he is about to leave it of this one too. Says
    /// what that gives.
    /// </summary>
    internal IEnumerable<Reward> ClaimLeftovers(int uid, bool isLeaving)
    {
        if (world.Clubs.Of(uid) is not { Club: int club })
        {
            return [];
        }

        // On the weeks before that one he was looked at then.
        int last = (int)world.Database.Number(
            $"SELECT max(week) FROM club_weeks WHERE uid = {uid} AND club = {club} AND week < {Week}");
        int[] weeks = isLeaving ? [last, Week] : [last];
        return weeks.SelectMany(week => OpenChests(uid, club, week)
            .Where(chest => world.Bank.Claim(uid, ClaimOf(chest, week)))
            .SelectMany(chest => chest.Rewards("rewards")));
    }

    /// <summary>It names no club: who changes clubs takes nothing twice.</summary>
    private static string ClaimOf(Table.Row chest, int week) => $"club_chest/{week}/{chest.Number("step")}";

    /// <summary>The chests of a week that are there for a member, taken or not.</summary>
    private Table.Row[] OpenChests(int uid, int club, int week)
    {
        int points = MatchesOf(uid, club, week) < MatchesForChest ? 0 : PointsOf(club, week);
        return [.. s_chests.Rows.Where(chest => chest.Number("points") <= points)];
    }

    private int PointsOf(int club, int week)
        => (int)world.Database.Number($"SELECT sum(points) FROM club_weeks WHERE club = {club} AND week = {week}");

    private int MatchesOf(int uid, int club, int week) => (int)world.Database.Number(
        $"SELECT matches FROM club_weeks WHERE uid = {uid} AND week = {week} AND club = {club}");
}
