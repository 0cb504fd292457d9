using Sideline;

namespace Zanra;

/// <summary>What the trainer says in the lessons.</summary>
public sealed partial class UIBasicTrainingDialogue : TrainerBalloon
{
    public UIBasicTrainingDialogue()
    {
        (dequeueTime, fadeOutTime) = (3, 3);
    }

    /// <summary>Shown when a lesson has been passed.</summary>
    public SceneObject? success { get => field.OrNull(); set; }

    /// <summary>Forgets what was still to be said: it belongs to a lesson that is over.</summary>
    public void ClearAll()
    {
        success?.Active = false;
        SetActiveTrainerGroup(false);
        Forget(left: 0);
        StopRoutines();
    }

    protected override void OnLastWords() => success?.Active = true;
}
