namespace Config;

/// <summary>A coach, and when he helps.</summary>
public sealed record Coach(
    int id,
    string name,
    string designName,
    string description,
    int type,
    int level,
    int open_slot,
    CoachCategory category,
    IReadOnlyList<CoachConditionState> conditionStates,
    int effect_group_id,
    int feed_exp,
    string icon_path,
    string slot_type) : Table<Coach>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int coach1 = 1, coach2 = 2, coach3 = 3, coach4 = 4, coach5 = 5, coach6 = 6, coach7 = 7;
    }
}
