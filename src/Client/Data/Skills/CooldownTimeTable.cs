using Tables;

/// <summary>The cooldowns: how long, which actions they hold back, and what ends them early.</summary>
[Table("assets/zanragame/res/tables/cooldowntime.csv")]
public static partial class CooldownTimeTable
{
    public sealed class Row
    {
        public int index;
        public float cooldownTime;
        public string mentorBehaviourID = "";
        public string characterBehaviourID = "";
        public string resetCharacterBehaviourID = "";
        public string resetBallBehaviourID = "";
        public string resetGameBehaviourID = "";
        public bool disableButton;
        public string buttonType = "";
        public string buttonCondition = "";
        public string iconCharacterBehaviourID = "";
        public int ignoreMentorBehaviourID;
        public float consumeStackCount;
        public int ignoreCooldownStart;
    }
}
