using Tables;

/// <summary>What each action adds to or takes from the chance of a shot, and how far marking touches it.</summary>
[Table("assets/zanragame/res/tables/skillprob.csv")]
public static partial class SkillProbTable
{
    public sealed class Row
    {
        public int ZanraMessage;
        public string SkilName = "";
        public float penalty_per;
        public float penalty_abs;
        public float markApplyRate;
        public bool affectMark;
        public string AnimClip = "";
        public float fixedBlockProb;
        public float activityProb;
        public float stealProb;
    }
}
