namespace BackEnd;

/// <summary>What newcomers are given, once each: for steps of the tutorial, and for reading the tips.</summary>
public static class GuideRequests
{
    private const string Tutorial = "tutorial";
    private const string Tips = "tips";
    private const int MatchesOfNewcomers = 3;

    private static readonly Table s_gifts = Table.Of("guide_rewards");

    /// <summary>
    /// The gifts of the tutorial, which of those for the tips have been taken, whether the player is still new, and whether
    /// he is invited to the tutorial: until he has been given all that it gives.
    /// </summary>
    [Request(TellsHoldings = true)]
    public static object GetInGameGuideInfo(Call call) => new
    {
        guide_rewards = GiftsOf(Tutorial).Select(row => new
        {
            step = row.Number("id"),
            rewards = call.World.Bank.Describe(call.Account.Uid, RewardsFor(call, row)),
            status = IsTaken(call, row) ? 1 : 0,
        }).ToList(),
        guide_reward_list = TakenTips(call),
        newcomer = IsTaken(call, GiftsOf(Tutorial).First()) || MatchesOf(call) >= MatchesOfNewcomers ? 0 : 1,
        invited = GiftsOf(Tutorial).All(row => IsTaken(call, row)) ? 0 : 1,
    };

    [Request]
    public static object ReceiveInGameGuideReward(Call call)
    {
        int step = call.Number("step");
        return Give(call, Tutorial, step).With(new { step });
    }

    [Request]
    public static object ReceiveGuideReward(Call call)
    {
        Receipt receipt = Give(call, Tips, call.Number("id"));
        return receipt.With(new { guide_reward_list = TakenTips(call) });
    }

    /// <summary>How far somebody has come in the tutorial. Nobody counts that here.</summary>
    [Request]
    public static object Tutorial_ForSyslog(Call call) => new { };

    private static IEnumerable<Table.Row> GiftsOf(string guide) => s_gifts.Rows.Where(row => row.Text("guide") == guide);

    private static string ClaimOf(Table.Row row) => $"guide/{row.Text("guide")}/{row.Text("id")}";

    private static bool IsTaken(Call call, Table.Row row) => call.World.Bank.HasClaimed(call.Account.Uid, ClaimOf(row));

    private static long MatchesOf(Call call) => call.Database.Number(
        $"SELECT count(*) FROM matches WHERE uid = {call.Account.Uid} AND ended IS NOT NULL");

    private static object TakenTips(Call call)
        => GiftsOf(Tips).Where(row => IsTaken(call, row)).Select(row => new { id = row.Number("id") }).ToList();

    private static Receipt Give(Call call, string guide, int id)
    {
        Table.Row? row = GiftsOf(guide).FirstOrDefault(row => row.Number("id") == id);
        if (row is null || IsTaken(call, row))
        {
            throw Refusal.Toast("You have taken it already.", "已经领取过了。");
        }

        List<Reward> rewards = RewardsFor(call, row);
        call.World.Bank.Claim(call.Account.Uid, ClaimOf(row));
        return call.World.Bank.Grant(call.Account.Uid, rewards);
    }

    /// <summary>Who has the character for good already gets something else.</summary>
    private static List<Reward> RewardsFor(Call call, Table.Row row)
    {
        List<Reward> rewards = row.Rewards("rewards");
        bool hasAll = rewards.TrueForAll(reward => reward.Kind == RewardKind.Character && call.Database.Number(
            $"SELECT count(*) FROM characters WHERE uid = {call.Account.Uid} AND id = {reward.Key} AND until = 0") > 0);
        return hasAll ? row.Rewards("instead") : rewards;
    }
}
