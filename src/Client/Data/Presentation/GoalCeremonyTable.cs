using Tables;
using Zanra;

/// <summary>Which celebration follows a goal.</summary>
[Table("assets/zanragame/res/tables/goalceremony.csv")]
public static partial class GoalCeremonyTable
{
    public sealed class Row
    {
        [Key] public int idx;
        [MemberOf<CharacterBehaviour.ID>] public int skillID; // the scorer's action
        [Clip] public string AnimationClip = ""; // his clip; empty for any
        [RowOf(typeof(CharacterTable))] public int characterID; // 0 for everybody

        // A rage shot that takes this row whatever the action; only the first in the file counts.
        [MemberOf<CharacterBehaviour.ID>]
        public string ballCondition = "";

        // One of these is played.
        [List, Clip] public string outAnimation_2pt = "";
        [List, Clip] public string outAnimation_3pt = "";

        [MemberOf<AutoCam.Shot>] public string camera = ""; // what the camera does meanwhile
    }
}
