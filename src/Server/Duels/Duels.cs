namespace BackEnd;

/// <summary>
/// The contest of each position: duels between two people who have met in its queue. Friends could lose to each other, so only
/// some of a day bring medals.
/// </summary>
internal static class Duels
{
    /// <summary>So many wares are on offer at a time.</summary>
    private const int Shown = 4;

    private static readonly Table s_wares = Table.Of("duel_wares");

    /// <summary>A row for each place that gets something when the season ends.</summary>
    private static readonly Table.Row[] s_prizes
        = [.. Table.Of("activity_rewards").Rows.Where(row => row.Text("kind") == "duel")];

    /// <summary>The prizes as the client reads them: by bands of places.</summary>
    public static IEnumerable<object> Prizes(int pos) => s_prizes.Select(prize => new
    {
        rank_start = prize.Number("id"),
        rank_end = prize.Number("id"),
        pos,
        rewards = Receipt.Describe(prize.Rewards("rewards")),
    });

    /// <summary>What an ended match earns, with the medals that it brings if it was a duel of the contest.</summary>
    public static Earnings Add(World world, long match, Earnings earnings)
    {
        (int uid, int position, bool isWon) = world.Database.Find(
            $"SELECT uid, position, won FROM matches WHERE id = {match}",
            row => (row.GetInt32(0), row.GetInt32(1), row.GetBoolean(2)));
        long before = world.Database.Number($"""
            SELECT count(*) FROM matches
            WHERE uid = {uid} AND position > 0 AND id < {match} AND ended BETWEEN {world.Today.Start} AND {world.Now}
            """);
        if (position == 0 || before >= Economy.Rule("duels_paid_a_day"))
        {
            return earnings;
        }

        int medals = Economy.Rule(isWon ? "duel_win_medals" : "duel_lose_medals")
            + (IsFirstWin(world.Database, match) ? Economy.Rule("duel_first_win_medals") : 0);
        return new(earnings.Exp, [.. earnings.Rewards, new(RewardKind.Item, Reward.DuelMedal, medals)]);
    }

    /// <summary>Whether a match was its account's first win of the day at its position.</summary>
    public static bool IsFirstWin(Database database, long match)
    {
        (int uid, int position, bool isWon, long ended) = database.Find(
            $"SELECT uid, position, won, coalesce(ended, 0) FROM matches WHERE id = {match}",
            row => (row.GetInt32(0), row.GetInt32(1), row.GetBoolean(2), row.GetInt64(3)));
        return isWon && database.Number($"""
            SELECT count(*) FROM matches
            WHERE uid = {uid} AND position = {position} AND won AND id < {match} AND ended >= {Day.At(ended).Start}
            """) == 0;
    }

    /// <summary>Everybody who has won duels of a position in a season, the best first.</summary>
    public static List<Rankings.Record> Ranking(World world, int position, Season season) =>
    [
        .. world.Database.All(
            $"""
            SELECT uid, count(*), total(won) FROM matches
            WHERE position > 0 AND position = {position} AND ended BETWEEN {season.Start / 1000} AND {season.End / 1000}
            GROUP BY uid
            """,
            row => new Rankings.Record(row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), 0)).ByWins(),
    ];

    /// <summary>Writes to the first of each position in a season that has ended.</summary>
    public static void Settle(World world, Season season)
    {
        foreach (int position in Enumerable.Range(1, QueueKind.Positions))
        {
            foreach ((Rankings.Record best, Table.Row prize) in Ranking(world, position, season).Zip(s_prizes))
            {
                if (world.Bank.Claim(best.Uid, $"duels/{season.Id}/{position}"))
                {
                    world.Mails.Send(
                        best.Uid, Letter.ForDuels(season.Id, position, prize.Number("id"), best.Wins, prize.Text("rewards")));
                }
            }
        }
    }

    /// <summary>
    /// The wares that an account can have for its medals today: the next in turn, or those after them if it wanted to see others.
    /// </summary>
    public static Table.Row[] WaresFor(World world, int uid)
    {
        int first = world.Today.Number + (world.Bank.HasClaimed(uid, RedrawOf(world)) ? Shown : 0);
        return [.. Enumerable.Range(first, Shown).Select(place => s_wares.Rows[place % s_wares.Rows.Count])];
    }

    /// <summary>The claim of who has seen today's other wares.</summary>
    public static string RedrawOf(World world) => $"duel_wares/{world.Today.Number}";
}
