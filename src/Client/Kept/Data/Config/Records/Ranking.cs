namespace Config;

/// <summary>A stage of the ladder.</summary>
public sealed record Ranking(
    int id,
    string name,
    string designName,
    int stage,
    int rank_list,
    int phase,
    string title,
    string desc,
    int icon,
    int star,
    int init_star,
    int stay_win,
    IReadOnlyList<RewardItem> season_rewards) : Table<Ranking>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int name_1 = 1, name_2 = 2, name_3 = 3, name_4 = 4, name_5 = 5, name_6 = 6;
    }
}
