using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Taking a loose ball off the floor. Nobody has to press a button for it: whoever runs free tries all the time, and
/// steps toward where the ball is going to be.
/// </summary>
public sealed partial class Pickup : CharacterBehaviour
{
    /// <summary>Metres over the floor from which on a ball is out of reach.</summary>
    public const float HighestBall = 1.7f;

    private const string Clip = "Pickup";

    /// <summary>Seconds that nobody reaches for the ball after the referee has tossed it up.</summary>
    private const float TossDelay = 1;

    /// <summary>Seconds between two attempts.</summary>
    private const float Interval = 1;

    private const float Reach = 0.9f;

    /// <summary>How far from the ball the character stops.</summary>
    private const float ArmLength = 0.5f;

    private const float SingleBallInTime = 0.21f;

    private static readonly ActionClips s_clips = new()
    {
        ByName = [Clip],
    };

    /// <summary>Seconds from the start until he has the ball.</summary>
    public float BALL_IN_TIME = 0.05f;

    /// <summary>When he last found that he could.</summary>
    public float lastTime = -2 * Interval;

    public override ID charBehavID => ID.Pickup;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => !GameModeHelper.singlePlay || GameModeHelper.isTraining;

    protected override bool outlastsClip => true;

    /// <summary>Whether a ball lies between the body and the hand.</summary>
    public static bool Determine(
        Character character,
        bool isMovingForward,
        Vector3 rootPosition,
        Vector3 handPosition,
        Vector3 ballPosition,
        Vector3 ballVelocity,
        float capsuleRadius)
    {
        if (training?.GetRecorderMode() == Recorder.Mode.Play)
        {
            return true;
        }

        return AnimationInventory.DistanceToSegment(
            ballPosition, rootPosition with { Y = handPosition.Y }, handPosition)
            <= capsuleRadius;
    }

    public override bool CanBehaviour()
    {
        if (!server || !IsBallFree() || !IsBallSettled() || GameTime.local - lastTime <= Interval || !IsWithinReach())
        {
            return false;
        }

        lastTime = GameTime.local;
        character.m_fEndPickUpTime = 0;
        return true;
    }

    public override void ProcessSingleBehaviour()
    {
        BALL_IN_TIME = SingleBallInTime;
        ReachForBall();
        state.charanim = Clip;
        NotifyStateChanged(false);
        Resolve(state);
    }

    /// <summary>
    /// The step toward the ball was laid out for <see cref="BALL_IN_TIME"/>, so that counts and not the clip.
    /// </summary>
    public override void Resolve(CharacterState record)
        => ball.SendOwnBallRequest(charID, GameTime.local + BALL_IN_TIME, ID.Pickup);

    public override void ProcessMultiBehaviour()
    {
        Vector3 here = Transform.Position;
        state.ballPos = ReachForBall();
        state.targetPosition = here;
        if (character.m_vDirection == Vector3.Zero)
        {
            character.CollideStop(here);
        }
        else
        {
            character.m_vStart = here;
            character.m_vCurPos = here;
            character.m_vDest = here;
            character.m_bInter = true;
        }

        state.position = here;
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        state.success = true;
        state.charanim = "";
        character.CharacterStopNow();
        NotifyStateChanged(false);
    }

    public override void OnAnimEnd(string animState)
    {
        if (GameModeHelper.singlePlay)
        {
            Try(!getsBall ? ID.CharacterMove : GameModeHelper.isTraining ? ID.Dribble : ID.Keep);
        }
        else if (ownsBall)
        {
            Try(ID.Dribble);
        }
        else
        {
            character.m_fEndPickUpTime = GameTime.local;
        }
    }

    /// <summary>Reaches for the ball once more, here only.</summary>
    public void PlayAnimationAgain()
    {
        state.time = GameTime.local;
        state.forceAnimPlay = true;
        animator.OnCharacterStateChanged(state);
    }

    /// <summary>
    /// Where a match server decides, he goes on reaching until he has the ball or does something else.
    /// </summary>
    protected override void OnFrame()
    {
        if (GameModeHelper.singlePlay || character.m_fEndPickUpTime <= 0)
        {
            return;
        }

        if (ownsBall)
        {
            character.m_fEndPickUpTime = 0;
            Try(ID.Dribble);
        }
        else if (animator.animEnd)
        {
            PlayAnimationAgain();
        }
    }

    private static bool HasPassed(float since, float delay) => since <= 0 || GameTime.local - since >= delay;

    /// <summary>Nobody has the ball or is about to get it, and the character has both hands free.</summary>
    private bool IsBallFree()
    {
        BallState flight = ball.state;
        bool isTossed = flight.behaviour == BallBehaviour.ID.SHOOT
            && flight.animation.Contains("jumpball", StringComparison.Ordinal)
            && GameTime.local - flight.time < TossDelay;

        // The ball of the attack before lies there until this client hears who is handed it.
        bool isOver = gameManager.state is { behaviour: GameBehaviour.ID.AttackReady } next && flight.time < next.time;
        return !isTossed && !isOver
            && flight.behaviour is not (BallBehaviour.ID.OWNED or BallBehaviour.ID.PASS or BallBehaviour.ID.MANUAL)
            && ball.Object.ActiveInScene && ball.IsLooseBall()
            && gameManager.state.behaviour
                is not (GameBehaviour.ID.Opening or GameBehaviour.ID.GoalIn or GameBehaviour.ID.ShotclockViolation
                    or GameBehaviour.ID.Jumpball or GameBehaviour.ID.ExtraTimeAttack)
            && state.behaviour is not (ID.Stun or ID.Stepback or ID.Falldown or ID.Fallback or ID.FalldownAir)
            && (state.behaviour == ID.VimorDash
                || !CharacterBehaviourEx.IsAction(state, CharacterState.ActionType.Penetration));
    }

    /// <summary>Whoever has just lost the ball does not have it back at once.</summary>
    private static bool IsBallSettled()
    {
        CharacterManager match = CharacterManager.Current;
        return (GameModeHelper.isNotMainMode
            || HasPassed(match.m_fStartPhysicBallTime, Define.PHYSICBALL_PICKUP_DELAY_TIME))
            && HasPassed(match.m_fStartStealTime, Define.STEAL_PICKUP_DELAY_TIME)
            && HasPassed(match.m_fStartInterCeptTime, Define.INTERCEPT_PICKUP_DELAY_TIME)
            && HasPassed(match.m_fStartReceiveFailTime, Define.RECEIVE_FAIL_PICKUP_DELAY_TIME);
    }

    private bool IsWithinReach()
    {
        Vector3 toBall = (ball.position - position).YZero();
        return ball.position.Y <= HighestBall && toBall.Length() <= Reach
            && (GameModeHelper.isNotMainMode
                || VectorEx.Angle2(Transform.Forward, toBall) <= Define.PICKUP_LIMIT_ANGLE);
    }

    /// <summary>Steps toward where the ball will be when he has it, and answers that place.</summary>
    private Vector3 ReachForBall()
    {
        Vector3 target = ball.PredictPosition(GameTime.local + BALL_IN_TIME, false);
        Vector3 way = (target - position).YZero();
        Vector3 velocity = VectorEx.Normalize(way) * (MathF.Max(0, way.Length() - ArmLength) / BALL_IN_TIME);
        BeginState(position.YZero(), VectorEx.Yaw(way));
        state.velocity = velocity;
        state.targetVelocity = velocity;
        state.motionstate = Clip;
        state.forceAnimPlay = false;
        return target;
    }
}
