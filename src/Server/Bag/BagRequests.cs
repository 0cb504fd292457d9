namespace BackEnd;

/// <summary>The things that an account holds and has yet to use.</summary>
public static class BagRequests
{
    /// <summary>The client shows stacks of so many, and uses or sells from one at a time.</summary>
    private const int LargestStack = 999;

    private static readonly Table s_items = Table.Of("items");

    [Request(TellsHoldings = true)]
    public static object GetBagInfo(Call call) => Tell(call, call.World.Bank.Grant(call.Account.Uid, []));

    /// <summary>Gives what some of an item hold. A name card is used by choosing a name, a piece by exchanging it.</summary>
    [Request]
    public static object UseBagItem(Call call)
    {
        (Table.Row item, int count) = Take(call, item => item.Rewards("rewards").Count > 0);
        return Tell(call, call.World.Bank.Grant(
            call.Account.Uid, item.Rewards("rewards").Select(reward => Times(reward, count))));
    }

    [Request]
    public static object SellBagItem(Call call)
    {
        (Table.Row item, int count) = Take(call, item => item.Number("sell") > 0);
        return Tell(call, call.World.Bank.Grant(
            call.Account.Uid, [new Reward(RewardKind.Coin, 0, item.Number("sell") * count)]));
    }

    private static (Table.Row Item, int Count) Take(Call call, Predicate<Table.Row> isFit)
    {
        (int id, int count) = (call.Number("id"), call.Number("num"));
        if (s_items.Find("id", id) is not { } item || !isFit(item) || count is < 1 or > LargestStack)
        {
            throw Refusal.Toast("That cannot be done with it.", "该物品无法这样使用。");
        }

        call.World.Bank.Charge(call.Account.Uid, $"item:{id}:1", count: count);
        return (item, count);
    }

    /// <summary>Several trials of one character last longer; of anything else there is more.</summary>
    private static Reward Times(Reward reward, int count) => reward.Kind is RewardKind.Character or RewardKind.Skin
        ? reward with { Param = reward.Param * count }
        : reward with { Value = reward.Value * count };

    private static Receipt Tell(Call call, Receipt receipt) => receipt.With(new
    {
        token_money = 0,
        item_list = call.Database.All(
            $"SELECT id, count FROM items WHERE uid = {call.Account.Uid} AND count > 0 ORDER BY id",
            row => new { id = row.GetInt32(0), num = row.GetInt32(1) }),
    });
}
