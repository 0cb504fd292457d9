using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper drives at whoever has marked him for a while, and falls if he meets the stance.</summary>
public sealed class BasicTrainingDefstance : BasicTrainingWithHelper
{
    private const float DRIVEIN_TIME = 2;
    private const float LongestWay = 4;
    private const float LongestDrive = 2.5f;

    /// <summary>Seconds since the helper began what he is doing.</summary>
    private float elapsedTime;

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
            MoveOn();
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

        elapsedTime += Time.Delta;
        if (helperMode == HelperMode.Move && (HelperHasArrived() || elapsedTime > LongestWay))
        {
            GetReady(driver);
        }
        else if (helperMode == HelperMode.DriveinReady)
        {
            WaitForMark(driver);
        }
        else if (helperMode == HelperMode.Drivein && elapsedTime > LongestDrive)
        {
            MoveOn();
        }
    }

    private void MoveOn()
    {
        elapsedTime = 0;
        SendHelperOn();
    }

    private void GetReady(Character driver)
    {
        elapsedTime = 0;
        helperMode = HelperMode.DriveinReady;
        driver.Reset(driver.position, RimYaw(driver.position));
        Join(driver, isTheSame: false);
    }

    /// <summary>Only the time for which somebody marks him counts.</summary>
    private void WaitForMark(Character driver)
    {
        if (!driver.stat.isShootMarked(false, ID.Drivein))
        {
            elapsedTime -= Time.Delta;
        }
        else if (elapsedTime >= DRIVEIN_TIME)
        {
            elapsedTime = 0;
            helperMode = HelperMode.Drivein;
            BrainOf(driver)?.OnDrivein(left: false);
        }
    }
}
