using Sideline;

namespace Zanra;

/// <content>The one way by which actions tell the HUD, the announcer and the trainings what they do.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>The skill training, or none in every other mode.</summary>
    protected static TrainingManager? training => GameModeHelper.isTraining ? TrainingManager.Instance : null;

    /// <summary>The action that the skill training teaches, or none.</summary>
    protected static ID trainedAction => training?.currentBehaviour ?? ID.None;

    /// <summary>The lesson of the basic training if it is about this action, or none.</summary>
    protected BasicTrainingBehaviour? ownLesson
        => GameModeHelper.isBasicTraining && BasicTrainingManager.Instance?.currentTrainingBehaviour is { } lesson
            && lesson.charBehavID == charBehavID
                ? lesson
                : null;

    /// <summary>The character is the one that this client's player steers or watches.</summary>
    protected bool isWatched => Viewer.Watches(character);

    /// <summary>This client keeps the character's gauge: he is watched, or is the learned player.</summary>
    protected bool isFollowed => isWatched || (!gameManager.m_bMyObserverMode && character.IsSelfDeepLearningAI);

    /// <summary>The skill training while the player tries for himself, or none.</summary>
    private static TrainingManager? practice
        => training is { trainingState: TrainingManager.State.SkillPlay } manager ? manager : null;

    /// <summary>Has the skill training count that a skill has been used.</summary>
    protected static void ReportSkill(ID id) => practice?.OnCharacterStateChanged(id);

    /// <summary>Tells the skill training that a block or a steal has succeeded, during a demonstration too.</summary>
    protected static void ReportSuccess(ID id) => training?.OnCharacterStateChanged(id);

    /// <summary>Has the skill training count the style that the state plays, if any, after so many seconds.</summary>
    protected void ReportStyle(float delay)
    {
        if (state.vimorStyle != 0)
        {
            practice?.VimorStyleSuccess(state.vimorStyle, delay);
        }
    }

    /// <summary>Has the skill training count a styled shot when it goes in.</summary>
    protected void ReportStyleShot(bool goalIn, BallAnimation flight)
    {
        if (goalIn && flight.FindEvent(BallAnimation.Event.GoalIn) is { } scored)
        {
            ReportStyle(SecondsTo(state, CharAnimEvents.ballOut) + scored.time);
        }
    }

    /// <summary>Fails the lesson of the basic training if it is about this action.</summary>
    protected void FailOwnLesson()
    {
        if (ownLesson is not null)
        {
            BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnFailed);
        }
    }

    /// <summary>Shows the player a hint on why his move failed. In a lesson about it the trainer says it.</summary>
    protected void Advise(UIPlayHelper.Category category, int condition)
    {
        if (character == Character.user)
        {
            ownLesson?.failedReason = UIPlayHelper.Find(category, condition)?.dialogue_key;
        }

        gameManager.ui.plays.playHelper?.Show(charID, category, condition);
    }

    /// <summary>Names the action on the banner, where its record alone would not: the player never enters it.</summary>
    protected void ShowName() => gameManager.ui.OrNull()?.plays.skillName?.Show(charBehavID, state, character);

    /// <summary>Has the announcer say his line for this action, or the one under another key.</summary>
    protected void CallOut(MCU.Voice.Type voice = MCU.Voice.Type.Null, string? key = null)
        => gameManager.npcController.mcu.OrNull()?.PlaySound(key ?? charBehavID.ToString(), voice);

    /// <summary>Has the announcer call the dunk that the state shows, with one hand or two.</summary>
    protected void CallOutDunk(string? key = null)
    {
        bool isTwoHanded = state.motionstate.Contains("twohand", StringComparison.OrdinalIgnoreCase);
        CallOut(isTwoHanded ? MCU.Voice.Type.TwoHanded : MCU.Voice.Type.OneHanded, key);
    }

    /// <summary>Lets the player feel a dunk.</summary>
    protected static void ShakeHands() => NativeUtility.instance?.Vibrate(2);

    /// <summary>Writes a clip's chance of a goal, and from how far, into the panel of statistics.</summary>
    protected void ShowChance(string clip, float percent)
        => UIStatisticInfo.Text($"{clip}   ", $"{percent}, ToRim : {distanceBetweenCharacterAndRim}");
}
