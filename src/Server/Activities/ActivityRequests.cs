namespace BackEnd;

/// <summary>What the lobby gives to those who come, stay and have a code.</summary>
public static class ActivityRequests
{
    private const int LastDaysOfSeason = 7;

    // The tags of the features that have something special.
    private const int Shop = 3001;
    private const int RankedPlay = 4300;
    private const int Club = 1800;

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

    [Request]
    public static object GetLuckDrawInfo(Call call) => new Puzzle(call.World, call.Account.Uid).Describe();

    [Request]
    public static object PumpLuckDraw(Call call) => new Puzzle(call.World, call.Account.Uid).Draw();

    /// <summary>What is special today, and by its tag the feature that it leads to. Nothing of it costs money.</summary>
    [Request]
    public static object GetAdertising(Call call)
    {
        World world = call.World;
        bool isChinese = call.Connection.ReadsChinese;
        List<object> specials = [];
        if (ShopRequests.OnSale(world.Today).Any(offer => offer.Label == OfferLabel.Weekend))
        {
            Add(Shop, "shop", "The shop has its weekend goods out.", "商店的周末特惠开始了。");
        }

        long days = ((world.Ladder.Season.End / 1000) - world.Now) / Day.Length;
        if (days < LastDaysOfSeason && call.Account.Level >= Economy.Rule("rank_open_level"))
        {
            Add(RankedPlay, "trophy", "The season ends this week: climb while you can.", "赛季本周结束，抓紧时间冲段位。");
        }

        if (world.ClubWeeks.HasChest(call.Account.Uid))
        {
            Add(Club, "gift", "Your club has filled a chest: take your share.", "俱乐部的宝箱已解锁，快去领取。");
        }

        return new { results = specials };

        void Add(int leadsTo, string icon, string english, string chinese) => specials.Add(new
        {
            id = specials.Count + 1,
            isShow = 1,
            showid = leadsTo,
            activityname = isChinese ? chinese : english,
            name = icon,
        });
    }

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
