using System.Numerics;
using Zanra.Network;

namespace Zanra;

public sealed partial class BallState
{
    /// <summary>Deep clones are copied member by member; otherwise through the wire form.</summary>
    public static bool cloneUseHelperFunction = true;

    /// <summary>The record in force, or while a character holds the ball the one that comes next, if any.</summary>
    public static BallState? GetBallState()
    {
        Ball ball = Ball.Current;
        return ball.state.behaviour == BallBehaviour.ID.OWNED ? ball.nextState : ball.state;
    }

    /// <summary>Whether the ball belongs to nobody at a match time, given the answer so far.</summary>
    public bool IsLooseBall(float time, bool lastLooseball)
    {
        if (time < this.time)
        {
            return lastLooseball;
        }

        return behaviour switch
        {
            BallBehaviour.ID.MANUAL or BallBehaviour.ID.PHYSICS => true,
            BallBehaviour.ID.OWNED => false,
            BallBehaviour.ID.SHOOT when time < loseballTime => lastLooseball,
            BallBehaviour.ID.SHOOT => !goalIn || GameModeHelper.isTraining || GameModeHelper.isBasicTraining,
            _ => lastLooseball,
        };
    }

    /// <summary>Whether the ball flies up between the two jumpers.</summary>
    public bool IsJumpball() => BallAnimation.Find(animation)?.type == BallBehaviour.Type.JUMPBALL;

    /// <summary>Whether a team-mate is to finish what flies like a shot that misses.</summary>
    public bool IsLob() => behaviour == BallBehaviour.ID.SHOOT && charBehaviour == CharacterBehaviour.ID.AlleyoopPass;

    /// <summary>Whether the nice pass by which the ball has come, or comes, helps a shot that was begun at a match time.</summary>
    public bool HelpsShot(float begun) => nicePass
        && (behaviour == BallBehaviour.ID.PASS || (behaviour == BallBehaviour.ID.OWNED && begun < time + nicepassTime));

    public bool IsShootBall() => behaviour == BallBehaviour.ID.SHOOT && !IsJumpball();

    /// <summary>Whether a pass has far to go.</summary>
    public bool IsLongPass()
    {
        if (behaviour != BallBehaviour.ID.PASS)
        {
            return false;
        }

        Character? receiver = Character.GetByID(passReceiver);
        return receiver != null
            && VectorEx.DistanceYZero(position ?? Vector3.Zero, receiver.Transform.Position) > Define.DISTANCE_LONGPASS;
    }

    public BallState DeepClone() => cloneUseHelperFunction ? Clone() : WireForm.Copy(this);

    public override string ToString() => behaviour.ToString();
}
