using System.Collections;
using System.Numerics;
using Sideline;
using Mentor = Zanra.MentorBehaviour.ID;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <content>The jump: how it looks, whether it gets at the ball, and what the state says of it.</content>
public partial class ShotBlock
{
    private const int AdviceOnStandingTooFar = 300;
    private const int AdviceOnStandingBeside = 301;
    private const int AdviceOnJumpingEarly = 302;
    private const int AdviceOnJumpingLate = 303;

    /// <summary>Whoever jumps so many metres from the ball's holder meant to block him.</summary>
    private const float NextToHolder = 2;

    private static readonly Vector3 s_catchStretch = new(1, 0.7f, 1);

    /// <summary>The way that the blocker faces, in degrees.</summary>
    public virtual float yaw => success ? shooterYaw : blockerYaw;

    /// <summary>The way from the rim to the shooter, in degrees.</summary>
    public float shooterYaw => animationInventory.CalcYaw(shooter.position, rim.Position);

    /// <summary>The way from the blocker to the shooter, in degrees.</summary>
    public float blockerYaw => animationInventory.CalcYaw(shooter.position);

    /// <summary>The stretch of a block that fails; none for the clip as it was made.</summary>
    public virtual Vec3? scaleFailed => null;

    /// <summary>Where the shooter is at the moment by which his shot's reach is judged.</summary>
    protected Vector3 shooterSpot => shooter.PredictPosition(shooter.state.time + shot.blockJudgeTiming);

    /// <summary>Jumps at the shot that has been found, whose ball leaves the hands at a time.</summary>
    public void StartShotBlock(float shootTime, Mode mode)
    {
        tenacityBlockReady = false;

        // What a skill does once it is blocked can only be learned from a block that gets there.
        bool isInReach = TakeAim() || training?.trainingState == TrainingManager.State.Description
            || trainedAction is ID.VimorDivingDunk or ID.Tenacity;
        _blockTime = GameTime.local + animationInventory.ballInTime;
        bool isOnTime = success = isInReach && CanBlockOnTime(_blockTime, shootTime, mode);
        Vec3? scale = GetRootAnimScale();
        _hand = animationInventory.GetHandPositionInWorld();

        bool isWon = false;
        if (isOnTime)
        {
            LookForPass();
            isWon = GameModeHelper.singlePlay && Contest();
        }

        if (DebugUI.isOn)
        {
            DebugUI.Text("Block Success", success, false);
        }

        bool becomesSideBlock
            = (!success || trainedAction == ID.SideBlock) && charBehavID == ID.ShotBlock && TrySideBlock();

        // Why somebody had to reach in from the side only the plain block knows.
        if (!isOnTime && charBehavID != ID.SideBlock
            && !(becomesSideBlock && skill.GetZanraBehaviour<SideBlock>() is { success: true }))
        {
            Advise(UIPlayHelper.Category.Block, AdviceOnMiss(isInReach));
        }

        if (becomesSideBlock)
        {
            return;
        }

        tenacityBlockReady = isOnTime && EarnsSecondTry(isWon);
        ReportBlock();
        BeginBlock(scale);
        if (GameModeHelper.singlePlay)
        {
            state.cancel = success;
            Resolve(state);
        }
        else
        {
            WriteClaim();
        }

        WritePass(state);
        state.autoMove = isReboundable;
        AnnounceJump();
    }

    /// <summary>Gathers for the jump, and waits for its moment.</summary>
    public void Ready(float ballOutTime, float waitingTime, Mode mode)
    {
        BeginGathering();
        Announce();
        TakeAim();
        readyCoroutine?.Stop();
        readyCoroutine = Run(ReadyCoroutine(waitingTime, ballOutTime, mode));
    }

    public IEnumerator ReadyCoroutine(float seconds, float ballOutTime, Mode mode)
    {
        yield return Wait.Seconds(seconds);

        // He may have been felled meanwhile.
        if (character.currentBehaviour == this)
        {
            StartShotBlock(ballOutTime, mode);
        }
    }

    /// <summary>Jumps although there is no shot to block.</summary>
    public virtual void JustJump()
    {
        if (ball.owner is { } holder && holder.team != character.team
            && VectorEx.DistanceYZero(position, holder.position) <= NextToHolder)
        {
            Advise(UIPlayHelper.Category.Block, AdviceOnJumpingEarly);
        }

        type = Type.fail;
        tenacityBlockReady = false;
        SelectCategory(type);
        BeginClip(position.YZero(), VectorEx.Yaw((ball.position - position).YZero()), animationInventory.name);
        state.actionmode = CharacterState.ActionMode.Normal;
        state.autoMove = false;
        state.forceAnimPlay = true;
        if (!GameModeHelper.singlePlay)
        {
            state.success = character.m_bIsBlock = false;
            character.CharacterStopNow();
        }

        AnnounceJump();
    }

    /// <summary>Chooses the block's <see cref="type"/> by where the blocker stands.</summary>
    /// <param name="ballOutPosition">Where the shooter will be.</param>
    /// <param name="radius">Metres of reach.</param>
    /// <param name="yaw">The way of the shot, in degrees.</param>
    /// <param name="distance">Metres between blocker and shooter.</param>
    public virtual void SelectAnimation(Vector3 ballOutPosition, float radius, float yaw, float distance)
    {
        if (character.m_vimordashblock)
        {
            type = Type.block_vimordash;
            return;
        }

        type = mode == Mode.Dunk ? Type.dunkgood : Type.shootgood;
        Vector3 origin = ballOutPosition.YZero();
        Vector3 place = position.YZero();
        bool isBehind = VectorEx.PointInArc(origin, Define.SHOT_BLOCK_ANIM_RANGE, 180, yaw + 180, place);
        if (isBehind || Define.SHOT_BLOCK_ANIM_RANGE < distance || ballOwner == null)
        {
            return;
        }

        if (!VectorEx.PointInArc(origin, radius, Define.SHOT_BLOCK_ANIM_ANGLE, yaw, place))
        {
            float side = VectorEx.SignedAngle(ballOwner.position.YZero() - place, ballOwner.Transform.Forward);
            type = side < 0 ? Type.left : Type.right;
        }
        else if (shootDataTableRow is not null)
        {
            isGoodTiming = RandomEx.Percent(Define.SHOT_BLOCK_DUNK_GOOD_PERCENT) || trainedAction == ID.Tenacity;
            type = isGoodTiming ? type : mode == Mode.Dunk ? Type.dunkbad : Type.shootbad;
        }
    }

    /// <summary>The way that the arcs of reach open: where a dunker faces, or along a direction.</summary>
    public float GetBallOutYaw(Vector3 direction, Mode mode)
        => mode == Mode.Dunk ? shooter.state.yaw : VectorEx.Yaw(direction.YZero());

    public override Vec3? GetRootAnimScale()
    {
        ballOwner ??= ball.lastOwner;
        if (state.charanim == ReadyClip)
        {
            return state.rootAnimScale;
        }

        Vector3 target = ball.PredictPosition(GameTime.local + animationInventory.ballInTime, false);
        if (state.charanim == CatchClip)
        {
            return animationInventory.CalcScaleValue(target, s_catchStretch, ScaleOption.YZ, true);
        }

        if (!server)
        {
            Vector3 end = state.targetPosition.OrZero();
            Vector3 widest = new(Define.SHOT_BLOCK_REMOTE_SCALE);
            return animationInventory.CalcScaleValueWithOutEvent(end, widest, ScaleOption.XYZ, false) with { Y = 1 };
        }

        float sideways = type is Type.shootgood or Type.shootbad
            ? Define.SHOT_BLOCK_FORWARD_SCALE_X
            : Define.SHOT_BLOCK_DEFAULT_SCALE_X;
        Vector3 range = new(sideways, stat.verticalJumpScale, Define.SHOT_BLOCK_SCALE_Z);
        Vector3 scale = animationInventory.CalcScaleValue(target, yaw, range, ScaleOption.XYZ, true);
        return scale with { Y = MathF.Max(1, scale.Y) };
    }

    /// <summary>The side of the shooter's way on which the blocker stands.</summary>
    protected Type SideOf(Vector3 ballOutPosition)
    {
        Vector3 origin = shooter.position.YZero();
        return VectorEx.SignedAngle(origin - ballOutPosition, origin - position.YZero()) < 0 ? Type.left : Type.right;
    }

    /// <summary>Whether the blocker stands within one of the two arcs of the shot that has been found.</summary>
    protected bool IsInReach()
    {
        Vector3 spot = shooterSpot;
        success = Reaches(spot);
        if (DebugUI.isOn || isDebugMode)
        {
            ShowOnOverlay(spot.YZero(), ArcYaw(spot));
        }

        return success;
    }

    /// <summary>Whether he stands within one of the two arcs around where the shooter will be.</summary>
    private bool Reaches(Vector3 spot)
    {
        Vector3 centre = spot.YZero();
        float arcYaw = ArcYaw(spot);
        Vector3 place = position.YZero();
        return VectorEx.PointInArc(centre, radius, angle, arcYaw, place)
            || VectorEx.PointInArc(centre, subRadius, subAngle, arcYaw, place);
    }

    /// <summary>What kept a jump from the shot that has been found.</summary>
    private int AdviceOnMiss(bool isInReach)
        => isInReach ? (_blockTime < startTime ? AdviceOnJumpingEarly : AdviceOnJumpingLate)
            : VectorEx.DistanceYZero(position, shooterSpot) <= MathF.Max(radius, subRadius) ? AdviceOnStandingBeside
            : AdviceOnStandingTooFar;

    /// <summary>
    /// Chooses the clip for the shot that has been found, and answers whether the blocker is in reach.
    /// </summary>
    private bool TakeAim()
    {
        ballAnimation = null;
        animationInventory.SetYawConstrain(shooter, MAX_YAW);
        Vector3 spot = shooterSpot;
        SelectAnimation(spot, radius, ArcYaw(spot), Vector3.Distance(shooter.position, position));
        SelectCategory(currentType);
        return IsInReach();
    }

    private float ArcYaw(Vector3 spot) => GetBallOutYaw(rim.Position - spot, mode);

    private bool TrySideBlock()
        => (GameModeHelper.isTraining
                || RandomEx.Percent((100 * Modifier(Mentor.SideBlockAbs)) + Define.SIDE_BLOCK_PERCENT))
            && Try(ID.SideBlock);

    /// <summary>A plain block that was on time for a dunk and lost the roll may be tried again at once.</summary>
    private bool EarnsSecondTry(bool isWon)
        => GameModeHelper.singlePlay && charBehavID == ID.ShotBlock && mode == Mode.Dunk
            && (!isWon || trainedAction == ID.TenacityBlock)
            && skill.GetZanraBehaviour(ID.TenacityBlock) != null
            && (GameModeHelper.isTraining || RandomEx.Percent(100 * Modifier(Mentor.TenacityBlockActiveProb)));

    private void ReportBlock()
    {
        ID shown = gameManager.m_bMyObserverMode ? charBehavID : trainedAction;
        bool counts = gameManager.m_bMyObserverMode
            ? isFollowed && shown is ID.SideBlock or ID.BlockAndCatch or ID.VimorExBlockAndCatch
            : shown is ID.SideBlock or ID.BlockAndCatch or ID.VimorExBlockAndCatch or ID.BlockAndPass
                or ID.VimorPowerBlock;
        if (success && counts)
        {
            ReportSuccess(shown);
        }
    }

    private void BeginBlock(Vec3? scale)
    {
        BeginClip(position.YZero(), yaw);
        state.actionmode = CharacterState.ActionMode.Normal;
        state.rootAnimScale = success ? scale : scaleFailed;
        state.forceAnimPlay = true;
        state.success = success;
        state.collision = false;
    }

    /// <summary>Writes what a match server is to judge.</summary>
    private void WriteClaim()
    {
        state.ballPos = _hand + new Vector3(0, handOffset, 0);
        state.shootfutureposition = state.position.OrZero();
        state.ballVelocity = GetForceToAdd(out ballAnimation, shooterYaw);
        state.balltime = _blockTime;
        state.ballanimation = ballAnimation?.name ?? "";
        character.m_bIsBlock = success;
        character.CharacterStopNow();
    }

    private void BeginGathering()
    {
        BeginClip(position, shooterYaw, ReadyClip);
        state.actionmode = CharacterState.ActionMode.Prepare;
        state.actiontype = CharacterState.ActionType.Block;
        state.category = "";
        state.rootAnimScale = Vector3.One;
        state.autoMove = state.cancel = state.collision = state.success = false;
        state.forceAnimPlay = state.forcedTracing = state.giveMeTheBall = false;
        state.isLongPass = state.shootmarked = false;
        state.intercepter = state.markTarget = state.receiver = 0;
        state.lookTargetPos = Vector3.Zero;
        state.shootfutureposition = Vector3.Zero;
        state.shootpercent = 0;
    }

    private void AnnounceJump()
    {
        animationInventory.SetStateCategory();
        Announce();
        animationInventory.Reset();
    }
}
