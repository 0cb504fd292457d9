using System.Collections;
using System.Numerics;

namespace Zanra;

/// <summary>
/// The special move that takes a shot out of the air. Of its three clips it plays one that is on time.
/// </summary>
public partial class BlockAndCatch : ShotBlock
{
    /// <summary>Seconds by which the window is longer than a plain block's.</summary>
    private const float ExtraTime = 0.03f;

    /// <summary>Metres by which the reach is longer than a plain block's.</summary>
    private const float ExtraReach = 0.5f;

    private static readonly Type[] s_timings = [Type.shootgood, Type.shootbad, Type.left];

    private static readonly ActionClips s_clips = ClipsOf(
        new(CatchClip, nameof(Type.shootgood)),
        new("block_catch_1", nameof(Type.shootbad)),
        new("block_catch_2", nameof(Type.left)),
        new(CatchClip, nameof(Type.fail)));

    public override ID charBehavID => ID.BlockAndCatch;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
    {
        Character? defender = gameManager.m_bMyObserverMode ? Viewer.Watched : character;
        return (GameModeHelper.isTraining || defender?.IsAttackTeam() != true)
            && base.CanBehaviour()
            && ball.owner is { state.behaviour: not ID.Rebound };
    }

    public override void ProcessMultiBehaviour()
    {
        TranslateBlock();
        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    public override void SelectAnimation(Vector3 ballOutPosition, float radius, float yaw, float distance)
        => type = Type.shootgood;

    public override bool CanBlockOnTime(float blockTime, float shotTime, Mode mode)
    {
        foreach (Type timing in s_timings)
        {
            SelectCategory(timing);
            if (base.CanBlockOnTime(GameTime.local + animationInventory.ballInTime, shotTime, mode))
            {
                return true;
            }
        }

        SelectCategory(Type.fail);
        return false;
    }

    public override float DunkunavailableTime(float blockEnableEndTime)
        => base.DunkunavailableTime(blockEnableEndTime) + ExtraTime;

    public override float jumpShotunavailableTime(float blockEnableEndTime)
        => base.jumpShotunavailableTime(blockEnableEndTime) + ExtraTime;

    public override float DunkGetAreaRadius() => RatedRadius() + ExtraReach;

    public override float jumpShotGetAreaRadius() => base.jumpShotGetAreaRadius() + ExtraReach;

    public override IEnumerator SendBlockedBallReq(float ballInTime, Vector3 hand, Vector3 velocity)
    {
        ball.SendOwnBallRequest(charID, ballInTime, charBehavID);
        yield break;
    }

    protected override bool endsInDribble => true;

    public override void OnAnimEnd(string animState) => DribbleOnAfterCatch();
}
