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
}
