namespace Zanra;

/// <summary>What the trainer says during a step of the tutorial.</summary>
public sealed partial class UITutorialDialogueController : TrainerBalloon
{
    private const int Kept = 2;

    public void SetDuration(float seconds) => duration = seconds;

    /// <summary>Ends everything that is being said or was to be.</summary>
    public void Stop()
    {
        Forget(left: 0);
        StopRoutines();
        SetActiveTrainerGroup(false);
    }

    /// <summary>When much has piled up, only the newest is still said.</summary>
    public void ClearAll()
    {
        if (Waiting > Kept)
        {
            Forget(Kept);
        }
    }
}
