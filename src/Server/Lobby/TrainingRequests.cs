namespace BackEnd;

/// <summary>The advanced training: sections of three stages, each of which opens the next and pays once.</summary>
public static class TrainingRequests
{
    private const int Stages = 3;
    private const int AllPassed = (1 << Stages) - 1;

    private static readonly Table s_sections = Table.Of("training_sections");

    [Request]
    public static object GetAdvanceRewardInfo(Call call) => new
    {
        list = s_sections.Rows.Select(row => Describe(call, row.Number("section"), row.Number("coin"))).ToList(),
    };

    /// <summary>Takes a report of stages. One that was passed stays so.</summary>
    [Request]
    public static object GetAdvanceInfo(Call call)
    {
        int section = call.Number("section");
        if (s_sections.Find("section", section) is null || (section > 1 && Passed(call, section - 1) != AllPassed))
        {
            throw Refusal.Toast("This section is not open yet.", "该阶段尚未开放。");
        }

        int passed = Enumerable.Range(0, Stages).Sum(i => call.Number($"stage{i + 1}") == 0 ? 0 : 1 << i);
        call.Database.Execute($"""
            INSERT INTO training_sections (uid, section, passed) VALUES ({call.Account.Uid}, {section}, {passed})
            ON CONFLICT DO UPDATE SET passed = passed | excluded.passed
            """);
        return new { section, stage = StagesOf(call, section) };
    }

    /// <summary>Pays for a section that is finished.</summary>
    [Request]
    public static object GetAdvanceRewardList(Call call)
    {
        (int uid, int section) = (call.Account.Uid, call.Number("section"));
        if (s_sections.Find("section", section) is not { } row || call.Database.Execute($"""
            UPDATE training_sections SET is_paid = 1
            WHERE uid = {uid} AND section = {section} AND passed = {AllPassed} AND NOT is_paid
            """) == 0)
        {
            throw Refusal.Toast("There is no reward to claim.", "没有可领取的奖励。");
        }

        call.Database.Execute($"UPDATE accounts SET coin = coin + {row.Number("coin")} WHERE uid = {uid}");
        return new { section };
    }

    [Request]
    [StandIn("The tutorial pays no rewards.")]
    public static object GetInGameGuideInfo(Call call) => new { guide_rewards = Replies.None };

    private static object Describe(Call call, int section, int coin) => new
    {
        id = section,
        totalNum = Stages,
        curNum = StagesOf(call, section),
        tag = call.Database.Number(
            $"SELECT is_paid FROM training_sections WHERE uid = {call.Account.Uid} AND section = {section}"),
        rewards = Economy.Purse(coin, 0),
    };

    private static long Passed(Call call, int section) => call.Database.Number(
        $"SELECT passed FROM training_sections WHERE uid = {call.Account.Uid} AND section = {section}");

    private static string StagesOf(Call call, int section)
    {
        long passed = Passed(call, section);
        return string.Join(';', Enumerable.Range(0, Stages).Select(i => (passed >> i) & 1));
    }
}
