using System.Numerics;

namespace Zanra;

/// <content>Bringing the player to a stand, or to another place.</content>
public sealed partial class Character
{
    /// <summary>Seconds in which whoever has reached for the ball can't have it yet.</summary>
    private const float JustNow = 0.05f;

    public void StopMove()
    {
        state.velocity = new Vec3();
        state.targetVelocity = new Vec3();
        moveStopStartTime = PlayedTime;
    }

    public void CharacterStopNow() => CharacterStop(position);

    /// <summary>Ends the movement in progress at a point.</summary>
    public void CharacterStop(Vector3 StopPos)
    {
        CharacterBehaviour.ID behaviour = state.behaviour;
        bool reels = behaviour == CharacterBehaviour.ID.Stepback && stepsBackOnTheSpot;
        if (behaviour == CharacterBehaviour.ID.Boxout
            || (!server && (reels || behaviour == CharacterBehaviour.ID.Receive)))
        {
            return;
        }

        HaltAt(StopPos);
        if (behaviour != CharacterBehaviour.ID.VimorMovingScreen)
        {
            m_vDirection = Vector3.Zero;
        }

        state.velocity = new Vec3();
        state.targetVelocity = new Vec3();
        if (behaviour == CharacterBehaviour.ID.Stuck)
        {
            string stand = OwnsBall ? "dribble_relax_rhand" : "Move";
            state.motionstate = stand;
            state.charanim = stand;
            NotifyStateChanged(true);
        }
    }

    /// <summary>Ends the movement in progress at a point where somebody was in the way.</summary>
    public void CollideStop(Vector3 StopPos)
    {
        HaltAt(StopPos);
        state.success = false;
        m_vDirection = Vector3.Zero;
    }

    /// <summary>Tells the authority that somebody has stopped the player.</summary>
    public void StartStopCollide(uint targetCollisionID)
    {
        state.ServerStartPos = position;
        NotifyStateChanged(true);
        collision.behaviour = state.behaviour;
        collision.targetuid = targetCollisionID;
        collision.ServerStartPos = position;
        collision.ClientDirectionVector = new Vec3();
        SendCollisionPacket(collision);
        m_fLastCollideTime = GameTime.local;
    }

    /// <summary>Puts the player at a point and lets him stand there, with or without the ball.</summary>
    public void Reset(Vector3 pos, float yaw)
    {
        bool hasJustReached = state.behaviour == CharacterBehaviour.ID.Pickup && GameTime.local - state.time < JustNow;
        input.cross = false;
        input.move = Vector3.Zero;
        state.giveMeTheBall = false;
        positioner.ResetPosition(pos, yaw);
        CharacterBehaviour.ID stand = OwnsBall ? CharacterBehaviour.ID.Dribble : CharacterBehaviour.ID.CharacterMove;
        if (GameModeHelper.isNotMainMode)
        {
            EndForTrainer(stand, hasJustReached);
        }
        else
        {
            skill.ProcessZanraTransition(stand, false);
        }
    }

    /// <summary>
    /// Where something is taught one is put back in the middle of anything, and none of it may go on at the new place. Only
    /// the ball is left to him for whom he has just reached.
    /// </summary>
    private void EndForTrainer(CharacterBehaviour.ID stand, bool hasJustReached)
    {
        aiControl.Forget();
        foreach (CharacterBehaviour action in charBehavs.Values)
        {
            action.StopSendShootReqeust();
        }

        if (!hasJustReached && !skill.ProcessZanraTransition(stand, false)
            && state.behaviour is not (CharacterBehaviour.ID.Keep or CharacterBehaviour.ID.Dribble))
        {
            skill.ProcessZanraTransition(stand, isConfirmed: true);
        }

        // Whatever he has just done he may do again at once.
        skill.cooldownTime?.Deactivate();
        if (!hasJustReached)
        {
            skill.GetZanraBehaviour<Pickup>()?.lastTime = float.MinValue;
        }
    }

    private void HaltAt(Vector3 point)
    {
        m_bInter = false;
        if (server && m_fBoundMoveSpeed > 0f)
        {
            m_fBoundMoveSpeed = 0f;
        }

        m_vStart = point;
        m_vDest = point;
        m_vCurPos = point;
        Transform.Position = point;
    }
}
