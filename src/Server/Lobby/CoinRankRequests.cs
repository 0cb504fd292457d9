namespace BackEnd;

/// <summary>Who has most of all time, and the caller's place among all.</summary>
public static class CoinRankRequests
{
    private const int Longest = 100;

    [Request]
    public static object CoinRankInfo(Call call) => List(
        call,
        $"SELECT count(*) FROM accounts WHERE name IS NOT NULL AND (coin, -uid) >= ({call.Account.Coin}, {-call.Account.Uid})",
        $"SELECT uid FROM accounts WHERE name IS NOT NULL ORDER BY coin DESC, uid LIMIT {Longest}");

    /// <summary>By level, and within one by the way to the next.</summary>
    [Request]
    public static object LevelRankInfo(Call call) => List(
        call,
        $"SELECT count(*) FROM accounts WHERE name IS NOT NULL AND (exp, -uid) >= ({call.Account.Exp}, {-call.Account.Uid})",
        $"SELECT uid FROM accounts WHERE name IS NOT NULL ORDER BY exp DESC, uid LIMIT {Longest}");

    private static object List(Call call, FormattableString place, FormattableString best) => new
    {
        my_rank = call.Database.Number(place),
        ranklist = call.World.Rankings.Recent(call.Path, () => call.Database
            .All(best, row => call.World.Accounts.Get(row.GetInt32(0))).ConvertAll(account => new
            {
                uid = account.Uid,
                name = account.Name,
                level = account.Level,
                coin = account.Coin,
                iconid = account.Icon,
                stage = account.RankStage,
            })),
    };
}
