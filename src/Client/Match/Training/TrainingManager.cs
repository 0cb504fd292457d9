using Sideline;

namespace Zanra;

/// <summary>Lets the player try skills and watch them.</summary>
[StandIn("The skill training cannot be played.")]
public partial class TrainingManager : Singleton<TrainingManager>
{
    /// <summary>The skill being trained, 0 when none is chosen.</summary>
    public int currentBehaviour;
    public TrainingState trainingState;

    /// <summary>The current training switches interceptions off.</summary>
    public bool IgnoreIntercept;

    public UITrainingMenu? ui;

    public enum TrainingState
    {
        Free = 0,
        Description = 1,
        AutoUse = 2,
        SkillPlay = 3,
    }

    /// <summary>Whether a demonstration is running, whose skills always succeed.</summary>
    public static bool forceSkillAutoPlaySuccess
        => GameModeHelper.isTraining
            && Instance is { } manager
            && manager.trainingState != TrainingState.SkillPlay
            && manager.GetRecorderMode() != Recorder.Mode.Record;

    /// <summary>Whether the training forbids an action.</summary>
    public static bool CheckConstrainedSkill(CharacterBehaviour.ID id, Character character) => false;

    public bool Initialize()
    {
        Log.WarnOnce("The skill training cannot be played yet.");
        return true;
    }

    public Recorder.Mode GetRecorderMode() => Recorder.Mode.None;

    /// <summary>The action that the recording shows.</summary>
    public CharacterBehaviour.ID GetRecorderID() => CharacterBehaviour.ID.None;

    public void OnCharacterStateChanged(CharacterBehaviour.ID id)
    {
    }

    /// <summary>The user's player has gone from one state to another.</summary>
    public void OnCharacterStateChanged(CharacterState previous, CharacterState current)
    {
    }

    public void Success(float delay)
    {
    }

    public void VimorStyleSuccess(uint id, float delay)
    {
    }
}
