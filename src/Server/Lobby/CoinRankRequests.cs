namespace BackEnd;

public static class CoinRankRequests
{
    private const int Longest = 100;

    /// <summary>Who has the most coins, and the caller's place among all.</summary>
    [Request]
    public static object CoinRankInfo(Call call) => new
    {
        my_rank = call.Database.Number($"SELECT count(*) FROM accounts WHERE coin > {call.Account.Coin}") + 1,
        ranklist = call.Database
            .All(
                $"SELECT uid FROM accounts WHERE name IS NOT NULL ORDER BY coin DESC, uid LIMIT {Longest}",
                row => call.World.Accounts.Get(row.GetInt32(0)))
            .ConvertAll(account => new
            {
                uid = account.Uid,
                name = account.Name,
                level = account.Level,
                coin = account.Coin,
                iconid = account.Icon,
                stage = account.RankStage,
            }),
    };
}
