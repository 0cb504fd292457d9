namespace BackEnd;

/// <summary>The horns with which players reach everybody's banner.</summary>
public static class HornRequests
{
    /// <summary>Spends a horn for the caller's next line. One that he has spent and not blown is still good.</summary>
    [Request(NeedsName = true)]
    public static void SendWorldMsg(Call call)
    {
        if (call.Player.Horns > 0)
        {
            return;
        }

        if (call.World.Bank.Count(call.Account.Uid, Reward.Horn) == 0)
        {
            throw Refusal.Toast("You have no horn. The shop has some.", "你没有喇叭，可以在商店购买。");
        }

        call.World.Bank.Charge(call.Account.Uid, $"item:{Reward.Horn}:1");
        call.Player.Horns++;
    }
}
