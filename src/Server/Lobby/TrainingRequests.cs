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
        list = s_sections.Rows.Select(row => Describe(call, row)).ToList(),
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
        if (s_sections.Find("section", section) is not { } row
            || Passed(call, section) != AllPassed
            || !call.World.Bank.Claim(uid, ClaimOf(section)))
        {
            throw Refusal.Toast("There is no reward to claim.", "没有可领取的奖励。");
        }

        return call.World.Bank.Grant(uid, row.Rewards("rewards")).With(new { section });
    }

    private static object Describe(Call call, Table.Row row)
    {
        int section = row.Number("section");
        return new
        {
            id = section,
            totalNum = Stages,
            curNum = StagesOf(call, section),
            tag = call.World.Bank.HasClaimed(call.Account.Uid, ClaimOf(section)) ? 1 : 0,
            rewards = call.World.Bank.Describe(call.Account.Uid, row.Rewards("rewards")),
        };
    }

    private static string ClaimOf(int section) => $"training/{section}";

    private static long Passed(Call call, int section) => call.Database.Number(
        $"SELECT passed FROM training_sections WHERE uid = {call.Account.Uid} AND section = {section}");

    private static string StagesOf(Call call, int section)
    {
        long passed = Passed(call, section);
        return string.Join(';', Enumerable.Range(0, Stages).Select(i => (passed >> i) & 1));
    }
}
