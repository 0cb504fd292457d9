namespace BackEnd;

/// <summary>What a match brings one account.</summary>
internal sealed record Earnings(int Exp, int Coin)
{
    private static readonly Table s_accountLevels = Table.Of("account_levels");

    /// <summary>What an ended match outside the story is worth, by its row of "matches".</summary>
    public static Earnings Of(Database database, long match) => database.Find(
        $"SELECT has_left, won FROM matches WHERE id = {match}",
        row => row.GetBoolean(0) ? new Earnings(0, 0) : For(isWon: row.GetBoolean(1)))
        ?? throw ReportedMatch.Unknown();

    public static Earnings For(bool isWon)
        => new(Economy.Rule(isWon ? "win_exp" : "lose_exp"), Economy.Rule(isWon ? "win_coin" : "lose_coin"));

    /// <summary>The coins that were paid for the levels which an account reached by a match.</summary>
    public static int LevelCoinOf(Database database, long match)
        => (int)database.Number($"SELECT level_coin FROM matches WHERE id = {match}");

    /// <summary>Pays an account for a match, and those of a team's characters that it owns.</summary>
    public void Pay(Database database, Account account, long match, IEnumerable<int> team)
    {
        int level = Economy.AccountLevel(account.Exp + Exp);
        int levelCoin = s_accountLevels.Rows
            .Where(row => row.Number("level") > account.Level && row.Number("level") <= level)
            .Sum(row => row.Number("coin"));
        database.Execute($"UPDATE matches SET level_coin = {levelCoin} WHERE id = {match}");
        database.Execute(
            $"UPDATE accounts SET exp = exp + {Exp}, coin = coin + {Coin + levelCoin} WHERE uid = {account.Uid}");
        foreach (int character in team.Distinct())
        {
            database.Execute($"UPDATE characters SET exp = exp + {Exp} WHERE uid = {account.Uid} AND id = {character}");
        }
    }
}
