using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>The layup at the end of a drive, with the outer hand. It is rolled only just before the release.</summary>
public class DriveinLayup : CharacterBehaviour
{
    /// <summary>The way from the rim to the middle of the court, in degrees.</summary>
    private const float CourtYaw = 180;

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.ballOut],
        Items = [new("driveinlayup") { HasLevel2 = true }],
    };

    private static readonly DeferredShot s_far = new(BallBehaviour.Type.LAYUP, Search: ShotPoint.Feet)
    {
        Modifiers = (MentorBehaviour.ID.DriveinLayupPrb, MentorBehaviour.ID.DriveinLayupAbs),
        ThreePointFrom = null,
        HasCancelTime = false,
    };

    private static readonly DeferredShot s_near = s_far with { Flight = BallBehaviour.Type.LAYUP_NEAR };

    public override ID charBehavID => ID.DriveinLayup;

    public override bool GrowsFrom(ID action)
        => CharacterBehaviourEx.IsAction(action, CharacterState.ActionType.Penetration);

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => isNear ? s_near : s_far;

    private bool isNear => Define.IsInNearLayupDist(distanceBetweenCharacterAndRim);

    public override bool CanBehaviour()
        => IsInFrontWithin(Define.DRIVEIN_LAYUP_DIST_MAX)
            && distanceBetweenCharacterAndRim > Define.DRIVEIN_LAYUP_DIST_MIN
            && ownsBall && mayAttack && gameManager.state.behaviour != GameBehaviour.ID.BallClear;

    public override void ProcessSingleBehaviour()
    {
        StartDriveinLayup();
        Resolve(state);
        NotifyStateChanged(false);
    }

    public override void ProcessMultiBehaviour()
    {
        StartDriveinLayup();
        DisableInputForSeconds(GetAnimLength(state.motionstate));
        state.forceAnimPlay = false;
        character.m_fBallOutTime = animationInventory.ballOutTime;
        character.m_fRealBallOutTime = GameTime.local + animationInventory.ballOutTime;
        SendState();
        NotifyStateChanged(false);
    }

    /// <summary>The chance by which the run's flight is chosen.</summary>
    public virtual float GetShootPercent() => CalculateProbability();

    public override Vec3? GetRootAnimScale()
    {
        if (!server || skill.GetZanraBehaviour<Layup>() is not { } layup)
        {
            return state.rootAnimScale;
        }

        // This flight is never flown: it only tells how high the ball should leave the hand.
        float percent = GetShootPercent();
        BallAnimation? flight = BallAnimation.Find(
            deferredShot.Flight, (int)stat.level, position, RollGoal(percent), percent);
        float offset = isNear ? Define.DRIVEIN_LAYUP_SCALE_NEAR_DIST : Define.DRIVEIN_LAYUP_SCALE_FAR_DIST;
        return animationInventory.CalcScaleValue(
            layup.GetLayupTargetPosition(flight, offset), new Vector3(2), AnimationInventory.ScaleOption.YZ, true);
    }

    private bool IsInFrontWithin(float radius)
        => VectorEx.PointInArc(rim.Position.YZero(), radius, Define.DRIVEIN_LAYUP_ANGLE, CourtYaw, position.YZero());

    private void StartDriveinLayup()
    {
        animationInventory.SetCategory(nameof(ID.DriveinLayup), position.X <= rim.Position.X);
        BeginClip(position.YZero(), yawToRim, animationInventory.name);
        state.collision = false;
        state.rootAnimScale = GetRootAnimScale();
        state.targetPosition = GetMoveStopPosition();
        state.ballPos = BallAt(state, CharAnimEvents.ballOut);
    }
}
