using Tables;

/// <summary>Which celebration follows a goal.</summary>
[Table("assets/zanragame/res/tables/goalceremony.csv")]
public static partial class GoalCeremonyTable
{
    public sealed class Row
    {
        public int idx;
        public int skillID;
        public string AnimationClip = "";
        public int characterID;
        public string ballCondition = "";
        public string outAnimation_2pt = "";
        public string outAnimation_3pt = "";
        public string camera = "";
    }
}
