using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What follows a catch.</content>
public sealed partial class Receive
{
    public override void OnAnimEnd(string animState)
    {
        isJumping = false;
        isLand = false;
        if (GameModeHelper.singlePlay)
        {
            if (mode == Mode.ReceiveEnd)
            {
                EndReceive(animState);
            }

            return;
        }

        if (mode != Mode.Received)
        {
            return;
        }

        bool isOverhead = IsOverhead(m_StrReceiveAnim);
        if (!isOverhead && IsBallOwner())
        {
            EndReceive();
        }

        // Whatever has followed has switched this action off, and the mode with it.
        if (state.behaviour == ID.Receive)
        {
            mode = Mode.InputWaiting;
            m_inputWaitingTime = elapsedTime + Grace;
            if (isOverhead)
            {
                EndReceive(animState);
            }
        }
    }

    /// <summary>The ball is in the hands, or will be next.</summary>
    public bool IsBallOwner() => getsBall;

    /// <summary>Goes on after a catch in a network match.</summary>
    public void EndReceive()
    {
        if (!IsBallOwner())
        {
            Try(ID.CharacterMove);
        }
        else if (server)
        {
            _ = FollowUp() || Try(ID.Keep);
        }
        else if (m_bIsMoveReceive)
        {
            RunOnWithBall("dribble_relax_rhand");
        }
        else
        {
            Try(ID.Keep);
        }
    }

    /// <summary>Goes on after the clip of a catch.</summary>
    public void EndReceive(string animState)
    {
        if (character.m_bReceiveFail && IsOverhead(m_StrReceiveAnim))
        {
            CharacterManager.Current.m_fStartReceiveFailTime = GameTime.local;
            if (Try(ID.CharacterMove))
            {
                return;
            }
        }

        if (!IsBallOwner())
        {
            Try(ID.CharacterMove);
        }
        else if (!server || !FollowUp())
        {
            Try(GameModeHelper.isTraining ? ID.Dribble : ID.Keep);
        }
    }

    /// <summary>Whether the ball has been stolen from the receiver, who is dazed by that.</summary>
    public bool CheckSteal(Character receiver)
    {
        BallState flight = ball.state;
        (bool isStolen, bool isDazed, Stun.Mode daze) =
            (flight.behaviour, flight.charBehaviour, flight.reservedCharBehaviour) switch
            {
                (BallBehaviour.ID.OWNED, ID.StealAndCatch, _)
                    => (true, receiver.m_StealCatch && flight.charID != receiver.charID, Stun.Mode.StealAndCatch),
                (BallBehaviour.ID.OWNED, ID.Steal, _) or (BallBehaviour.ID.PHYSICS, _, ID.Steal)
                    => (true, receiver.m_Steal, Stun.Mode.Defalut),
                (BallBehaviour.ID.PHYSICS, _, ID.MoveSteal) => (true, receiver.m_MoveSteal, Stun.Mode.Defalut),
                _ => default,
            };
        if (isDazed && Character.GetByID(flight.charID) is { } thief)
        {
            receiver.skill.GetZanraBehaviour<Stun>()?.StartStun(thief, false, daze, true);
        }

        return isStolen;
    }

    /// <summary>Lets a pass that is asked for during the catch leave the hands as the ball arrives in them.</summary>
    public void StartWaitForNonstopPass()
    {
        if (server && hasNonstopPass && !ball.state.isLongPass && CurAnimEvent(CharAnimEvents.ballIn) is { } catching)
        {
            nonstopPassCoroutine?.Stop();
            nonstopPassCoroutine = Run(WaitForNonstopPassTime(catching.time - nonstopPassBallOutTime));
        }
    }

    public IEnumerator WaitForNonstopPassTime(float seconds)
    {
        yield return Wait.Seconds(seconds);
        if (crossPressed)
        {
            Try(ID.NonstopPass);
        }

        nonstopPassCoroutine = null;
    }

    /// <summary>Starts what the buttons asked for during the catch.</summary>
    private bool FollowUp()
    {
        if (trianglePressed && Try(ID.QuickPostSpin))
        {
            return true;
        }

        return !IsOverhead(state.charanim)
            && ((character.vimor_start && Try(ID.BackstepJumpShot))
                || (circleInput && (Try(ID.QuickNearShot) || Try(ID.JumpShotQuick)))
                || ((rectangleInput || transferReceiveAndRun) && Try(ID.ReceiveAndRun)));
    }
}
