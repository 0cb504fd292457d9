using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The ball follows a recorded flight: a shot, a dunk, the jump ball's toss. It leaves the hand that really lets it go,
/// and tells ball and court what happens on the way.
/// </summary>
public sealed partial class ShootBallControl : BallBehaviour
{
    /// <summary>The message by which ball and court hear of it.</summary>
    public const string onAnimEvent = "OnAnimEvent";

    /// <summary>The flight in progress.</summary>
    public BallAnimation? anim;

    /// <summary>The next event to be told.</summary>
    public int eventIndex;

    public float duration;

    /// <summary>The ball has been put where the flight ends.</summary>
    public bool durartionEnd;

    /// <summary>When the ball meets the floor; never, for a flight that doesn't say.</summary>
    public float groundCollisionTime;

    /// <summary>The ball flies on a parabola until <see cref="fBall_time"/>.</summary>
    public bool bParabola;

    /// <summary>With vy and vz, the velocity at which the ball sets off on its parabola, in metres a second.</summary>
    public float vx;
    public float vy;
    public float vz;

    public float g = Ballistics.Gravity;

    /// <summary>The flight's first touch of anything.</summary>
    public float fBall_time;

    public Vector3 Start_Pos;

    private RingDetour _detour;
    private BodyGlance _glance;

    public override ID ballBehavID => ID.SHOOT;

    private static Character? Shooter => Character.GetByID(state.charID);

    /// <summary>Lays the parabola from the hand to the flight's first touch.</summary>
    public void Parabola()
    {
        fBall_time = anim!.GetParabolaCollisionEvent()?.time ?? anim.duration;
        Start_Pos = state.position ?? Vector3.Zero;
        Vector3 velocity = Ballistics.LaunchVelocity(Start_Pos, anim.GetPosition(fBall_time), fBall_time);
        (vx, vy, vz) = (velocity.X, velocity.Y, velocity.Z);
        _detour = new RingDetour(Start_Pos, velocity, fBall_time);
    }

    /// <summary>
    /// The parabola ends on the recorded path, which the ball follows from there; other flights are shifted to the hand
    /// and join their path little by little.
    /// </summary>
    public override Vector3 GetPosition(BallState state, float time)
    {
        anim ??= BallAnimation.Find(state.animation);
        if (anim == null)
        {
            return ball.position;
        }

        float elapsed = time - state.time;
        if (!bParabola)
        {
            return anim.GetShootBallPosition(elapsed, state.position ?? anim.startPosition);
        }

        return elapsed < fBall_time
            ? Ballistics.Position(Start_Pos, new Vector3(vx, vy, vz), elapsed) + _detour.At(elapsed)
            : anim.GetPosition(elapsed);
    }

    public override void ManualUpdate(float deltaTime)
    {
        if (gameManager.isSlowMotionEnabled && Time.Played - Define.SLOW_MOTINO_DURATION >= slowMotionStartTime)
        {
            EndSlowMotion();
        }

        if (anim == null)
        {
            return;
        }

        float elapsed = GameTime.local - state.time;
        if (groundCollisionTime < elapsed && !ball.isCollidedWithTheGround)
        {
            ball.isCollidedWithTheGround = true;
            ball.m_ballTrail?.OnGroundCollision();
        }

        if (duration < elapsed && !durartionEnd)
        {
            durartionEnd = true;
            Place(duration, deltaTime);
            return;
        }

        Place(elapsed, deltaTime);
        if (eventIndex < anim.events.Count && anim.events[eventIndex].time <= elapsed)
        {
            TellEvent(anim.events[eventIndex].name);
            eventIndex++;
        }
    }

    protected override void OnFrame() => ManualUpdate(Time.Delta);

    protected override void OnEnabled()
    {
        Character? shooter = Shooter;
        shooter?.currentBehaviour.OrNull()?.StopShootSmoother();
        if (state.charBehaviour == CharacterBehaviour.ID.AlleyoopPass && shooter != null)
        {
            ball.SetLastPass(shooter);
        }

        DrawCircularSector();
        ball.SetAssistDuration(state.charBehaviour, ID.SHOOT, (float)Time.Played);
        if (!GameModeHelper.isTraining)
        {
            StartSkillName();
        }

        CharacterManager.Current.m_fLastShootingTime = GameTime.local;
        if (!GameModeHelper.isNotMainMode && !ReplayManager.isReplayingMode && IsBuzzerBeater())
        {
            StartSlowMotion();
        }

        ball.isCollidedWithTheGround = false;
        if (shooter != null)
        {
            FillGauge(shooter);
            TakeReleasePoint(shooter);
        }

        rigidbody.IsKinematic = true;
        anim = BallAnimation.Find(state.animation);
        if (anim != null)
        {
            StartFlight(shooter);
        }
    }

    protected override void OnDisabled()
    {
        RemoveCircularSectors();
        ball.m_ballTrail?.OnShootBallControlDisable(ball.Object);
        StopSkillName();
        if (gameManager is { isSlowMotionEnabled: true })
        {
            EndSlowMotion();
        }

        if (Object.ActiveInScene)
        {
            bParabola = false;
        }
    }

    private void StartFlight(Character? shooter)
    {
        state.loseballTime = state.time + anim!.GetLooseBallTime();
        if (shooter?.state.behaviour == CharacterBehaviour.ID.Shoot)
        {
            PlayMCVoice(shooter);
        }

        duration = anim.duration;
        groundCollisionTime = anim.FindEvent(BallAnimation.Event.GroundCollision)?.time ?? float.PositiveInfinity;
        durartionEnd = false;
        eventIndex = 0;
        _glance = default;
        Sound.Play("throwing", ball.audioSource);
        ShowUIEffect();
        ball.m_ballTrail?.OnShootBallControlEnable(state, anim);
        TrainingEvents.Tell(
            BasicTrainingBehaviour.BasicTrainingEvents.OnShoot, TutorialBehaviour.TutorialEvent.OnShoot);
        if (anim.leavesOnParabola)
        {
            bParabola = true;
            Parabola();
        }
        else if (anim.isPass || anim.type is Type.ALLEYOOP_SHOT or Type.CHIPOUT or Type.VIMORCHIPOUT or Type.SHOTBLOCK)
        {
            bParabola = false;
        }

        if (GameModeHelper.decides && state.nicePass)
        {
            state.nicePass = false;
            state.nicepassPercent = 0;
            state.nicepassTime = 0;
        }
    }

    /// <summary>The ball leaves the hand where it is on this client, whatever the authority says.</summary>
    private static void TakeReleasePoint(Character shooter)
    {
        const string Fingertip =
            "Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 Spine2/Bip01 Neck/Bip01 R Clavicle/Bip01 R UpperArm"
            + "/Bip01 R Forearm/Bip01 R Hand/Bip01 R Finger1";
        const float ChipoutHeight = 2.9f;

        // A recorded shot knows where it left the hand, which may be far from there when a clip begins.
        if (shooter.ballBone == null || ReplayManager.isReplayingMode)
        {
            return;
        }

        if (shooter.state.motionstate != "chipout")
        {
            state.position = shooter.ballBone.Position;
        }
        else if (shooter.model?.Find(Fingertip) is { } finger)
        {
            state.position = finger.Transform.Position with { Y = ChipoutHeight };
        }
    }

    private static void FillGauge(Character shooter)
    {
        bool counts = gameManager.m_bMyObserverMode
            ? shooter.charID == CharacterManager.Current.m_uObserverTargetID
            : shooter.earnsGauge;
        if (counts)
        {
            shooter.skill.vimor?.Restore(state.threePoint ? Vimor.Action.ThreePoints : Vimor.Action.TwoPoints);
        }
    }

    private void Place(float elapsed, float deltaTime)
    {
        Vector3 place = GetPosition(state, state.time + elapsed);
        bool hasScored = elapsed > anim!.FindEvent(BallAnimation.Event.GoalIn)?.time;
        Transform.Position = hasScored ? _glance.Step(place, deltaTime) : place;
        Transform.Rotation = anim.GetShootBallRotation(elapsed, state.position ?? anim.startPosition, rim.Position);
        Stage.Current.basketballNet.OrNull()?.Feel(Transform.Position, anim.GetNetPush(elapsed));
    }

    private void TellEvent(string name)
    {
        Object.Send(onAnimEvent, name);
        if (Stage.Instance != null)
        {
            Stage.Current.Object.Send(onAnimEvent, name);
        }
    }
}
