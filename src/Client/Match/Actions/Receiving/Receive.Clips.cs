using System.Numerics;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <content>How the ball is caught, and where the hands meet it.</content>
public sealed partial class Receive
{
    /// <summary>Chooses the clip by the kind of pass, its length and the side that the ball comes from.</summary>
    public string GetReceiveAnimation(PassType passType, bool isLongPass)
    {
        m_selectedPassType = passType;
        bool isOverhead = passType == PassType.OVERHEAD;
        Character? sender = ball.passSender;
        if (sender != null && !isOverhead && VectorEx.DistanceYZero(sender.position, position) < SHORT_RECEIVE_DIST)
        {
            return m_bIsMoveReceive ? "receiverun_fast" : "receive_fast";
        }

        if (sender == null)
        {
            return CatchStanding("receive_chest");
        }

        return GameModeHelper.singlePlay
            ? ChooseSingle(passType, isOverhead, isLongPass)
            : ChooseMulti(passType, isOverhead, isLongPass);
    }

    /// <summary>Who shows this clip runs on, and no clip moves him.</summary>
    public static bool IsOnTheRun(string clip)
        => clip == "Move" || clip.StartsWith("receiverun", StringComparison.Ordinal);

    /// <summary>Chooses the clip again when a character that is played elsewhere turns out to be running.</summary>
    public void SetAnimRecalculation()
        => m_StrReceiveAnim = GetReceiveAnimation(m_selectedPassType, m_selectedPassType == PassType.OVERHEAD);

    public float GetBallAngle()
        => VectorEx.Yaw(VectorEx.WorldToLocalPoint(position.YZero(), state.yaw, ball.position).YZero());

    /// <summary>The clip that the character's special-move styles put in the place of another.</summary>
    public string SelectHoopStyleAnimation(string clip)
    {
        if (animationInventory.GetCategoryByAnimationName(clip) is not { } category)
        {
            return clip;
        }

        return animationInventory.GetItem(category)?.name ?? clip;
    }

    /// <summary>The next catch of this kind plays the next clip.</summary>
    public void ProcessAnimationCategory(string clip)
    {
        if (animationInventory.GetCategoryByAnimationName(clip) is { } category)
        {
            animationInventory.Reset(category);
        }
    }

    public CharacterAnimation.Event? GetBallInEvent()
        => AnimEvent(GetReceiveAnimation(ball.state.passType, ball.state.isLongPass), CharAnimEvents.ballIn);

    /// <summary>Where the hands take the ball.</summary>
    public Vector3 GetBallInPosition(PassType passType, bool longPass)
    {
        if (GameModeHelper.singlePlay)
        {
            return AnimEvent(GetReceiveAnimation(passType, longPass), CharAnimEvents.ballIn) is { } catching
                ? VectorEx.LocalToWorldPoint(state.position.OrZero(), state.yaw, catching.ballPosition)
                : character.rHand.Position;
        }

        selectedEvent ??= GetBallInEvent();
        return selectedEvent is null
            ? ball.position
            : VectorEx.LocalToWorldPoint(
                passStartPosition, VectorEx.Yaw((ball.position - passStartPosition).YZero()),
                selectedEvent.ballPosition);
    }

    /// <summary>Where the ball slips out of the hands.</summary>
    public Vector3 GetPhysicBallInPosition()
    {
        selectedEvent ??= AnimEvent(state.motionstate, CharAnimEvents.ballIn);
        return selectedEvent is null
            ? character.rHand.Position
            : VectorEx.LocalToWorldPoint(Transform.Position, state.yaw, selectedEvent.ballPosition);
    }

    private string ChooseSingle(PassType passType, bool isOverhead, bool isLongPass)
        => character.m_bReceiveFail || (isOverhead && isLongPass) ? CatchStanding(OverheadClip)
            : isOverhead ? CatchStanding("receive_high")
            : passType == PassType.SHORTPASS || !m_bIsMoveReceive ? CatchStanding("receive_chest")
            : CatchRunning();

    private string ChooseMulti(PassType passType, bool isOverhead, bool isLongPass)
    {
        if (isOverhead && isLongPass)
        {
            return CatchStanding(OverheadClip);
        }

        if (!m_bIsMoveReceive && !isLongPass && isOverhead)
        {
            return "receive_high";
        }

        fBallYaw = GetBallAngle();
        return m_bIsMoveReceive ? CatchRunning() : "receive_chest";
    }

    private string CatchStanding(string clip)
    {
        m_bIsMoveReceive = false;
        return clip;
    }

    /// <summary>On the run the ball comes from a side, from ahead or from behind.</summary>
    private string CatchRunning()
    {
        Vector3 toBall = ball.position - position;
        float side = Vector3.Cross(character.course, toBall).Y;
        float ahead = Vector3.Dot(character.course, toBall);
        return side > 0 && fBallYaw is > ANGLE_DEFAULT and <= ANGLE_BACK_RECEIVE ? "receiverun_right"
            : side < 0 && fBallYaw is >= -ANGLE_BACK_RECEIVE and < -ANGLE_DEFAULT ? "receiverun_left"
            : ahead > 0 ? "receiverun_chest"
            : ahead < 0 ? "receiverun_back"
            : GameModeHelper.singlePlay ? CatchStanding("receive_chest")
            : "receive_chest";
    }
}
