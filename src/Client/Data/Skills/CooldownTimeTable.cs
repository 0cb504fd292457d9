using Tables;
using Zanra;

/// <summary>The cooldowns: how long, which actions they hold back, and what ends them early.</summary>
[Table("assets/zanragame/res/tables/cooldowntime.csv")]
public static partial class CooldownTimeTable
{
    public sealed class Row
    {
        [Key] public int index;
        public float cooldownTime; // seconds of real time
        [List, MemberOf<MentorBehaviour.ID>] public string mentorBehaviourID = ""; // modifiers that add to them

        // The actions that it holds back.
        [List, MemberOf<CharacterBehaviour.ID>] public string characterBehaviourID = "";

        // What ends it early: the character's actions, the ball's states, the match's states.
        [List, MemberOf<CharacterBehaviour.ID>] public string resetCharacterBehaviourID = "";
        [List, MemberOf<BallBehaviour.ID>] public string resetBallBehaviourID = "";
        [List, MemberOf<GameBehaviour.ID>] public string resetGameBehaviourID = "";

        public bool disableButton; // the buttons are shaded and dead meanwhile

        // Without a button and a state of it there is no cooldown.
        [List, MemberOf<UIControlButton.ID>] public string buttonType = "";

        [List, MemberOf<UIControlButton.State>] public string buttonCondition = "";
        [List, MemberOf<CharacterBehaviour.ID>, Asset(UICooldownTimeElement.SKILL_PATH)]
        public string iconCharacterBehaviourID = ""; // whose icons show it

        // Stacks: with enough of them the action starts all the same, which takes them and starts another cooldown.
        [MemberOf<MentorBehaviour.ID>] public int ignoreMentorBehaviourID;
        public float consumeStackCount;
        [RowOf(typeof(CooldownTimeTable))] public int ignoreCooldownStart;
    }
}
