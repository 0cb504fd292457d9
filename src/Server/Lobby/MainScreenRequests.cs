namespace BackEnd;

/// <summary>What the lobby asks for whenever its main screen opens.</summary>
public static class MainScreenRequests
{
    [Request]
    public static object GameMainInfo(Call call)
    {
        Account account = call.Account;
        return new
        {
            maxStage = account.RankStage,
            coin = account.Coin,
            cash = account.Cash,
            level = account.Level,
            exp = account.Exp,
        };
    }

    [Request]
    [StandIn("There is no mail, and no quest or friend to bring news of.")]
    public static object GetNotice(Call call) => new { };

    /// <summary>Where the user was last is of no interest here.</summary>
    [Request]
    public static void LastOperation(Call call)
    {
    }
}
