namespace Zanra;

/// <content>What the tables say, and what is waiting.</content>
public sealed partial class CooldownTime
{
    /// <summary>A cooldown as the table describes it.</summary>
    public sealed class CooldownTimeStruct(CooldownTimeTable.Row row)
    {
        /// <summary>The cooldown's length in seconds, before any modifier.</summary>
        public readonly float cooldownTime = row.cooldownTime;

        /// <summary>The modifiers that lengthen or shorten it.</summary>
        public readonly MentorBehaviour.ID[] mentorBehaviourList = Read<MentorBehaviour.ID>(row.mentorBehaviourID);

        /// <summary>The actions that the cooldown keeps waiting.</summary>
        public readonly CharacterBehaviour.ID[] characterBehaviourList =
            Read<CharacterBehaviour.ID>(row.characterBehaviourID);

        /// <summary>The actions, states of the ball and states of the match that end it.</summary>
        public readonly CharacterBehaviour.ID[] resetCharacterBehaviourList
            = Read<CharacterBehaviour.ID>(row.resetCharacterBehaviourID);

        public readonly BallBehaviour.ID[] resetBallBehaviourList = Read<BallBehaviour.ID>(row.resetBallBehaviourID);
        public readonly GameBehaviour.ID[] resetGameBehaviourList = Read<GameBehaviour.ID>(row.resetGameBehaviourID);

        /// <summary>The buttons of the waiting actions are shown as disabled.</summary>
        public readonly bool disableButton = row.disableButton;

        public readonly UIControlButton.ID[] buttonTypeList = Read<UIControlButton.ID>(row.buttonType);
        public readonly UIControlButton.State[] buttonConditionList = Read<UIControlButton.State>(row.buttonCondition);

        /// <summary>What a character can spend to do the action all the same; 0 for nothing.</summary>
        public readonly MentorBehaviour.ID ignoreMentorBehaviourID = (MentorBehaviour.ID)row.ignoreMentorBehaviourID;

        /// <summary>How much of <see cref="ignoreMentorBehaviourID"/> one action costs.</summary>
        public readonly float consumeRequireValue = row.consumeStackCount;

        /// <summary>The cooldown that spending starts; 0 for none.</summary>
        public readonly int restartStackBuffCooldownID = row.ignoreCooldownStart;

        private static T[] Read<T>(string cell) => cell.Split<T>(StringUtil.CsvSeparator);
    }

    /// <summary>The cooldown of an action.</summary>
    /// <param name="index">Which cooldown it starts.</param>
    /// <param name="startFromScratch">It starts with the action rather than with its end.</param>
    public readonly struct CooldownTimeBinderStruct(int index, bool startFromScratch)
    {
        public readonly int index = index;
        public readonly bool startFromScratch = startFromScratch;
    }

    /// <summary>An action that waits under a button. Without an action it stands for nothing.</summary>
    public readonly struct CooldownTaskStruct(
        int index, CharacterBehaviour.ID characterBehaviourID, float startTime, float cooldownTime)
    {
        /// <summary>The index of the cooldown that the task waits for.</summary>
        public readonly int index = index;

        public readonly CharacterBehaviour.ID characterBehaviourID = characterBehaviourID;
        public readonly float startTime = startTime;
        public readonly float cooldownTime = cooldownTime;

        public float endTime => startTime + cooldownTime;
    }
}
