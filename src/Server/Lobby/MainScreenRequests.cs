namespace BackEnd;

/// <summary>What the lobby asks for whenever its main screen opens.</summary>
public static class MainScreenRequests
{
    [Request(TellsHoldings = true)]
    public static object GameMainInfo(Call call)
    {
        Leftovers.Send(call.World, call.Account.Uid);
        Account account = call.Account;
        return Replies.Join(
            new
            {
                maxStage = account.RankStage,
                rank_stage = account.RankStage,
                coin = account.Coin,
                cash = account.Cash,
                level = account.Level,
                exp = account.Exp,
                name = account.Name,
                iconid = account.Icon,
                frame = account.Frame,
                nowdt = call.World.Now,

                // Who was in a match has not heard what the host has closed or opened.
                funcList = call.World.Doors.FuncList,
            },
            FairPlay.Describe(account),
            call.World.Bank.DescribeDoublings(account.Uid),
            call.World.News.Of(account.Uid));
    }

    /// <summary>Asks for nothing but what follows the reply to every change.</summary>
    [Request]
    public static void GetHoldings(Call call) => call.AsksForHoldings = true;

    /// <summary>Where the user was last is of no interest here.</summary>
    [Request]
    public static void LastOperation(Call call)
    {
    }
}
