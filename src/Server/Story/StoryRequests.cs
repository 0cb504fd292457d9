/*
 * Keeps an account's way through the story in the database table story_stages: a row per cleared
 * stage, with a bit for each fulfilled task and the id of the match that cleared it first.
 * SetStoryResult writes the row, then reads it back to choose the pay; ReceiveStoryStarReward
 * counts the bits as stars and claims a chapter's boxes. Replies carry Progress, which reads the
 * rows anew and so has to be built after the writes. Database wants all of this within World.Act.
 */
namespace BackEnd;

/// <summary>
/// The story: which stages an account has cleared, and what they and their stars pay. The player says what he did in a
/// match; which tasks that fulfils is judged here.
/// </summary>
public static class StoryRequests
{
    private static readonly Table s_chapters = Table.Of("story_chapters");
    private static readonly Table s_stages = Table.Of("story_stages");

    /// <summary>What of a report stays the same when the client sends it again.</summary>
    private static readonly string[] s_reportKeys =
    [
        "stage", "playerid", "team_score", "enemy_scrore", "score", "two_points", "three_points", "rebound", "block",
        "steal", "assist", "loose", "dunk",
    ];

    [Request(TellsHoldings = true)]
    public static object GetStoryInfo(Call call) => new { story_list = Progress(call) };

    /// <summary>Credits the match that began last. A report that is sent again gets the same answer.</summary>
    [Request]
    public static object SetStoryResult(Call call)
    {
        (Database database, int uid, int id) = (call.Database, call.Account.Uid, call.Number("stage"));
        // An unknown id and a closed stage get the same refusal, before the match is recorded or
        // paid: a throw undoes the database, but not what lives in memory.
        if (s_stages.Find("id", id) is not { } stage || !IsOpen(call, stage))
        {
            throw Refusal.Toast("This stage is not open yet.", "该关卡尚未开放。");
        }

        ReportedMatch match = new(call, s_reportKeys);
        bool isCleared = call.Number("team_score") >= call.Number("enemy_scrore");
        if (isCleared)
        {
            // A task's place picks its bit, so the sum works like an OR: the first and third
            // fulfilled give 1 + 4 = 5.
            int tasks = stage.Items("tasks").Index().Sum(task => Fulfils(call, task.Item) ? 1 << task.Index : 0);
            // Stars add up over matches: 1 stored and 4 now make 5, and a worse match takes none
            // away. The update leaves first_match alone, so it keeps the id of the match that made
            // the row.
            database.Execute($"""
                INSERT INTO story_stages VALUES ({uid}, {id}, {tasks}, {match.Id})
                ON CONFLICT DO UPDATE SET tasks = tasks | excluded.tasks
                """);
        }

        // Compares ids instead of asking whether the row is new: when the first report is sent
        // again its row exists already, yet it must still count as the first.
        bool isFirst
            = database.Number($"SELECT first_match FROM story_stages WHERE uid = {uid} AND stage = {id}") == match.Id;
        Figures figures = new()
        {
            Points = ReportedMatch.Figure(call, "score"),
            Threes = ReportedMatch.Figure(call, "three_points"),
            Rebounds = ReportedMatch.Figure(call, "rebound"),
            Blocks = ReportedMatch.Figure(call, "block"),
            Assists = ReportedMatch.Figure(call, "assist"),
            Steals = ReportedMatch.Figure(call, "steal"),
            LooseBalls = ReportedMatch.Figure(call, "loose"),
        };
        match.Pay(
            isCleared, isMvp: false, [call.Number("playerid"), 0, 0], figures,
            isCleared
                ? new(Economy.Rule("win_exp"), stage.Rewards(isFirst ? "first_rewards" : "again_rewards"))
                : Earnings.For(isWon: false));
        Earnings earnings = match.Earnings;

        // The reply is gathered after Pay. Its stars come from the stored row, not from this
        // report, so earlier matches count too; without a row, Number gives 0 and the list is
        // empty.
        Account account = call.World.Accounts.Get(uid);
        List<Reward> levelRewards = match.LevelRewards;
        List<int> done
            = TasksIn(database.Number($"SELECT tasks FROM story_stages WHERE uid = {uid} AND stage = {id}"));
        return new Receipt(call.World, uid, [.. earnings.Rewards, .. levelRewards]).With(
            Replies.Join(call.World.Bank.DescribeDoublings(uid), new
            {
                level_rewards = levelRewards.Count,
                part = stage.Number("part"),
                stage = id,
                star = done.Count,
                complete_list = done.ConvertAll(index => new { index }),
                user_add_exp = earnings.Exp,
                level = account.Level,
                exp = account.Exp,
                player_list = CharacterRequests.Owned(call.World, uid),
                story_list = Progress(call),
            }));
    }

    /// <summary>Pays every reward of a chapter that is earned and not taken yet.</summary>
    [Request]
    public static object ReceiveStoryStarReward(Call call)
    {
        (int uid, int part) = (call.Account.Uid, call.Number("part"));
        Table.Row chapter = s_chapters.Find("part", part) ?? throw Refusal.Toast(
            "There is no such chapter.", "没有这个章节。");
        int stars = Cleared(call, part).Sum(stage => stage.Tasks.Count);
        // The query is lazy and its filter claims, so it must be walked just once. The star check
        // stands first to spare boxes out of reach: with 7 stars and boxes at 5, 10 and 15, only
        // the first gets as far as Claim.
        IEnumerable<Reward> rewards = StarRewards(chapter)
            .Where(earned => earned.Stars <= stars && call.World.Bank.Claim(uid, ClaimOf(part, earned.Stars)))
            .SelectMany(earned => earned.Rewards);
        return call.World.Bank.Grant(uid, rewards).With(new { story_list = Progress(call) });
    }

    /// <summary>What a chapter pays for so many stars.</summary>
    private static IEnumerable<(int Stars, List<Reward> Rewards)> StarRewards(Table.Row chapter)
        => Enumerable.Range(1, 3).Select(
            box => (chapter.Number($"stars{box}"), chapter.Rewards($"rewards{box}")));

    /// <summary>
    /// Names a box by its star count, not its place: 6 stars in chapter 2 make story/2/6. Changing
    /// a count in the table therefore makes a new claim.
    /// </summary>
    private static string ClaimOf(int part, int stars) => $"story/{part}/{stars}";

    /// <summary>
    /// The fourth stage of the table needs three cleared ones. Counting is enough because stages
    /// open in table order and replays add no row; reordering the table would break that. A chapter
    /// that is missing gives null, and comparing with null is false, so its stages stay closed.
    /// </summary>
    private static bool IsOpen(Call call, Table.Row stage)
        => call.Account.Level >= s_chapters.Find("part", stage.Number("part"))?.Number("level")
            && call.Database.Number($"SELECT count(*) FROM story_stages WHERE uid = {call.Account.Uid}")
                >= s_stages.Rows.TakeWhile(earlier => earlier != stage).Count();

    /// <summary>Judges a task, a kind and a target, as the board in the match does.</summary>
    private static bool Fulfils(Call call, int[] task)
    {
        (int target, int conceded) = (task[1], call.Number("enemy_scrore"));
        int lead = call.Number("team_score") - conceded;
        // Reaching the target is enough, except for kind 15, which must stay below it: of 40, 39
        // conceded points fulfil it and 40 do not. Kind 1 ignores its target.
        return task[0] switch
        {
            1 => lead > 0,
            2 => call.Number("rebound") >= target,
            3 => call.Number("block") >= target,
            4 => call.Number("steal") >= target,
            5 => call.Number("three_points") >= target,
            6 => call.Number("team_score") >= target,
            7 => call.Number("two_points") >= target,
            8 => call.Number("assist") >= target,
            9 => call.Number("loose") >= target,
            12 => call.Number("score") >= target,
            13 => call.Number("dunk") >= target,
            14 => lead >= target,
            15 => conceded < target,
            _ => throw new InvalidDataException($"A report says nothing of a task of kind {task[0]}."),
        };
    }

    /// <summary>The places of the tasks that a stage's bits stand for. Each is a star.</summary>
    private static List<int> TasksIn(long bits) => [.. Enumerable.Range(0, 3).Where(task => ((bits >> task) & 1) == 1)];

    /// <summary>
    /// A stage cleared without fulfilling a task stays in, with an empty list; an id that the stage
    /// table lacks drops out.
    /// </summary>
    private static List<(int Id, List<int> Tasks)> Cleared(Call call, int part) => call.Database.All(
            $"SELECT stage, tasks FROM story_stages WHERE uid = {call.Account.Uid} ORDER BY stage",
            row => (Id: row.GetInt32(0), Tasks: TasksIn(row.GetInt64(1))))
        .FindAll(stage => s_stages.Find("id", stage.Id)?.Number("part") == part);

    /// <summary>The chapters that are begun.</summary>
    private static object[] Progress(Call call) =>
    [
        .. s_chapters.Rows
            .Select(chapter => new
            {
                map = chapter.Number("map"),
                part = chapter.Number("part"),
                stage_list = Cleared(call, chapter.Number("part"))
                    .ConvertAll(stage => new
                    {
                        id = stage.Id,
                        star = stage.Tasks.Count,
                        complete_list = stage.Tasks.ConvertAll(index => new { index }),
                    }),
                receive_list = StarRewards(chapter)
                    .Where(box => call.World.Bank.HasClaimed(
                        call.Account.Uid, ClaimOf(chapter.Number("part"), box.Stars)))
                    .Select(box => new { star = box.Stars }),
            })
            .Where(chapter => chapter.stage_list.Count > 0),
    ];
}
