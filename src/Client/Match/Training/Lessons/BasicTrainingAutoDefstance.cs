using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper dribbles to and fro, and the pupil has to stick to him for a while.</summary>
public sealed class BasicTrainingAutoDefstance : BasicTrainingWithHelper
{
    private const float AUTO_DEFSTANCE_END_TIME = 5;

    private bool autoDefstanceReady;
    private float autoDefstanceStartTime;

    public override ID charBehavID => ID.AutoDefstance;

    /// <summary>Sends the helper to another place with the ball.</summary>
    public void PickupByHelper(int taskIndex)
    {
        if (HelperHasBall && !isCompleteTask(taskIndex))
        {
            SendHelperOn();
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        AutoDefStanceCheck();
        if (helperMode == HelperMode.Move && HelperHasArrived())
        {
            SendHelperOn();
        }
    }

    /// <summary>Counts five seconds in the stance; whoever leaves it begins anew.</summary>
    private void AutoDefStanceCheck()
    {
        ID? action = user?.currentBehaviour?.charBehavID;
        if (action != ID.AutoDefstance && !(autoDefstanceReady && action == ID.AnkleBreaker))
        {
            autoDefstanceReady = false;
        }
        else if (!autoDefstanceReady)
        {
            autoDefstanceReady = true;
            autoDefstanceStartTime = 0;
        }
        else if ((autoDefstanceStartTime += Time.Delta) >= AUTO_DEFSTANCE_END_TIME)
        {
            autoDefstanceReady = false;
            ProgressTask(isFailed: false, resetPosition: true);
        }
    }
}
