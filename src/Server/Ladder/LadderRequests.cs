using System.Text.Json;

namespace BackEnd;

/// <summary>What the ladder's screens show.</summary>
public static class LadderRequests
{
    private const int RecentGames = 20;
    private const int LongestRanking = 50;

    /// <summary>The caller's standing. The end of the last season is told once, with the purses that it has filled.</summary>
    [Request]
    public static object GetRankGameUserInfo(Call call)
    {
        (Database database, int uid, Season season) = (call.Database, call.Account.Uid, call.World.Ladder.Season);
        Standing standing = call.World.Ladder.StandingOf(uid);
        long lastRank = database.Number(
            $"SELECT final_stage FROM standings WHERE uid = {uid} AND NOT is_told AND season = {season.Id - 1}");
        database.Execute($"UPDATE standings SET is_told = 1 WHERE uid = {uid} AND NOT is_told AND season < {season.Id}");
        List<bool> results = database.All(
            $"SELECT won FROM ranked_games WHERE uid = {uid} AND season = {season.Id}", row => row.GetBoolean(0));
        Account account = call.World.Accounts.Get(uid);
        return Replies.Join(Describe(standing), new
        {
            total = results.Count,
            total_win = results.Count(isWon => isWon),
            total_lose = results.Count(isWon => !isWon),
            season_id = season.Id,
            start_dt = season.Start,
            end_dt = season.End,
            last_rank = lastRank,
            nowdt = call.World.Now,
            coin = account.Coin,
            cash = account.Cash,
        });
    }

    /// <summary>The caller's last ranked matches, the latest first.</summary>
    [Request]
    public static object GetUserRankGames(Call call) => new
    {
        game_list = call.Database.All(
            $"""
            SELECT ended, figures FROM ranked_games WHERE uid = {call.Account.Uid} ORDER BY id DESC LIMIT {RecentGames}
            """,
            row => Describe(row.GetInt64(0), JsonSerializer.Deserialize<RankedGame>(row.GetString(1)) ?? new(0, 0, 0))),
    };

    [Request]
    public static object GetSeasonHistory(Call call) => new
    {
        history_list = call.Database.All(
            $"""
            SELECT season, final_stage, coalesce((
                SELECT character FROM ranked_games AS game WHERE game.uid = past.uid AND game.season = past.season
                GROUP BY character ORDER BY count(*) DESC), 0)
            FROM standings AS past
            WHERE uid = {call.Account.Uid} AND final_stage IS NOT NULL AND season < {call.World.Ladder.Season.Id}
            ORDER BY season DESC
            """,
            row => new
            {
                start_dt = new Season(row.GetInt32(0)).Start,
                end_dt = new Season(row.GetInt32(0)).End,
                stage = row.GetInt32(1),
                useful_player = row.GetInt32(2),
            }),
    };

    /// <summary>The best of those who have played this season: on one stage, or for stage 0 on all.</summary>
    [Request]
    public static object GetRankGameStageInfo(Call call) => new
    {
        user_list = Ranking(call, call.Database.All(
            $"""
            SELECT uid FROM standings JOIN accounts USING (uid)
            WHERE season = {call.World.Ladder.Season.Id} AND {call.Number("stage")} IN (0, rank_stage)
            ORDER BY rank_stage, star DESC, uid LIMIT {LongestRanking}
            """,
            row => row.GetInt32(0))),
    };

    /// <summary>The caller among his friends.</summary>
    [Request]
    public static object RankGameFriendList(Call call) => new
    {
        friend_list = Ranking(call, call.World.Friends.Of(call.Account.Uid).Prepend(call.Account.Uid)),
    };

    /// <summary>What a match has made of a standing.</summary>
    internal static object Describe(Standing before, Standing after, RankedGame game) => new
    {
        win = game.IsWon ? 1 : 0,
        stay_win = after.Streak,
        max_score = after.Figure("series_score"),
        before = Describe(before),
        after = Describe(after),
    };

    private static object Describe(Standing standing) => new
    {
        stage = standing.Stage,
        star = standing.Star,
        score = standing.Score,
        upgrade_status = standing.IsInSeries ? 1 : 0,
        upgrade_win = standing.SeriesWins,
        upgrade_lose = standing.SeriesLosses,
        upgrade_total = standing.Figure("series_games"),
        upgrade_list = string.Join<char>(',', standing.Series),
        stay_win = standing.Streak % standing.Figure("streak"),
        max_stay_win = standing.BestStreak,
    };

    private static List<object> Ranking(Call call, IEnumerable<int> uids) => [.. uids
        .Select(uid => (Standing: call.World.Ladder.StandingOf(uid), Account: call.World.Accounts.Get(uid)))
        .OrderBy(each => (each.Standing.Stage, -each.Standing.Star))
        .Select(each => new
        {
            uid = each.Account.Uid,
            name = each.Account.Name,
            iconid = each.Account.Icon,
            frame = each.Account.Frame,
            level = each.Account.Level,
            stage = each.Standing.Stage,
            star = each.Standing.Star,
            score = each.Standing.Score,
            upgrade_status = each.Standing.IsInSeries ? 1 : 0,
            upgrade_win = each.Standing.SeriesWins,
            upgrade_lose = each.Standing.SeriesLosses,
        })];

    private static object Describe(long ended, RankedGame game) => new
    {
        win = game.IsWon ? "1" : "0",
        left = game.HasLeft ? 1 : 0,
        dt = ended * 1000,
        playerid = game.Character,
        score = game.Points,
        three_points = game.Threes,
        rebound = game.Rebounds,
        block = game.Blocks,
        assists = game.Assists,
        steals = game.Steals,
        floor_ball = game.LooseBalls,
        this_team_score = game.OwnTeamPoints,
        that_team_score = game.OtherTeamPoints,
    };
}
