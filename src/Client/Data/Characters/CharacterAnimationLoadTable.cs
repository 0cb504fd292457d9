using Tables;

/// <summary>Which clips belong to which skill, and what the rim does after a goal with them.</summary>
[Table("assets/zanragame/res/tables/characteranimationload.csv")]
public static partial class CharacterAnimationLoadTable
{
    public sealed class Row
    {
        [Clip] public string animation_name = "";
        public int skill_id; // an action or a style
        public string level = ""; // at which levels of the skill, such as {1,2}; empty for all

        // What the rim does after a goal, and how many seconds later.
        public string rimClipName = "";
        public float rimDelay;

        public int isDefault; // 1: everybody of the body shape has the clip
        public int behaviour_id; // read by nothing
        public int isTurnInstant; // 1: the body turns at once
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
