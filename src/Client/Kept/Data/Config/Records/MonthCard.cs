namespace Config;

/// <summary>A card that gives something on each day of a month.</summary>
public sealed record MonthCard(
    string name,
    string designName,
    int id,
    int price,
    int day,
    string daily_task_id,
    string android_app_id,
    string ios_app_id,
    string bg,
    string icon,
    string descriptionFirst,
    string descriptionPerDay,
    int left_day,
    IReadOnlyList<RewardItem> game_first_reward,
    IReadOnlyList<RewardItem> first_day_reward,
    IReadOnlyList<RewardItem> per_day_reward) : Table<MonthCard>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int small = 1, big = 2;
    }
}
