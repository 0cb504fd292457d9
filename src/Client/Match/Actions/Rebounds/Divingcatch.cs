using System.Numerics;

namespace Zanra;

/// <summary>A dive at a loose ball. Whether it gets there is decided as it begins; it is played either way.</summary>
public class Divingcatch : CharacterBehaviour
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballIn],
        Items = [new("divingcatch") { HasLevel2 = true }],
    };

    public override ID charBehavID => ID.Divingcatch;

    public override ActionClips clips => s_clips;

    /// <summary>Other players stop the diver.</summary>
    public virtual bool isCollided => true;

    /// <summary>How far from the dive's way the ball is still caught, in metres.</summary>
    public virtual float capsuleRadius => Define.DIVING_CATCH_RADIUS;

    /// <summary>Where the ball will be when the hands of a dive that begins now close.</summary>
    private Vector3 ballAtCatch
        => ball.PredictPosition(
            GameTime.local + animationInventory.ballInTime,
            ball.state.behaviour == BallBehaviour.ID.PHYSICS && !ball.isCollidedWithTheGround);

    /// <summary>Who dives past the ball lies on the floor while others fetch it.</summary>
    public override bool isOffered => CanBehaviour() && CanDivingCatchAI();

    /// <summary>Who runs may get there, and a miss may bounce to who stands. At any other ball he dives all the same.</summary>
    public override bool isInVain
        => (character.input.isMoving || ball.state.behaviour == BallBehaviour.ID.SHOOT) && !CanDivingCatchAI();

    public override bool CanBehaviour() => ball.IsLooseBall();

    public override void ProcessSingleBehaviour() => StartDivingcatch();

    public override void ProcessMultiBehaviour() => StartDivingcatch();

    public override void Resolve(CharacterState record)
    {
        if (record.success)
        {
            ball.SendOwnBallRequest(charID, TimeOf(record, CharAnimEvents.ballIn), charBehavID);
            ReportSkill(ID.Divingcatch);
        }
    }

    public void StartDivingcatch()
    {
        float seconds = animationInventory.ballInTime;
        Vector3 target = ballAtCatch;
        BeginClip(position.YZero(), animationInventory.CalcYaw(target));
        state.success = HaveCaught(position, target, capsuleRadius);
        state.forceAnimPlay = false;
        state.collision = isCollided;
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            state.balltime = state.time + seconds;
            character.CharacterStopNow();
            character.m_fBallInTime = seconds;
            character.m_fRealBallInTime = GameTime.local + seconds;
            animationInventory.SetStateCategory();
        }

        Announce();
        animationInventory.Reset();
        ReportStyle(seconds);
    }

    /// <summary>Whether a ball at a place lies within a radius of the way that a dive toward it takes.</summary>
    public bool HaveCaught(Vector3 departure, Vector3 ballPosition, float radius)
    {
        GlobalTable.Row measures = stat.global;
        (float reach, float height) = level < Define.SKILL_LEVEL
            ? (measures.divingCatch_lv1_BallInDistance, measures.divingCatch_lv1_BallInHeight)
            : (measures.divingCatch_lv2_BallInDistance, measures.divingCatch_lv2_BallInHeight);
        Vector3 way = (VectorEx.Normalize((ballPosition - position).YZero()) * reach) with { Y = height };
        return AnimationInventory.DistanceToSegment(OnCourt(ballPosition), departure, position + way) <= radius;
    }

    /// <summary>Whether a dive that began now would reach the ball.</summary>
    public bool CanDivingCatchAI()
        => !ReplayManager.isReplayingMode && HaveCaught(position, ballAtCatch, capsuleRadius);
}
