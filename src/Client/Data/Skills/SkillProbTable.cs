using Tables;
using Zanra;

/// <summary>What each action adds to or takes from the chance of a shot, and how far marking touches it.</summary>
[Table("assets/zanragame/res/tables/skillprob.csv")]
public static partial class SkillProbTable
{
    public sealed class Row
    {
        [Key, MemberOf<CharacterBehaviour.ID>] public int ZanraMessage;
        public string SkilName = ""; // for the eye only

        // The chance of a shot is multiplied by one plus the first, then the second is added.
        public float penalty_per;
        public float penalty_abs;

        public float markApplyRate; // how much of a marker's pressure counts: 1 all, 0 none
        public bool affectMark; // whether marking counts at all
        public string AnimClip = ""; // read by nothing
        public float fixedBlockProb; // read by nothing
        public float activityProb; // the chance that the action's own trick works, as a fraction
        public float stealProb; // added to the chance of stealing the ball from this action
    }
}
