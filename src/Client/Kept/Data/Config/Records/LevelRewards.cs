namespace Config;

/// <summary>A bundle of rewards for a level.</summary>
public sealed record LevelRewards(
    int id,
    string name,
    string designName,
    int level,
    int total_num,
    IReadOnlyList<RewardItem> rewards) : Table<LevelRewards>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int l1 = 5, l2 = 10, l3 = 15, l4 = 20, l5 = 23, l6 = 26, l7 = 28, l8 = 30;
    }
}
