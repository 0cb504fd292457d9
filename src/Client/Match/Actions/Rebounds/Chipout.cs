using System.Numerics;
using Sideline;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>
/// One hand taps a ball in the air away: on from where the player stands, or where his stick points. He jumps whether
/// or not he gets there.
/// </summary>
public class Chipout : CharacterBehaviour
{
    private const string Clip = "chipout";

    /// <summary>The least height of a ball that is tapped, in metres.</summary>
    private const float LowestBall = 1.5f;

    /// <summary>How far the jump of a player who is played elsewhere may be stretched.</summary>
    private const float ReplicaStretch = 3;

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballIn], Items = [Clip] };

    public string anim = Clip;

    /// <summary>The place of the preset that the last force was drawn from; -1 for none.</summary>
    public int selectedPhysicsPresetIndex;

    public Type type;

    /// <summary>The running chip-out was in reach and in time.</summary>
    public bool isSucceeded;

    private float _startTime;

    /// <summary>Whether the stick aims the tap; each has its own presets.</summary>
    public enum Type
    {
        noInput = 0,
        Input = 1,
    }

    public override ID charBehavID => ID.Chipout;

    public override ActionClips clips => s_clips;

    public StatSetTable.Row? reboundRow => StatSetTable.rebound;

    public StatSetTable.Row? jumpRow => StatSetTable.jump;

    private bool isPhysics => ball.state.behaviour == BallBehaviour.ID.PHYSICS;

    private bool isInAir => isPhysics || ball.state.behaviour == BallBehaviour.ID.SHOOT;

    private bool isInTime => CheckChipOutDist(AnimEventTime(anim, CharAnimEvents.ballIn)) && TimeCheck();

    private bool drewRebound
        => selectedPhysicsPresetIndex >= 0
            && PhysicsPreset.Current.physicsPreset[selectedPhysicsPresetIndex].canRebound;

    public override bool Initialize()
    {
        SetAnimationInventory();
        PhysicsPreset.Instance?.Initialize(charBehavID);
        return true;
    }

    public override bool isOffered => CanBehaviour() && isInTime;

    public override bool isInVain => !isInTime;

    public override bool CanBehaviour()
        => (float)Time.Played - _startTime >= Define.CHIPOUT_COOL_TIME && isInAir
            && character.currentBehaviour?.charBehavID != ID.AutoDefstance;

    public override void ProcessSingleBehaviour() => StartChipout();

    public override void ProcessMultiBehaviour() => StartChipout();

    public override OwnersWord ownersWord => OwnersWord.Force;

    /// <summary>Enters the tap among the claims to the rebound.</summary>
    public override void Resolve(CharacterState record)
    {
        if (record.success)
        {
            bool canRebound = GameModeHelper.singlePlay ? drewRebound : record.autoMove;
            ball.SendPhysicsBallRequest(
                charID,
                TimeOf(record, CharAnimEvents.ballIn),
                charBehavID,
                record.ballPos.OrZero(),
                record.ballVelocity.OrZero(),
                canRebound ? BallBehaviour.Type.SHOTBLOCK : BallBehaviour.Type.RANGE_SHOOT);
        }
    }

    public void StartChipout()
    {
        float seconds = AnimEventTime(anim, CharAnimEvents.ballIn);
        Vector3 scale = RootAnimScale(out float yaw);
        bool isShown = GameModeHelper.isTraining && TrainingManager.forceSkillAutoPlaySuccess;
        bool isInReach = isShown || CheckChipOutDist(seconds);
        isSucceeded = !isShown && isInReach && TimeCheck();
        BeginClip(position.YZero(), yaw, anim);
        state.rootAnimScale = scale;
        state.success = isShown || isSucceeded;
        if (isInReach)
        {
            AimTap(seconds);
        }

        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            character.CharacterStopNow();
            state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        }

        Announce();
    }

    /// <summary>Shortens the jump so that the hand doesn't pass the ball, and tells the way to face.</summary>
    public Vector3 RootAnimScale(out float yaw)
    {
        CharacterAnimation.Event? tap = AnimEvent(anim, CharAnimEvents.ballIn);
        Vector3 target = ball.PredictPosition(GameTime.local + (tap?.time ?? 0), isPhysics);
        yaw = YawTo(target);
        Vector3 scale = !GameModeHelper.singlePlay && !server
            ? animationInventory.CalcScaleValueWithOutEvent(
                state.targetPosition.OrZero(), new Vector3(ReplicaStretch), AnimationInventory.ScaleOption.XYZ, false)
            : animationInventory.GetScale(
                root: tap?.rootPosition ?? Vector3.Zero,
                VectorEx.WorldToLocalPoint(position.YZero(), yaw, target) - (tap?.ballPosition ?? Vector3.Zero),
                Vector3.One,
                AnimationInventory.ScaleOption.XZ,
                false);
        return scale with { Y = 1 };
    }

    public override Vec3? GetRootAnimScale() => RootAnimScale(out _);

    /// <summary>Whether the ball is high and near enough in so many seconds.</summary>
    public bool CheckChipOutDist(float ballInTime)
    {
        if (!isInAir || (!isPhysics && ball.state.goalIn) || ball.isCollidedWithTheGround)
        {
            return false;
        }

        Vector3 target = ball.PredictPosition(GameTime.local + ballInTime, isPhysics);
        float share = skill.GetZanraBehaviour<Rebound>()?.IsAffected(out _) == true ? Define.REBOUND_BOXOUT_PENALTY : 1;
        return target.Y >= LowestBall
            && Vector3.Distance(target, position.YZero()) <= ReachWith(share)
            && VectorEx.DistanceYZero(target, position) <= Define.MAX_DISTANCE_BETWEEN_BALL_AND_PLAYER;
    }

    /// <summary>Metres from the feet to a ball that can be tapped, if an opponent leaves that share of the arm free.</summary>
    public float ReachWith(float share)
    {
        float arm = character.GetApplySpecificStat(Mentor.ChipoutDistance, 0) + stat.GetReboundDistance(charBehavID);
        return (arm * share) + character.GetApplySpecificStat(Mentor.PP_RangeChipout, 0);
    }

    /// <summary>Whether a shot has come off the rim, or a loose ball is past its highest point.</summary>
    public bool TimeCheck()
    {
        float? free = ball.state.behaviour switch
        {
            BallBehaviour.ID.SHOOT => ball.state.time + BallAnimation.Find(ball.state.animation)?.ReboundEvent?.time,
            BallBehaviour.ID.PHYSICS => ball.predictPath.GetPeakTime(),
            _ => ball.state.time,
        };
        return GameTime.local >= free;
    }

    public bool IsJoystickMoved()
    {
        type = character.input.isMoving ? Type.Input : Type.noInput;
        return type == Type.Input;
    }

    /// <summary>Draws the force of a tap that goes a way, in degrees.</summary>
    public Vector3 GetForceToAdd(float yaw)
        => PhysicsPreset.Current.SelectPreset(charBehavID, (int)type, out selectedPhysicsPresetIndex) is { } preset
            ? PhysicsPreset.Current.GetForceToAdd(preset, yaw)
            : Vector3.Zero;

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.ballIn && state.success)
        {
            Sound.Play("touch", character);
        }
    }

    public override void OnAnimEnd(string animState) => KeepOrRunOn();

    protected override void OnEnabled() => _startTime = (float)Time.Played;

    /// <summary>Writes into the state where and how hard the ball is hit, if it is.</summary>
    private void AimTap(float seconds)
    {
        state.shootpercent = 0;
        state.ballPos = state.success ? BallAt(state, CharAnimEvents.ballIn) : Vector3.Zero;
        state.ballVelocity = state.success
            ? GetForceToAdd(IsJoystickMoved() ? VectorEx.Yaw(moveInput) : state.yaw)
            : Vector3.Zero;
        if (state.success)
        {
            ReportSkill(charBehavID);
        }

        if (!GameModeHelper.singlePlay)
        {
            state.shootmarked = false;
            state.autoMove = drewRebound;
            character.m_fBallInTime = seconds;
            character.m_fRealBallInTime = GameTime.local + seconds;
        }
    }
}
