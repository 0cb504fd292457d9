/*
 * Answers the requests for the season's rankings, each with the season's bounds, the caller's own
 * value and a list of at most 100 accounts. The rankings by MVPs, wins and win rate share List,
 * which takes totals from Rankings.Of; the one by division queries the standings itself. Lists go
 * through Rankings.Recent and may be up to a minute old, while the caller's value is worked out
 * for each request, so the two can differ. Rankings also uses ByWins to choose who is paid, so a
 * change of its order changes the rewards.
 */
using Record = BackEnd.Rankings.Record;

namespace BackEnd;

/// <summary>The rankings of the season, each with what the caller has himself.</summary>
public static class RankingRequests
{
    private const int Longest = Rankings.Longest;

    /// <summary>From so many matches on a win rate says something.</summary>
    private const int FewestForRate = 10;

    [Request]
    public static object GetMVPRankInfo(Call call) => List(
        call, "my_mvp", "mvp", each => each.Mvps, ByMvps);

    [Request]
    public static object GetWinNumRankInfo(Call call) => List(call, "my_win_num", "win_num", each => each.Wins, ByWins);

    /// <summary>
    /// The same reply under a second function name.
    /// </summary>
    [Request]
    public static object GetWinRankList(Call call) => GetWinNumRankInfo(call);

    /// <summary>
    /// The least number of matches holds for the list only: a caller with 1 win in 1 match sees 100
    /// as his own rate but is not listed. At equal rates more wins go first, so 16 of 20 stands
    /// before 8 of 10.
    /// </summary>
    [Request]
    public static object GetWinRateRankInfo(Call call) => List(
        call, "my_win_rate", "win_rate", RateOf, all => all.Where(each => each.Games >= FewestForRate)
            .OrderByDescending(RateOf).ThenByDescending(each => each.Wins).ThenBy(each => each.Uid));

    /// <summary>By division.</summary>
    [Request]
    public static object GetQualifyingRankInfo(Call call)
    {
        (int uid, int season) = (call.Account.Uid, call.World.Ladder.Season.Id);
        // The division is kept with the account and not per season, so without this check an old
        // one would show for somebody who has no standing in this season.
        bool hasPlayed = call.Database.Number(
            $"SELECT count(*) FROM standings WHERE uid = {uid} AND season = {season}") > 0;
        // A lower rank_stage is better and comes first; within one, more stars do. The season is
        // part of the list's name, so a new season never gets the last one's list.
        return new
        {
            start_dt = call.World.Ladder.Season.Start,
            end_dt = call.World.Ladder.Season.End,
            my_rank = hasPlayed ? call.Account.RankStage : 0,
            my_star = hasPlayed ? call.World.Ladder.StandingOf(uid).Star : 0,
            rank_list = call.World.Rankings.Recent($"stage/{season}", () => call.Database.All(
                $"""
                SELECT uid, rank_stage, star FROM standings JOIN accounts USING (uid) WHERE season = {season}
                ORDER BY rank_stage, star DESC, uid LIMIT {Longest}
                """,
                row => Replies.Join(
                    Describe(call, row.GetInt32(0)), new { stage = row.GetInt32(1), star = row.GetInt32(2) }))),
        };
    }

    /// <summary>Those who have won, the best first.</summary>
    internal static IEnumerable<Record> ByWins(this IEnumerable<Record> all) => all.Where(each => each.Wins > 0)
        .OrderByDescending(each => each.Wins).ThenBy(each => each.Games).ThenBy(each => each.Uid);

    /// <summary>Those who have been the best of a match, the most often first.</summary>
    internal static IEnumerable<Record> ByMvps(this IEnumerable<Record> all) => all.Where(each => each.Mvps > 0)
        .OrderByDescending(each => each.Mvps).ThenBy(each => each.Games).ThenBy(each => each.Uid);

    /// <summary>
    /// An account without matches has an all-zero record, and the divisor of at least 1 makes its
    /// rate 0. 2 wins in 3 give 66.7. The list is sorted by this rounded value too.
    /// </summary>
    private static double RateOf(Record record) => Math.Round(100.0 * record.Wins / Math.Max(record.Games, 1), 1);

    private static object List(
        Call call, string own, string key, Func<Record, double> valueOf, Func<IEnumerable<Record>, IEnumerable<Record>> sort)
    {
        (Season season, Rankings rankings) = (call.World.Ladder.Season, call.World.Rankings);
        // An unknown position becomes "0", for all, which also keeps the names of the kept lists
        // few.
        string position = Rankings.PositionOf(call.Text("pos"));
        // ToArray matters: Recent keeps the object, and a query not yet run would be worked out
        // again at each reading.
        return new Dictionary<string, object?>
        {
            ["start_dt"] = season.Start,
            ["end_dt"] = season.End,
            [own] = valueOf(rankings.Of(season, position, call.Account.Uid)),
            ["rank_list"] = rankings.Recent($"{key}/{position}/{season.Id}", () => sort(rankings.Of(season, position))
                .Take(Longest).Select(each => Replies.Join(
                    Describe(call, each.Uid), new Dictionary<string, object?> { [key] = valueOf(each) })).ToArray()),
        };
    }

    /// <summary>Somebody in a list.</summary>
    internal static object Describe(Call call, int uid)
    {
        Account account = call.World.Accounts.Get(uid);
        return new { uid, name = account.Name, level = account.Level, icon = account.Icon, frame = account.Frame };
    }
}
