namespace BackEnd;

/// <summary>
/// What matches earn. Of one against the computer only the player knows how it ended; the back end knows that it began,
/// and what an ending is worth. Those between people are credited by <see cref="ServedResults"/>.
/// </summary>
public static class ResultRequests
{
    private const int OneASide = 21;
    private const int TwoASide = 22;
    private const int ThreeASide = 23;

    /// <summary>What of a report stays the same when the client sends it again.</summary>
    private static readonly string[] s_reportKeys =
        ["win", "mode", "player1", "player2", "player3", "mvp", "total_score", "rebound", "assists", "steals", "stage"];

    /// <summary>Notes that a match begins. One that was left before its end earns nothing any more.</summary>
    public static void Begin(Call call)
    {
        call.Database.Execute($"DELETE FROM matches WHERE uid = {call.Account.Uid} AND report IS NULL");
        call.Database.Execute($"INSERT INTO matches (uid, begun) VALUES ({call.Account.Uid}, {call.World.Now})");
    }

    /// <summary>How often an account's player was the most valuable of his match.</summary>
    public static long MvpCount(Database database, int uid)
        => database.Number($"SELECT sum(mvp) FROM matches WHERE uid = {uid}");

    /// <summary>Tells what a match has earned. A report that is sent again gets the same answer.</summary>
    [Request]
    public static object BattleEnd(Call call)
    {
        (Database database, int uid, int mode) = (call.Database, call.Account.Uid, call.Number("mode"));
        bool isAlone = mode is (>= OneASide and <= ThreeASide) or RegularSeason.Mode;
        int[] team = OwnedTeam(call, mode is OneASide or TwoASide ? mode - OneASide + 1 : 3);
        long match = isAlone ? TakeReport(call, team) : ServedResults.MatchOf(call, call.Text("game_guid"));
        Earnings earnings = Earnings.Of(database, match);
        Account account = call.World.Accounts.Get(uid);
        return Replies.Join(call.World.Bank.DescribeDoublings(uid), new
        {
            level = account.Level,
            exp = account.Exp,
            mvp = MvpCount(database, uid),
            credit = account.Credit,
            regular_level = RegularSeason.StandingOf(database, uid).Level,
            CreditRewardRatio = account.Credit / 100f,
            user_add_exp = earnings.Exp,
            player_add_exp1 = team[0] == 0 ? 0 : earnings.Exp,
            player_add_exp2 = team[1] == 0 ? 0 : earnings.Exp,
            player_add_exp3 = team[2] == 0 ? 0 : earnings.Exp,
            add_coin = earnings.Coin,
            add_player_frag = earnings.Count(Reward.CharacterFragment),
            add_skin_frag = earnings.Count(Reward.SkinFragment),
            double_exp = earnings.HasDoubleExp ? 1 : 0,
            double_coin = earnings.HasDoubleCoin ? 1 : 0,
            double_activity = earnings.IsOfDoubleHours ? 1 : 0,
            nowdt = call.World.Now,
            player_list = CharacterRequests.Owned(call.World, uid),
            rewards = Receipt.Describe(Earnings.LevelRewardsOf(database, match)),
        });
    }

    /// <summary>How often the user has played a character, and won with him.</summary>
    [Request]
    public static object? GetPlayerGameInfo(Call call) => call.Database.Find(
        $"""
        SELECT count(*), coalesce(sum(won), 0) FROM matches
        WHERE uid = {call.Account.Uid} AND character = {call.Number("playerid")} AND ended IS NOT NULL
        """,
        row => new { game_total_num = row.GetInt32(0), game_win_num = row.GetInt32(1) });

    /// <summary>The same for everybody whom he has played.</summary>
    [Request]
    public static object GetAllPlayerGameInfo(Call call) => new
    {
        game_total_win = call.Database.All(
            $"""
            SELECT character, count(*), sum(won) FROM matches
            WHERE uid = {call.Account.Uid} AND ended IS NOT NULL GROUP BY character
            """,
            row => new { playerid = row.GetInt32(0), total = row.GetInt32(1), win = row.GetInt32(2) }),
    };

    /// <summary>What a character has done in all the matches in which the user played him.</summary>
    [Request]
    public static object? GetPlayerBattleDetail(Call call) => call.Database.Find(
        $"""
        SELECT count(*), total(won), total(points), total(assists), total(rebounds), total(threes), total(steals),
            total(blocks), total(loose_balls)
        FROM matches
        WHERE uid = {call.Account.Uid} AND character = {call.Number("playerid")} AND ended IS NOT NULL
        """,
        row => new
        {
            total = row.GetInt32(0),
            win = row.GetInt32(1),
            score = row.GetInt32(2),
            assist = row.GetInt32(3),
            backboard = row.GetInt32(4),
            threepoints = row.GetInt32(5),
            steal = row.GetInt32(6),
            block = row.GetInt32(7),
            loose = row.GetInt32(8),
        });

    /// <summary>A party lasts through its match, so its member only has to leave the match's room.</summary>
    [Request]
    public static void GameEndSetTeamMember(Call call)
    {
        Players.StopWatching(call.Player);
        call.Player.PlaysAlone = false;
        call.Player.ReadsResult = call.Player.Party is not null;
        if (call.Player.Room is { HasBegun: true })
        {
            call.World.Queues.Leave(call.Player);
        }
    }

    /// <summary>Credits the match against the computer that began last, unless that was done, and names it.</summary>
    private static long TakeReport(Call call, int[] team)
    {
        ReportedMatch match = new(call, s_reportKeys);
        bool isWon = call.Number("win") == 1;

        // The client counts a team-mate's award as the user's own.
        bool isMvp = call.FindNumber("ismvp") == 1 && call.FindNumber("mvp") == call.FindNumber("skin1");
        Figures figures = new()
        {
            Points = ReportedMatch.Figure(call, "total_score"),
            Threes = ReportedMatch.Figure(call, "three_score"),
            Rebounds = ReportedMatch.Figure(call, "rebound"),
            Blocks = ReportedMatch.Figure(call, "block"),
            Assists = ReportedMatch.Figure(call, "assists"),
            Steals = ReportedMatch.Figure(call, "steals"),
            LooseBalls = ReportedMatch.Figure(call, "dribble"),
        };
        if (match.Pay(isWon, isMvp, team, figures, Earnings.For(isWon)) && call.Number("mode") == RegularSeason.Mode)
        {
            RegularSeason.End(call.Database, call.Account.Uid, isWon);
        }

        return match.Id;
    }

    /// <summary>The characters on the three seats; 0 for a seat that was empty or whose player was borrowed.</summary>
    private static int[] OwnedTeam(Call call, int size)
    {
        List<int> owned = call.Database.All(
            $"SELECT id FROM characters WHERE uid = {call.Account.Uid}", row => row.GetInt32(0));
        return [.. Enumerable.Range(1, 3).Select(
            seat => seat <= size && call.FindNumber($"player{seat}") is { } id && owned.Remove(id) ? id : 0)];
    }
}
