using System.Numerics;

namespace Zanra;

/// <summary>
/// Taps a miss away along a recorded flight. It has no ID, so nobody is given it and the door never starts it.
/// </summary>
public class VimorChipout : CharacterBehaviour
{
    private const string anim = "chipout";

    /// <summary>Metres that the ball must be high, and may be away, when he jumps.</summary>
    private const float LowestBall = 2;
    private const float FarthestBall = 3;

    /// <summary>By how much the hand reaches farther than for a rebound.</summary>
    private const float HandReach = 1.2f;

    public override ID charBehavID => ID.None;

    private bool isMissNear
        => ball.state is { behaviour: BallBehaviour.ID.SHOOT, goalIn: false } && ball.position.Y >= LowestBall
            && VectorEx.DistanceYZero(ball.position, position) <= FarthestBall;

    public override bool CanBehaviour() => ball.state.behaviour == BallBehaviour.ID.SHOOT;

    public override void ProcessSingleBehaviour() => SingleStartChipout();

    public override void ProcessMultiBehaviour() => MultiStartChipout();

    public override void OnAnimEnd(string animState) => KeepOrRunOn();

    public override void Resolve(CharacterState record)
    {
        float time = TimeOf(record, CharAnimEvents.ballIn);
        Vector3 met = ball.PredictPosition(time, false);
        Vector3 hand = VectorEx.WorldToLocalPoint(position.YZero(), record.yaw, BallAt(record, CharAnimEvents.ballIn));
        Vector3 reach = VectorEx.LocalToWorldPoint(position.YZero(), record.yaw, hand with { X = 0 });
        float gap = AnimationInventory.DistanceToSegment(met, RootAt(record, CharAnimEvents.ballIn), reach);
        if (isMissNear && gap <= HandReach * table.legacyStat?.reboundHandRange && TimeCheck()
            && BallAnimation.Find(BallBehaviour.Type.VIMORCHIPOUT, (int)stat.level, position, false, 0) is { } flight)
        {
            ball.SendShootRequest(
                charBehavID,
                BallBehaviour.Type.VIMORCHIPOUT,
                charID,
                time,
                flight.name,
                goalIn: false,
                loseballTime: 0,
                shootMarked: stat.shootMarked,
                threePoint: false,
                position: met,
                cancelTime: 0);
        }
    }

    public void SingleStartChipout()
    {
        BeginJump();
        Announce();
        Resolve(state);
    }

    public void MultiStartChipout()
    {
        Vector3 met = BeginJump();
        state.shootpercent = 100;
        if (isMissNear)
        {
            DescribeShot(met, position.YZero());
        }

        AnnounceAndAwaitEcho();
    }

    /// <summary>Whether the shot has touched the rim for the last time.</summary>
    public bool TimeCheck()
        => CanBehaviour()
            && (BallAnimation.Find(ball.state.animation)?.FindEventLast(BallAnimation.Event.RimCollision)
                is not { } touch || GameTime.local >= ball.state.time + touch.time);

    /// <summary>Turns to the ball and shortens the jump to it. Answers where it will be, as he sees it.</summary>
    private Vector3 BeginJump()
    {
        CharacterAnimation.Event? tap = AnimEvent(anim, CharAnimEvents.ballIn);
        Vector3 met = ball.PredictPosition(GameTime.local + (tap?.time ?? 0), false);
        BeginClip(position.YZero(), YawTo(met), anim);
        Vector3 seen = VectorEx.WorldToLocalPoint(position.YZero(), state.yaw, met);
        state.rootAnimScale = animationInventory.GetScale(
            tap?.rootPosition ?? Vector3.Zero,
            seen - (tap?.ballPosition ?? Vector3.Zero),
            Vector3.One,
            AnimationInventory.ScaleOption.Z,
            false);
        return seen;
    }
}
