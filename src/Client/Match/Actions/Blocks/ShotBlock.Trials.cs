using System.Numerics;

namespace Zanra;

/// <content>
/// What the computer's players ask before they jump. Each question leaves the fields as a block would.
/// </content>
public partial class ShotBlock
{
    /// <summary>The hand tests don't use the clip that is chosen, so any way of the shot will do.</summary>
    private const float AnyYaw = 100;

    /// <summary>How much further than the ratings say the hand reaches in the simple tests.</summary>
    public virtual float blockHandMultiply => 1;

    /// <summary>Whether a block that began now would be in reach and on time.</summary>
    public bool StrongCanShotBlockAI()
    {
        if (ReplayManager.isReplayingMode || !FindShooter() || shootDataTableRow is null || !CanShotBlock())
        {
            return false;
        }

        float ballOutTime = FindBallOutTime();
        if (ballOutTime <= 0)
        {
            return false;
        }

        OpenWindow(ballOutTime, ReadMode());
        return TakeAim() && CanBlockOnTime(GameTime.local + animationInventory.ballInTime, ballOutTime, mode);
    }

    /// <summary>Whether the hand would get at the holder's ball, and not too long before he lets it go.</summary>
    public bool CanDunkBlockAI()
    {
        ballOwner = ball.owner;
        return !string.IsNullOrEmpty(ballOwner?.state.charanim) && HandReachesBall(out float time)
            && time - GetShootTime() >= -blockTimeBeforeShoot;
    }

    /// <summary>Whether the hand would get at a shot's ball around its release.</summary>
    public bool CanShotBlockAI()
    {
        float release = CalcShootTime();
        return release > 0 && HandReachesBall(out float time)
            && time - release >= -blockTimeBeforeShoot && time - release < blockTimeAfterShoot;
    }

    private bool HandReachesBall(out float time)
    {
        animationInventory.SetYawConstrain(shooter, MAX_YAW);
        time = GameTime.local + animationInventory.ballInTime;
        Vector3 target = ball.PredictPosition(time, false);
        float distance = Vector3.Distance(target, animationInventory.GetHandPositionInWorld(target));
        float reach = stat.blockHandRadious * blockHandMultiply;
        FindShotRow();
        SelectAnimation(target, reach, AnyYaw, distance);
        return distance <= reach;
    }
}
