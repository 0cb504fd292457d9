using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The jump itself. Where this client decides, it asks for the ball; a match server takes the state for that.</content>
public partial class Rebound
{
    private const int AdviceTooEarly = 300;

    public override void ProcessSingleBehaviour() => StartSingleRebound();

    public override void ProcessMultiBehaviour() => StartMultiRebound();

    public void StartSingleRebound()
    {
        bool isReachable = Prepare();
        if (!success)
        {
            if (isReachable)
            {
                StartFailSingleRebound(animStartPosition, animationInventory!.yaw, animStartTime);
            }
            else
            {
                StartFailSingleRebound(position.YZero(), animationInventory!.CalcYaw(ball.position.YZero()), GameTime.local);
            }

            return;
        }

        ball.SendOwnBallRequest(charID, animStartTime + animationInventory!.ballInTime, charBehavID);
        Announce();
        NotifyStateChanged(false);
        animationInventory.Reset();
        ReportToTraining();
    }

    public void StartMultiRebound()
    {
        bool isReachable = Prepare();
        if (!success)
        {
            StartFailMultiRebound(
                isReachable ? animStartPosition : position.YZero(),
                animationInventory!.CalcYaw(ball.position.YZero()),
                isReachable ? animStartTime : GameTime.local);
            return;
        }

        Announce();
        character.m_bIsRebound = true;
        character.CharacterStopNow();
        state.targetPosition = GetMoveStopPosition();
        animationInventory!.SetStateCategory();
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        character.m_fRealBallInTime = GameTime.local + animationInventory.ballInTime;
        NotifyStateChanged(false);
        animationInventory.Reset();
    }

    public void StartFailSingleRebound(Vector3 position, float yaw, float time)
    {
        AnnounceFailure(position, yaw, time);
        NotifyStateChanged(false);
    }

    public void StartFailMultiRebound(Vector3 position, float yaw, float time)
    {
        AnnounceFailure(position, yaw, time);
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
            Vector3 predicted = ball.PredictPosition(GameTime.local + animationInventory!.ballInTime, false);
            DebugUI.Text(
                "Rebound",
                $"Ball : {ball.position} Character : {here} Distance : {Vector3.Distance(ball.position, here)} Predicted Ball : {predicted}",
                false);
        }
    }

    /// <summary>Chooses the animation and judges the jump. Answers whether the ball is in reach at all.</summary>
    private bool Prepare()
    {
        SelectAnimation();
        animationInventory!.SetCategory(type.ToString());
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
            Advise(AdviceTooEarly);
        }

        if (success && CountsForGauge()
            && VectorEx.DistanceYZero(animStartPosition, ball.position) <= Define.VIMOR_RECOVER_REBOUND_DISTANCE)
        {
            skill.vimor.OrNull()?.Restore(Vimor.Action.Rebound);
        }

        return true;
    }

    private bool CountsForGauge()
        => gameManager.m_bMyObserverMode
            ? CharacterManager.Current.m_uObserverTargetID == charID
            : character == Character.user || character.IsSelfDeepLearningAI;

    private void Announce()
    {
        BeginStateAtRest(
            animStartPosition, type == Type.normal ? animationInventory!.CalcYaw(ball.position) : character.yaw);
        state.time = animStartTime;
        state.success = true;
        state.rootAnimScale = GetRootAnimScale();
        state.collision = false;
        ShowInventoryItem();
        state.targetPosition = GetMoveStopPosition();
    }

    private void AnnounceFailure(Vector3 place, float yaw, float time)
    {
        type = Type.fail;
        animationInventory!.SetCategory(nameof(Type.fail));
        BeginStateAtRest(place, yaw);
        state.time = time;
        state.success = false;
        state.motionstate = animationInventory.name;
        state.charanim = animationInventory.name;
        state.rootAnimScale = GetFailedRootAnimScale();
        state.targetPosition = GetMoveStopPosition();
        UIStatisticInfo.Text("ballPos", $"Rebound Ball Position : {ball.position}");
    }

    /// <summary>Skill training counts every rebound as the powerful one.</summary>
    private void ReportToTraining()
    {
        TrainingManager? training = GameModeHelper.isTraining ? gameManager.trainingManager : null;
        if (training != null && training.trainingState == TrainingManager.TrainingState.SkillPlay)
        {
            training.OnCharacterStateChanged(ID.PowerRebound);
            if (state.vimorStyle != 0)
            {
                training.VimorStyleSuccess(state.vimorStyle, animationInventory!.ballInTime);
            }
        }
    }
}
