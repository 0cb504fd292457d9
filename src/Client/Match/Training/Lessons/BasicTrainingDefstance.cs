using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper drives at whoever has marked him for a while, and falls if he meets the stance.</summary>
public sealed class BasicTrainingDefstance : BasicTrainingWithHelper
{
    private const float DRIVEIN_TIME = 2;
    private const float LongestWay = 4;
    private const float LongestDrive = 2.5f;

    /// <summary>Seconds for which the helper has been on his way since he last came too late.</summary>
    private float moveElapsedTime;

    /// <summary>Seconds for which he has been marked, or has waited for his drive to begin.</summary>
    private float driveinElapsedTime;

    /// <summary>The drive that he was asked for has begun.</summary>
    private bool _hasDriven;

    public override ID charBehavID => ID.Defstance;

    /// <summary>Counts that the helper has lost the ball, if he fell.</summary>
    public void ProgressTaskbyDefstance(string key)
    {
        if (helper is { state.behaviour: ID.Falldown } driver && ball.state.charID == driver.charID)
        {
            ProgressTask(isFailed: false, resetPosition: true);
            ShowDialogue(key);
        }
    }

    /// <summary>Sends the helper to another place with the ball.</summary>
    public void PickupByHelper(int taskIndex)
    {
        if (HelperHasBall && helperMode is HelperMode.Stay or HelperMode.Pickup && !isCompleteTask(taskIndex))
        {
            SendHelperOn();
            Join(helper, isTheSame: false);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetChances(helper, CharacterStatuesEffect.DefaultMode.Winner);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (helper is not { } driver || !HelperHasBall)
        {
            return;
        }

        switch (helperMode)
        {
            case HelperMode.Move:
                Move(driver);
                break;
            case HelperMode.DriveinReady when driver.stat.isShootMarked(false, ID.Drivein):
                if (HasLasted(ref driveinElapsedTime, DRIVEIN_TIME))
                {
                    helperMode = HelperMode.Drivein;
                    _hasDriven = false;
                    BrainOf(driver)?.OnDrivein(left: false);
                }

                break;
            case HelperMode.Drivein when IsDriveOver(driver) || HasLasted(ref driveinElapsedTime, LongestDrive):
                driveinElapsedTime = 0;
                SendHelperOn();
                break;
        }
    }

    /// <summary>Counts a frame, and begins anew once enough time has passed.</summary>
    private static bool HasLasted(ref float elapsed, float seconds)
    {
        elapsed += Time.Delta;
        bool isOver = elapsed >= seconds;
        elapsed = isOver ? 0 : elapsed;
        return isOver;
    }

    /// <summary>Whoever has fallen lies there until the attempt has been counted.</summary>
    private bool IsDriveOver(Character driver)
    {
        bool isDriving = driver.state.behaviour is ID.Drivein or ID.Falldown;
        _hasDriven |= isDriving;
        return _hasDriven && !isDriving;
    }

    /// <summary>He gets ready at his place, or wherever he is when it takes him too long.</summary>
    private void Move(Character driver)
    {
        if (HasLasted(ref moveElapsedTime, LongestWay) || HelperHasArrived())
        {
            helperMode = HelperMode.DriveinReady;
            driver.Reset(driver.position, RimYaw(driver.position));
            Join(driver, isTheSame: false);
        }
    }
}
