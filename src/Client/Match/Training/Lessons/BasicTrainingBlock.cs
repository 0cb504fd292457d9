using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The pupil has to block the helper's shot.</summary>
public sealed class BasicTrainingBlock : BasicTrainingHelperShot
{
    public override ID charBehavID => ID.ShotBlock;

    /// <summary>Counts a ball that has just been knocked away, if it was the user who did it.</summary>
    public void ProgressTaskbyBlock(string key)
    {
        if (user is { } blocker && ball.state.charID == blocker.charID
            && CharacterBehaviourEx.IsAction(blocker.state.behaviour, CharacterState.ActionType.Block))
        {
            wasShoot = false;
            ProgressTask(isFailed: false, resetPosition: true);
            ShowDialogue(key);
        }
    }

    /// <summary>Fails an attempt whose ball the user has only picked up.</summary>
    public override void PickupByUser(string key)
    {
        base.PickupByUser(key);
        if (UserHasBall)
        {
            FailShot();
        }
    }

    /// <summary>Fails an attempt whose ball the helper has got back.</summary>
    public void PickupByHelper(int taskIndex)
    {
        if (HelperHasBall && helperMode is HelperMode.Stay or HelperMode.Pickup && !isCompleteTask(taskIndex))
        {
            helperMode = HelperMode.Stay;
            FailShot();
        }
    }

    public override void OnAnimEnd(string curAnimStateName)
    {
        if (user is { state.success: false } && curAnimStateName.Contains("block", StringComparison.OrdinalIgnoreCase))
        {
            FailShot();
        }
    }

    protected override void ResetPositions() => BeginElsewhere();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (HelperHasBall && helperMode != HelperMode.ShootReady && !isBetweenAttempts)
        {
            GetReadyToShoot();
        }
    }
}
