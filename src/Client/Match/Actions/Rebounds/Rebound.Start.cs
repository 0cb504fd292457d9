using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The jump itself, and the claim to the ball.</content>
public partial class Rebound
{
    private const int AdviceTooEarly = 300;

    public override void ProcessSingleBehaviour() => StartSingleRebound();

    public override void ProcessMultiBehaviour() => StartMultiRebound();

    /// <summary>
    /// Enters the claim of a jump that reaches the ball. The ball's authority chooses among the claims.
    /// </summary>
    public override void Resolve(CharacterState record)
    {
        if (record.success)
        {
            ball.SendOwnBallRequest(charID, TimeOf(record, CharAnimEvents.ballIn), charBehavID);
        }
    }

    public void StartSingleRebound()
    {
        bool isReachable = Prepare();
        if (!success)
        {
            if (isReachable)
            {
                StartFailSingleRebound(animStartPosition, animationInventory.yaw, animStartTime);
            }
            else
            {
                StartFailSingleRebound(
                    position.YZero(), animationInventory.CalcYaw(ball.position.YZero()), GameTime.local);
            }

            return;
        }

        BeginJump();
        Resolve(state);
        Announce();
        animationInventory.Reset();

        // Skill training counts every rebound as the powerful one.
        ReportSkill(ID.PowerRebound);
        ReportStyle(animationInventory.ballInTime);
    }

    public void StartMultiRebound()
    {
        bool isReachable = Prepare();
        if (!success)
        {
            StartFailMultiRebound(
                isReachable ? animStartPosition : position.YZero(),
                animationInventory.CalcYaw(ball.position.YZero()),
                isReachable ? animStartTime : GameTime.local);
            return;
        }

        BeginJump();
        character.m_bIsRebound = true;
        character.CharacterStopNow();
        state.targetPosition = GetMoveStopPosition();
        animationInventory.SetStateCategory();
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        character.m_fRealBallInTime = GameTime.local + animationInventory.ballInTime;
        AnnounceJump();
        animationInventory.Reset();
    }

    public void StartFailSingleRebound(Vector3 position, float yaw, float time)
    {
        BeginFailure(position, yaw, time);
        NotifyStateChanged(false);
    }

    public void StartFailMultiRebound(Vector3 position, float yaw, float time)
    {
        BeginFailure(position, yaw, time);
        character.m_bIsRebound = false;
        character.CharacterStopNow();
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        NotifyStateChanged(false);
    }

    public void PrintLog()
    {
        if (DebugUI.isOn)
        {
            Vector3 here = position.YZero();
            Vector3 predicted = ball.PredictPosition(GameTime.local + animationInventory.ballInTime, false);
            DebugUI.Text(
                "Rebound",
                $"Ball : {ball.position} Character : {here} Distance : {Vector3.Distance(ball.position, here)} Predicted Ball : {predicted}",
                false);
        }
    }

    /// <summary>Plays a jump that reaches the ball, and tells the match server.</summary>
    protected virtual void AnnounceJump() => NotifyStateChanged(false);

    /// <summary>Chooses the animation and judges the jump. Answers whether the ball is in reach at all.</summary>
    private bool Prepare()
    {
        SelectAnimation();
        animationInventory.SetCategory(type.ToString());
        if (!ReplayManager.isReplayingMode)
        {
            ReboundAnim = animationInventory.name;
        }

        PrintLog();
        success = CheckReboundEnable();
        if (!success)
        {
            return false;
        }

        animStartTime = GameTime.local;
        animStartPosition = position.YZero();
        isLongDistance = CheckIsLongDistance(animStartTime, out float distance);
        success = distance < Define.MAX_DISTANCE_BETWEEN_BALL_AND_PLAYER;
        if (success && !ReboundTimeCheck())
        {
            success = false;
            ExplainMiss(AdviceTooEarly);
        }

        if (success && isFollowed
            && VectorEx.DistanceYZero(animStartPosition, ball.position) <= Define.VIMOR_RECOVER_REBOUND_DISTANCE)
        {
            skill.vimor?.Restore(Vimor.Action.Rebound);
        }

        return true;
    }

    private void BeginJump()
    {
        BeginStateAtRest(
            animStartPosition, type == Type.normal ? animationInventory.CalcYaw(ball.position) : character.yaw);
        state.time = animStartTime;
        state.success = true;
        state.rootAnimScale = GetRootAnimScale();
        state.collision = false;
        ShowInventoryItem();
    }

    private void BeginFailure(Vector3 place, float yaw, float time)
    {
        type = Type.fail;
        animationInventory.SetCategory(nameof(Type.fail));
        BeginClip(place, yaw, animationInventory.name);
        state.time = time;
        state.success = false;
        state.rootAnimScale = GetFailedRootAnimScale();
        state.targetPosition = GetMoveStopPosition();
        UIStatisticInfo.Text("ballPos", $"Rebound Ball Position : {ball.position}");
    }
}
