namespace BackEnd;

/// <summary>The horns with which players reach everybody's banner.</summary>
public static class HornRequests
{
    /// <summary>Spends a horn for the caller's next line. One that he has spent and not blown is still good.</summary>
    [Request(NeedsName = true)]
    public static object SendWorldMsg(Call call)
    {
        if (call.Player.Horns > 0)
        {
            return call.World.Bank.Grant(call.Account.Uid, []);
        }

        if (call.World.Bank.Count(call.Account.Uid, Reward.Horn) == 0)
        {
            throw Refusal.Toast("You have no horn. The shop has some.", "你没有喇叭，可以在商店购买。");
        }

        Receipt paid = call.World.Bank.Charge(call.Account.Uid, $"item:{Reward.Horn}:1");
        call.Player.Horns++;
        return paid;
    }
}
