using System.Numerics;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <summary>
/// The special move that takes a miss away from everybody, and knocks down an opponent who has jumped for it too.
/// </summary>
public class PowerRebound : Rebound
{
    private const string Clip = "power_rebound";
    private const string FarClip = "power_rebound_distance";

    /// <summary>Metres within which another rebounder is knocked down.</summary>
    private const float ShockRadius = 3.5f;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballIn],
        Items = [new(Clip, nameof(Type.normal)), new(Clip, nameof(Type.fail))],
        ByName = [FarClip],
    };

    public override ID charBehavID => ID.PowerRebound;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        stretch = Define.POWER_REBOUND_STRETCH;
        return base.Initialize();
    }

    /// <summary>Only what he would get: nobody pays for a jump beside the ball.</summary>
    public override bool CanBehaviour()
        => CheckReboundEnable() && IsInTimeFor(Clip) && IsInTimeFor(FarClip)
            && VectorEx.DistanceYZero(position, ball.PredictPosition(GameTime.local + animationInventory.ballInTime, false))
                < Define.MAX_DISTANCE_BETWEEN_BALL_AND_PLAYER;

    public override void ProcessMultiBehaviour()
    {
        StartPowerRebound();
        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    public void StartPowerRebound() => StartMultiRebound();

    public override void SelectAnimation() => type = Type.normal;

    public override Vec3? GetRootAnimScale()
    {
        Vector3 target = ball.PredictPosition(
            GameTime.local + animationInventory.ballInTime, ball.state.behaviour == BallBehaviour.ID.PHYSICS);
        float yaw = animationInventory.CalcYaw(target);
        Vector3 range = state.success ? new(SCALE_VALUE, SCALE_Y_VALUE, SCALE_VALUE) : new(SCALE_FAILED_VALUE);
        Vector3 scale = server
            ? animationInventory.CalcScaleValue(target, yaw, range, ScaleOption.XYZ, true)
            : animationInventory.CalcScaleValueWithOutEvent(
                state.targetPosition.OrZero(), new Vector3(SCALE_VALUE), ScaleOption.XYZ, false) with
            { Y = 1 };
        scale.Y = MathF.Max(scale.Y, SCALE_MIN_VALUE);
        if (DebugUI.isOn)
        {
            DebugUI.Text("PowerReboundScaleValue", scale.ToString(), false);
        }

        return scale;
    }

    public override void OnBallStateChanged(BallState ballState)
    {
        if (ballState is { charBehaviour: ID.PowerRebound, behaviour: BallBehaviour.ID.OWNED } && ownsBall
            && (GameModeHelper.singlePlay || GameModeHelper.isNotMainMode)
            && stat.GetMarkingCharacters(position, rim.Position, 360, ShockRadius)
                is [{ state.behaviour: ID.Rebound } rival, ..])
        {
            rival.effect.Play("uiState_shock");
            rival.skill.ProcessZanraTransition(ID.FalldownAir);
        }
    }

    protected override void AnnounceJump() => AnnounceAndAwaitEcho();

    private bool IsInTimeFor(string clip)
    {
        ReboundAnim = clip;
        return ReboundTimeCheck();
    }
}
