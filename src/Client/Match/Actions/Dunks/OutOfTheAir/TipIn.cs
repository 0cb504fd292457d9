using System.Numerics;

namespace Zanra;

/// <summary>A rebounder taps the miss back up with one hand instead of catching it.</summary>
public class TipIn : PutBack
{
    /// <summary>Metres from the rim under which the ball can be tipped in.</summary>
    public const float RANGE = 3.5f;

    private const string anim = "tipin_shoot";
    private const string MissedClip = "rebound";

    /// <summary>Metres over the floor that a jump covers on its way to the ball.</summary>
    private const float LongestJump = 1.5f;

    private static readonly Vector3 s_stretch = new(1, 0.35f, 1);

    private static readonly ActionClips s_clips = new()
    {
        Items = [new(anim) { Events = [CharAnimEvents.ballIn, CharAnimEvents.ballOut, ResetEvent] }],
        ByName = [MissedClip],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.LAYUP, Search: ShotPoint.Feet)
    {
        Modifiers = (MentorBehaviour.ID.TipinshotPrb, MentorBehaviour.ID.TipinshotAbs),
        ThreePointFrom = null,
        HasCancelTime = false,
    };

    /// <summary>The running tip-in reaches the ball.</summary>
    public bool success;

    /// <summary>Where the ball was last seen loose; the jump is stretched toward it.</summary>
    public Vector3 tipinballPos;

    public override ID charBehavID => ID.TipIn;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    private bool isInRange => distanceBetweenCharacterAndRim < RANGE;

    public override bool CanBehaviour()
    {
        if (!IsOwnTeamsMiss() || FindLastRimTime() is not { } rimTime)
        {
            return false;
        }

        float touch = GameTime.local + AnimEventTime(anim, CharAnimEvents.ballIn);
        return TrainingManager.forceSkillAutoPlaySuccess
            || Holds(touch >= rimTime, "Ball-in time({0}) is less than rim collision event time({1}).", touch, rimTime);
    }

    public override void ProcessSingleBehaviour()
    {
        Vector3 touched = BallIn(AnimEventTime(anim, CharAnimEvents.ballIn));
        success = TrainingManager.forceSkillAutoPlaySuccess || (isInRange && IsAtHand(touched));
        BeginTip(touched);
        state.shootpercent = GetShootPercent();
        if (success)
        {
            ShowChance(anim, state.shootpercent);
            Resolve(state);
            Announce();
            ReportSuccess(ID.TipIn);
            ReportStyle(animationInventory.ballOutTime);
        }
        else
        {
            JumpBesideBall();
        }

        animationInventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        success = CheckTipInDist(animationInventory.ballInTime);
        if (success && isInRange)
        {
            BeginTip(BallIn(animationInventory.ballInTime));
            Vector3 way = EventOf(state, CharAnimEvents.ballOut)?.rootPosition ?? Vector3.Zero;
            state.shootfutureposition = GetWorldPosWithScale(position, way, state.yaw, Vector3.One);
            character.CharacterStopNow();
            AnnounceToServer();
        }
    }

    public override void Resolve(CharacterState record)
    {
        if (record.success)
        {
            RequestCatch(record);
            base.Resolve(record);
        }
    }

    public override float GetShootPercent()
        => TrainingManager.forceSkillAutoPlaySuccess ? 100 : CalculateProbability();

    public override Vec3? GetRootAnimScale()
    {
        if (ball.IsLooseBall())
        {
            tipinballPos = ball.position;
        }

        return animationInventory.CalcScaleValuer_rootPositionYzero(
            tipinballPos, s_stretch, AnimationInventory.ScaleOption.YZ, true);
    }

    public override void OnCancelation()
    {
        if (server && ownsBall)
        {
            CancelShot();
            animationInventory.Reset();
        }
    }

    /// <summary>The ball will be within a rebound's reach in so many seconds.</summary>
    public bool CheckTipInDist(float ballInTime)
    {
        if (!Holds(ball.state.behaviour == BallBehaviour.ID.SHOOT, "ball state isn't shoot.")
            || !Holds(isMiss, "ball is goal in."))
        {
            return false;
        }

        Vector3 touched = BallIn(ballInTime);
        float distance = Vector3.Distance(touched, position.YZero());
        return IsHighEnough(touched)
            && IsAtMost(distance, reach, "Tip in range({1}) is less than distance({0}).")
            && IsAtMost(VectorEx.DistanceYZero(touched, position), LongestJump, "Jump distance({0}) is more than 1.5");
    }

    /// <summary>The arm passes a place closely enough, if he turns to it and jumps no further than he needs.</summary>
    private bool IsAtHand(Vector3 place)
    {
        if (AnimEvent(anim, CharAnimEvents.ballIn) is not { } touch)
        {
            return false;
        }

        Vector3 local = VectorEx.WorldToLocalPoint(position.YZero(), YawTo(place), place);
        (Vector3 root, Vector3 hand) = (touch.rootPosition, touch.ballPosition);
        float length = MathF.Abs(root.Z);
        root.Z = Math.Clamp(local.Z - hand.Z, -length, length);
        return AnimationInventory.DistanceToSegment(local, root, root + hand) <= stat.reboundHandRadious;
    }

    private void BeginTip(Vector3 touched)
    {
        BeginInAir(YawTo(touched));
        state.rootAnimScale = GetRootAnimScale();
        state.success = success;
    }

    private void JumpBesideBall()
    {
        ShowClip(MissedClip);
        state.vimorStyle = 0;

        // The clip begins on the floor, and may be the very one that he is in the middle of.
        state.forceAnimPlay = animator.IsEqualCurrentStateMotionstate(MissedClip);
        Announce();
        state.forceAnimPlay = false;
        character.downToGround = true;
    }
}
