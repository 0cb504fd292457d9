namespace BackEnd;

/// <summary>What a match brings one account: the experience counts for its characters too.</summary>
internal sealed record Earnings(int Exp, IReadOnlyList<Reward> Rewards)
{
    public int Coin => Rewards.Where(reward => reward.Kind == RewardKind.Coin).Sum(reward => reward.Value);

    /// <summary>The account had twice the experience coming; it is counted in <see cref="Exp"/>.</summary>
    public bool HasDoubleExp { get; private init; }

    /// <summary>The same for the coins.</summary>
    public bool HasDoubleCoin { get; private init; }

    /// <summary>Both were doubled because it ended within <see cref="DoubleHours"/>.</summary>
    public bool IsOfDoubleHours { get; private init; }

    /// <summary>What an ended match has paid.</summary>
    public static Earnings Of(Database database, long match) => database.Find(
        $"""
        SELECT exp, rewards, has_double_exp, has_double_coin, is_of_double_hours FROM matches
        WHERE id = {match} AND report IS NOT NULL
        """,
        row => new Earnings(row.GetInt32(0), Reward.List(row.GetString(1)))
        {
            HasDoubleExp = row.GetBoolean(2),
            HasDoubleCoin = row.GetBoolean(3),
            IsOfDoubleHours = row.GetBoolean(4),
        }) ?? throw ReportedMatch.Unknown();

    public static Earnings For(bool isWon)
    {
        string how = isWon ? "win" : "lose";
        return new(
            Economy.Rule($"{how}_exp"),
            [
                .. new Reward[]
                {
                    new(RewardKind.Coin, 0, Economy.Rule($"{how}_coin")),
                    new(RewardKind.Item, Reward.CharacterFragment, Economy.Rule($"{how}_player_pieces")),
                    new(RewardKind.Item, Reward.SkinFragment, Economy.Rule($"{how}_look_pieces")),
                }.Where(reward => reward.Value > 0),
            ]);
    }

    /// <summary>How many of an item it brings.</summary>
    public int Count(int item)
        => Rewards.Where(reward => (reward.Kind, reward.Key) == (RewardKind.Item, item)).Sum(reward => reward.Value);

    /// <summary>What was paid for the levels that an account reached by a match.</summary>
    public static List<Reward> LevelRewardsOf(Database database, long match) => Reward.List(
        database.Find($"SELECT level_rewards FROM matches WHERE id = {match}", row => row.GetString(0)) ?? "");

    /// <summary>Pays an account for a match, and those of a team's characters that it owns.</summary>
    public void Pay(World world, int uid, long match, IEnumerable<int> team)
    {
        Earnings paid = Doubled(world, uid);
        List<Reward> levels = [.. world.Bank.Grant(uid, [new(RewardKind.UserExp, 0, paid.Exp)]).Rewards.Skip(1)];
        world.Database.Execute($"""
            UPDATE matches SET level_rewards = {Reward.Write(levels)}, exp = {paid.Exp},
                rewards = {Reward.Write(paid.Rewards)}, has_double_exp = {paid.HasDoubleExp},
                has_double_coin = {paid.HasDoubleCoin}, is_of_double_hours = {paid.IsOfDoubleHours}
            WHERE id = {match}
            """);
        world.Bank.Grant(
            uid, [.. paid.Rewards, .. team.Distinct().Select(id => new Reward(RewardKind.CharacterExp, id, paid.Exp))]);
        world.News.Tell(uid);
    }

    /// <summary>A match that brings nothing uses up no doubling.</summary>
    private Earnings Doubled(World world, int uid)
    {
        bool isOfHours = DoubleHours.Include(world.Now);
        bool exp = Exp > 0 && (isOfHours || world.Bank.TakeDoubling(uid, RewardKind.DoubleExp));
        bool coin = Coin > 0 && (isOfHours || world.Bank.TakeDoubling(uid, RewardKind.DoubleCoin));
        return new(
            exp ? Exp * 2 : Exp,
            [.. Rewards.Select(
                reward => coin && reward.Kind == RewardKind.Coin ? reward with { Value = reward.Value * 2 } : reward)])
        {
            HasDoubleExp = exp,
            HasDoubleCoin = coin,
            IsOfDoubleHours = isOfHours && (exp || coin),
        };
    }
}
