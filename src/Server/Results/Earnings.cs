namespace BackEnd;

/// <summary>What a match brings one account: the experience counts for its characters too.</summary>
internal sealed record Earnings(int Exp, IReadOnlyList<Reward> Rewards)
{
    public int Coin => Rewards.Where(reward => reward.Kind == RewardKind.Coin).Sum(reward => reward.Value);

    /// <summary>What an ended match outside the story is worth, by its row of "matches".</summary>
    public static Earnings Of(Database database, long match) => database.Find(
        $"SELECT has_left, won FROM matches WHERE id = {match}",
        row => row.GetBoolean(0) ? new Earnings(0, []) : For(isWon: row.GetBoolean(1)))
        ?? throw ReportedMatch.Unknown();

    public static Earnings For(bool isWon) => new(
        Economy.Rule(isWon ? "win_exp" : "lose_exp"),
        [new(RewardKind.Coin, 0, Economy.Rule(isWon ? "win_coin" : "lose_coin"))]);

    /// <summary>What was paid for the levels that an account reached by a match.</summary>
    public static List<Reward> LevelRewardsOf(Database database, long match) => Reward.List(
        database.Find($"SELECT level_rewards FROM matches WHERE id = {match}", row => row.GetString(0)) ?? "");

    /// <summary>Pays an account for a match, and those of a team's characters that it owns.</summary>
    public void Pay(World world, int uid, long match, IEnumerable<int> team)
    {
        string levels = Reward.Write(world.Bank.Grant(uid, [new(RewardKind.UserExp, 0, Exp)]).Rewards.Skip(1));
        world.Database.Execute($"UPDATE matches SET level_rewards = {levels} WHERE id = {match}");
        world.Bank.Grant(
            uid, [.. Rewards, .. team.Distinct().Select(id => new Reward(RewardKind.CharacterExp, id, Exp))]);
    }
}
