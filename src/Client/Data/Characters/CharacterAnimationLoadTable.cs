using Tables;

/// <summary>Which clips belong to which skill, and what the rim does after a goal with them.</summary>
[Table("assets/zanragame/res/tables/characteranimationload.csv")]
public static partial class CharacterAnimationLoadTable
{
    public sealed class Row
    {
        public string animation_name = "";
        public int skill_id;
        public string level = "";
        public string rimClipName = "";
        public float rimDelay;
        public int isDefault;
        public int behaviour_id;
        public int isTurnInstant;
    }

    private static Dictionary<int, List<Row>>? _animRows;

    /// <summary>The rows of each skill. They stay as they were first grouped.</summary>
    public static Dictionary<int, List<Row>> animRows
    {
        get
        {
            SetAnimRows();
            return _animRows!;
        }
    }

    /// <summary>Groups the rows now rather than in the middle of a match.</summary>
    public static void SetAnimRows()
    {
        StaticLoad();
        _animRows ??= rowList.GroupBy(row => row.skill_id).ToDictionary(group => group.Key, group => group.ToList());
    }

    /// <summary>Whether a clip belongs to what every character of a body shape can do.</summary>
    public static bool isDefaultAnim(string animName) => Find_animation_name(animName) is { isDefault: 1 };
}
