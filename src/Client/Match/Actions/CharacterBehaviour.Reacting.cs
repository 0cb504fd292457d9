using System.Numerics;

namespace Zanra;

/// <content>
/// What the reactions to a contact share. Whoever finds the contact starts them past the door, so the state still holds
/// what the action before them wrote.
/// </content>
public abstract partial class CharacterBehaviour
{
    /// <summary>Where a ball that is knocked out of the character's hands begins.</summary>
    protected Vector3 knockedBallPosition => position.YZero() + Stun.BALL_POSITION;

    /// <summary>Writes into the state that a clip begins on the floor, where the character is.</summary>
    protected void BeginReaction(float yaw, string clip)
    {
        uint style = state.vimorStyle;
        BeginClip(position.YZero(), yaw, clip);
        state.vimorStyle = style;

        // Hit again, he begins again: the clip's way would otherwise start over under a body that plays on.
        state.forceAnimPlay = animator.IsEqualCurrentStateMotionstate(clip);
    }

    /// <summary>Writes into the state that the character stands where he has met somebody, facing as he did.</summary>
    protected void BeginStop(string pose)
    {
        character.m_fLastCollideTime = GameTime.local;
        state.behaviour = charBehavID;
        state.turn = gameManager.state.turn;
        state.time = GameTime.local;
        state.motionstate = pose;
        state.charanim = "";
        state.rootAnimScale = null;
        state.forceAnimPlay = false;
        state.ServerStartPos = position;
        state.position = position;
        state.targetPosition = position;
        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;

        // A pose that plays already doesn't begin anew, and would be laid from where it once began.
        positioner.pivotForAnim = position.YZero();
    }

    /// <summary>Tells everybody that the character has been stopped where he is, and by whom.</summary>
    protected void ReportCollision(Collision message, uint colliderCharID)
    {
        character.m_fLastCollideTime = GameTime.local;
        message.behaviour = charBehavID;
        message.targetuid = colliderCharID;
        message.ServerStartPos = position;
        message.ClientDirectionVector = Vector3.Zero;
        character.SendCollisionPacket(message);
    }

    /// <summary>Writes into the state how the ball would pop out of the character's hands.</summary>
    protected void NoteKnockedBall()
    {
        state.ballPos = knockedBallPosition;
        state.ballVelocity = Stun.BALL_VELOCITY;
    }

    /// <summary>Has the ball pop out of the character's hands after some seconds, if he has it.</summary>
    protected void KnockBallLoose(ID cause, float delay)
    {
        if (ownsBall)
        {
            ball.SendPhysicsBallRequest(charID, GameTime.local + delay, cause, knockedBallPosition, Stun.BALL_VELOCITY);
        }
    }

    /// <summary>The way from the character to a place, in degrees.</summary>
    protected float YawTo(Vector3 place) => VectorEx.Yaw(place - position);
}
