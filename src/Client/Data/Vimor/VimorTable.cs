using Tables;
using Zanra;

/// <summary>The special moves of each character and what they cost.</summary>
[Table("assets/zanragame/res/tables/vimor.csv")]
public static partial class VimorTable
{
    public sealed class Row
    {
        [Key] public int index;

        // The first row of a character is the move that he begins with.
        [RowOf(typeof(CharSetTable))] public int characterID;

        // He can train it, too, and its button has its picture.
        [RowOf(typeof(SkillTrainingTable)), Asset(ABNameConst.SkillIconPath), TextKey("SKILLNAME{0}")]
        [MemberOf<CharacterBehaviour.ID>] public int charBehavID;
        public float maximumValue; // read by nothing
        public float consumption; // what one use takes from the gauge

        // Read by nothing.
        public float healing;
        public float consumingTime;
        public float requirement;
        public int type;

        public int zone; // a number of its own to have the action's area shown on the floor; 0 for none
        public bool requireBall; // those marks show only to who holds the ball
        public bool canUseInBallClear;
        public float restoreValue; // the fraction that comes back when it is broken off
        public float etcValue; // read by nothing
    }
}
