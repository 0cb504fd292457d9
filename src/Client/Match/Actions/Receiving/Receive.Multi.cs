using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>A catch that a match server decides.</content>
public sealed partial class Receive
{
    /// <summary>Seconds that the ball may be late.</summary>
    private const float Grace = 0.1f;

    public override void ProcessMultiBehaviour()
    {
        BeginCatch();
        passStartPosition = position.YZero();
        BallState pass = ball.state;
        m_StrReceiveAnim = SelectHoopStyleAnimation(GetReceiveAnimation(pass.passType, pass.isLongPass));
        float flight = BallAnimation.Find(pass.animation)?.duration ?? 0;
        m_fReceiveAnimStartTime = pass.time + flight - AnimEventTime(m_StrReceiveAnim, CharAnimEvents.ballIn);
        m_fRealBallInTime = GameTime.local + flight;
        character.receivedStates.Clear();

        if (m_bIsMoveReceive)
        {
            // Of somebody who is played elsewhere no stick is known.
            BeginRunning(position, character.input.isMoving ? VectorEx.Yaw(moveInput) : state.yaw);
            Vector3 velocity = moveInput * stat.GetMovementSpeed();
            character.m_bZMoveCollide = false;
            state.velocity = velocity;
            state.targetVelocity = velocity;
            state.targetPosition = positioner.GetPredictedPosition(position, velocity, velocity, 1f);
        }
        else
        {
            BeginStep(position, YawToBall(), "receive_wait");
            state.lookTarget = pass.charID;
            character.StopMove();
            state.targetPosition = GetMoveStopPosition();
        }

        state.vimorStyle = animationInventory.vimorStyle;
        state.giveMeTheBall = false;
        character.RapidSendMovePacket(m_bIsMoveReceive ? "MoveReceive" : "NormalReceive");
        NotifyStateChanged(false);
    }

    /// <summary>
    /// Decides whether the ball is caught on the run; otherwise the character stops. Who sets a screen doesn't run, though he
    /// was headed somewhere before.
    /// </summary>
    public void CheckMoveReceive()
    {
        m_bIsMoveReceive = character.m_fBoundMoveSpeed > Define.CIRCLE_MOVE_SPEED
            && positioner.CheckMove() && !positioner.FollowsClip
            && Vector3.Distance(position, character.m_vDest) >= 0.01f;
        if (!m_bIsMoveReceive)
        {
            character.CharacterStopNow();
        }
    }

    /// <summary>A catcher who is played elsewhere, and was thought to stand, turns out to be running.</summary>
    public void CatchOnTheRun()
    {
        if (m_selectedPassType != BallBehaviour.PassType.OVERHEAD
            && (state.motionstate == "receive_wait" || !m_bIsMoveReceive))
        {
            m_bIsMoveReceive = true;
            ChangeMotionstateOnly("Move");
            SetAnimRecalculation();
        }
    }

    /// <summary>The hands go to the ball.</summary>
    public void ReceiveBall()
    {
        fBallYaw = GetBallAngle();
        BeginStep(position, m_bIsMoveReceive ? state.yaw : YawToBall(), m_StrReceiveAnim);
        state.vimorStyle = animationInventory.vimorStyle;
        state.collision &= !IsOverhead(m_StrReceiveAnim);
        if (m_bIsMoveReceive)
        {
            state.charanim = "";
        }
        else
        {
            Stand();
            state.targetPosition = GetMoveStopPosition();
        }

        NotifyStateChanged(false);
        if (server)
        {
            character.RapidSendMovePacket("ReceiveBall");
            character.SendCharacterStateImmediately(state);
        }

        mode = Mode.Received;
        ProcessAnimationCategory(m_StrReceiveAnim);
        StartWaitForNonstopPass();
    }

    private void AdvanceMode()
    {
        elapsedTime += Time.Delta;
        switch (mode)
        {
            case Mode.ReceiveEnd:
                mode = Mode.None;
                break;
            case Mode.InputWaiting when elapsedTime > m_inputWaitingTime:
                mode = Mode.ReceiveEnd;
                if (!IsOverhead(m_StrReceiveAnim))
                {
                    EndReceive();
                }

                break;
            case Mode.Waiting when startTime + elapsedTime > m_fReceiveAnimStartTime:
                ReceiveBall();
                break;
        }
    }
}
