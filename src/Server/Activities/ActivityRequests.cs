namespace BackEnd;

/// <summary>What the lobby gives to those who come, stay and have a code.</summary>
public static class ActivityRequests
{
    private static readonly Table s_codes = Table.Of("gift_codes");

    [Request]
    public static object GetLoginRewardInfo(Call call)
    {
        call.Player.NewcomerDaysShown = call.World.Today;
        return new NewcomerDays(call.World, call.Account.Uid).Describe(call.Connection.ReadsChinese);
    }

    /// <summary>Takes the reward of one of the first days.</summary>
    [Request]
    public static object ReceiveLoginReward(Call call)
        => new NewcomerDays(call.World, call.Account.Uid).Take(call.Number("id"), call.Player.NewcomerDaysShown);

    [Request("getLimitLoginRewardsInfo")]
    public static object GetLimitLoginRewardsInfo(Call call) => new PlayTime(call.World, call.Account.Uid).Describe();

    [Request("getLimitLoginRewards")]
    public static object GetLimitLoginRewards(Call call) => new PlayTime(call.World, call.Account.Uid).Take();

    /// <summary>Nobody is offered anything for money.</summary>
    [Request]
    public static object GetAdertising(Call call) => new { results = Replies.None };

    [Request]
    public static object UseGift(Call call)
    {
        string code = call.Text("code").Trim().ToUpperInvariant();
        Table.Row gift = s_codes.Rows.FirstOrDefault(row => row.Text("code") == code)
            ?? throw Refusal.Toast("There is no such code.", "没有这个礼包码。");
        return call.World.Bank.Claim(call.Account.Uid, $"code/{code}")
            ? call.World.Bank.Grant(call.Account.Uid, gift.Rewards("rewards"))
            : throw Refusal.Toast("You have used this code already.", "这个礼包码已经使用过了。");
    }
}
