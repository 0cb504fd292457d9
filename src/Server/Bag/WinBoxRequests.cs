namespace BackEnd;

/// <summary>The boxes for the wins of a day: each once, as soon as there are enough.</summary>
public static class WinBoxRequests
{
    private static readonly Table s_boxes = Table.Of("reward_boxes");

    [Request(TellsHoldings = true)]
    public static object WinReward(Call call)
    {
        int wins = WinsOf(call.World, call.Account.Uid, call.World.Today);
        return new
        {
            winNum = wins,
            rewardList = s_boxes.Rows.Select(box => new
            {
                id = box.Number("id"),
                winTime = Math.Min(wins, box.Number("wins")),
                battle = box.Number("wins"),
                status = call.World.Bank.HasClaimed(call.Account.Uid, ClaimOf(call.World.Today, box)) ? 1 : 0,
                rewards = call.World.Bank.Describe(call.Account.Uid, box.Rewards("rewards")),
            }),
        };
    }

    [Request("getWinReward")]
    public static object GetWinReward(Call call)
    {
        Day today = call.World.Today;
        Table.Row? box = s_boxes.Find("id", call.Number("id"));
        if (box is null || WinsOf(call.World, call.Account.Uid, today) < box.Number("wins"))
        {
            throw Refusal.Toast("You have not won enough today.", "今日胜场不足。");
        }

        if (!call.World.Bank.Claim(call.Account.Uid, ClaimOf(today, box)))
        {
            throw Refusal.Toast("You have taken it already.", "已经领取过了。");
        }

        return call.World.Bank.Grant(call.Account.Uid, box.Rewards("rewards"))
            .With(new { id = box.Number("id"), status = 1 });
    }

    /// <summary>Claims all boxes of a day that are due, and says what they give.</summary>
    internal static IEnumerable<Reward> ClaimAll(World world, int uid, Day day)
    {
        int wins = WinsOf(world, uid, day);
        return s_boxes.Rows
            .Where(box => wins >= box.Number("wins") && world.Bank.Claim(uid, ClaimOf(day, box)))
            .SelectMany(box => box.Rewards("rewards"));
    }

    private static int WinsOf(World world, int uid, Day day) => (int)world.Database.Number($"""
        SELECT count(*) FROM matches
        WHERE uid = {uid} AND won AND ended BETWEEN {day.Start} AND {Math.Min(day.End, world.Now)}
        """);

    private static string ClaimOf(Day day, Table.Row box) => $"wins/{day.Number}/{box.Number("id")}";
}
