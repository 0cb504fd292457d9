namespace BackEnd;

/// <summary>The boxes for the wins of a day: each once, as soon as there are enough.</summary>
public static class WinBoxRequests
{
    private static readonly Table s_boxes = Table.Of("reward_boxes");

    [Request(TellsHoldings = true)]
    public static object WinReward(Call call)
    {
        int wins = WinsToday(call);
        return new
        {
            winNum = wins,
            rewardList = s_boxes.Rows.Select(box => new
            {
                id = box.Number("id"),
                winTime = Math.Min(wins, box.Number("wins")),
                battle = box.Number("wins"),
                status = call.World.Bank.HasClaimed(call.Account.Uid, ClaimOf(call, box)) ? 1 : 0,
                rewards = Receipt.Describe(box.Rewards("rewards")),
            }),
        };
    }

    [Request("getWinReward")]
    public static object GetWinReward(Call call)
    {
        Table.Row? box = s_boxes.Find("id", call.Number("id"));
        if (box is null || WinsToday(call) < box.Number("wins"))
        {
            throw Refusal.Toast("You have not won enough today.", "今日胜场不足。");
        }

        if (!call.World.Bank.Claim(call.Account.Uid, ClaimOf(call, box)))
        {
            throw Refusal.Toast("You have taken it already.", "已经领取过了。");
        }

        return call.World.Bank.Grant(call.Account.Uid, box.Rewards("rewards"))
            .With(new { id = box.Number("id"), status = 1 });
    }

    private static int WinsToday(Call call) => (int)call.Database.Number($"""
        SELECT count(*) FROM matches WHERE uid = {call.Account.Uid} AND won AND ended >= {call.World.Today.Start}
        """);

    private static string ClaimOf(Call call, Table.Row box) => $"wins/{call.World.Today.Number}/{box.Number("id")}";
}
