using System.Collections;
using Sideline;

namespace Zanra;

/// <content>A catch that this client decides.</content>
public sealed partial class Receive
{
    public override void ProcessSingleBehaviour()
    {
        BeginCatch();
        m_bIsMoveReceive = animator.velocityRealZ > RunningSpeed;
        fBallYaw = GetBallAngle();
        if (m_bIsMoveReceive)
        {
            BeginRunning(position, state.yaw);
        }
        else
        {
            BeginStep(position.YZero(), YawToBall(), "receive_wait");
            Stand();
        }

        ReportStyle();
        NotifyStateChanged(false);
    }

    /// <summary>Asks for the ball at the moment when it arrives, and begins the catch in time for it.</summary>
    public override IEnumerator OnEnableCoroutine()
    {
        if (!GameModeHelper.singlePlay || mode != Mode.Waiting)
        {
            yield break;
        }

        BallState pass = ball.state;
        string clip = SelectHoopStyleAnimation(GetReceiveAnimation(pass.passType, pass.IsLongPass()));
        float ballIn = AnimEventTime(clip, "ball_in");
        float arrival = pass.time + (BallAnimation.Find(pass.animation)?.duration ?? 0);
        float start = arrival - ballIn;
        if (character.m_bReceiveFail)
        {
            ball.SendPhysicsBallRequest(
                charID, arrival + ballIn, ID.Receive, GetBallInPosition(pass.passType, pass.isLongPass), state.ballVelocity.OrZero());
        }
        else
        {
            ball.SendOwnBallRequest(charID, arrival, ID.Keep);
        }

        yield return WaitForGameTime(start);
        if (state.behaviour != ID.Receive || (ball.state.behaviour != BallBehaviour.ID.PASS && Try(ID.CharacterMove)))
        {
            yield break;
        }

        mode = Mode.ReceiveEnd;
        BeginStep(position.YZero(), m_bIsMoveReceive ? state.yaw : YawToBall(), clip);
        state.time = start;
        state.vimorStyle = animationInventory!.vimorStyle;
        state.collision &= !IsOverhead(clip);
        if (!m_bIsMoveReceive)
        {
            Stand();
        }

        ProcessAnimationCategory(clip);
        ReportStyle();
        NotifyStateChanged(false);
        StartWaitForNonstopPass();
    }

    private void BeginCatch()
    {
        crossPressed = false;
        trianglePressed = false;
        transferReceiveAndRun = false;
        isJumping = false;
        startTime = GameTime.local;
        mode = Mode.Waiting;
    }

    private void ReportStyle()
    {
        TrainingManager? training = GameModeHelper.isTraining ? gameManager.trainingManager : null;
        if (training != null && training.trainingState == TrainingManager.TrainingState.SkillPlay && state.vimorStyle != 0)
        {
            training.VimorStyleSuccess(state.vimorStyle, GetAnimLength(state.charanim));
        }
    }
}
