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

        ReportStyle(GetAnimLength(state.charanim));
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
        string clip = CatchClipFor(pass);
        float start = ArrivalOf(pass) - AnimEventTime(clip, CharAnimEvents.ballIn);
        Resolve(state);

        yield return WaitForGameTime(start);
        if (state.behaviour != ID.Receive || (ball.state.behaviour != BallBehaviour.ID.PASS && Try(ID.CharacterMove)))
        {
            yield break;
        }

        mode = Mode.ReceiveEnd;
        BeginStep(position.YZero(), m_bIsMoveReceive ? state.yaw : YawToBall(), clip);
        state.time = start;
        state.vimorStyle = animationInventory.vimorStyle;
        state.collision &= !IsOverhead(clip);
        if (!m_bIsMoveReceive)
        {
            Stand();
        }

        ProcessAnimationCategory(clip);
        ReportStyle(GetAnimLength(state.charanim));
        NotifyStateChanged(false);
        StartWaitForNonstopPass();
    }

    /// <summary>
    /// Asks for the pass that is on its way, or lets it slip. A match server calls this when it has granted the pass:
    /// the catcher's own record would come too late.
    /// </summary>
    public override void Resolve(CharacterState record)
    {
        BallState pass = ball.state;
        if (!character.m_bReceiveFail)
        {
            ball.SendOwnBallRequest(charID, ArrivalOf(pass), ID.Keep);
            return;
        }

        ball.SendPhysicsBallRequest(
            charID,
            ArrivalOf(pass),
            ID.Receive,
            position: GetBallInPosition(pass.passType, pass.isLongPass),
            velocity: character.slip);
    }

    private static float ArrivalOf(BallState pass) => pass.time + (BallAnimation.Find(pass.animation)?.duration ?? 0);

    private string CatchClipFor(BallState pass)
        => SelectHoopStyleAnimation(GetReceiveAnimation(pass.passType, pass.IsLongPass()));

    private void BeginCatch()
    {
        crossPressed = false;
        trianglePressed = false;
        transferReceiveAndRun = false;
        isJumping = false;
        startTime = GameTime.local;
        mode = Mode.Waiting;
    }
}
