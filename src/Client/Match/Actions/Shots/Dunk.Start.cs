using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The beginning of a dunk.</content>
public partial class Dunk
{
    public override void ProcessSingleBehaviour()
    {
        ClearFlags();
        float percent = cheat switch
        {
            Cheat.Success => 100,
            Cheat.Fail => 0,
            _ => CalculateProbability(),
        };
        goalIn = cheat == Cheat.None ? RandomEx.Percent(percent) : cheat == Cheat.Success;
        AnimationInventory inventory = animationInventory!;
        UIStatisticInfo.Text($"{inventory.name}   ", $"{percent}, ToRim : {distanceBetweenCharacterAndRim}");
        Announce(percent);
        state.targetPosition = GetMoveStopPosition();
        inventory.SetStateCategory();
        NotifyStateChanged(false);

        Vector3 target = rim.Position;
        if (BallAnimation.Find(BallBehaviour.Type.DUNK, (int)stat.level, target, goalIn, percent) is { } flight)
        {
            SendDecidedShot(BallBehaviour.Type.DUNK, flight, flight.goalIn, GameTime.local + inventory.ballOutTime, target);
            ReportToTraining(flight);
        }
        else
        {
            Log.Error($"There is no flight for a dunk that {(goalIn ? "scores" : "misses")}: the ball stays.");
        }

        dunkSuccessEffect = goalIn && character == Character.user;
        inventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        ClearFlags();
        float percent = CalculateProbability();
        bool feelsGood = RandomEx.Percent(percent);
        AnimationInventory inventory = animationInventory!;
        UIStatisticInfo.Text($"{inventory.name}   ", $"{percent}");
        character.m_vOldPos = Transform.Position;
        Announce(percent);
        state.shootmarked = stat.shootMarked;
        state.ballPos = rim.Position;
        state.shootfutureposition = rim.Position;
        state.targetPosition = GetMoveStopPosition();
        character.CharacterStopNow();
        NoteBallOut(inventory.ballOutTime);
        inventory.SetStateCategory();
        SendState();
        NotifyStateChanged(false);
        inventory.Reset();

        Character? feels = gameManager.m_bMyObserverMode
            ? Character.GetByID(CharacterManager.Current.m_uObserverTargetID)
            : Character.user;
        dunkSuccessEffect = feelsGood && character == feels;
    }

    private void ClearFlags()
    {
        dunkSuccessEffect = false;
        passDunkFake = false;
        readyDunkLayup = false;
        readyDunkPass = false;
    }

    private void Announce(float percent)
    {
        AnimationInventory inventory = animationInventory!;
        bool isTwoHanded = inventory.name.Contains("twohand", StringComparison.OrdinalIgnoreCase);
        gameManager.npcController.mcu.OrNull()?.PlaySound(
            charBehavID.ToString(), isTwoHanded ? MCU.Voice.Type.TwoHanded : MCU.Voice.Type.OneHanded);

        BeginStateAtRest(position.YZero(), inventory.CalcYaw(rim.Position));
        ShowInventoryItem();
        state.rootAnimScale = GetRootAnimScale();
        state.shootpercent = percent;
        state.collision = false;
    }

    private void ReportToTraining(BallAnimation flight)
    {
        TrainingManager? training = GameModeHelper.isTraining ? gameManager.trainingManager : null;
        if (training != null && goalIn && character == Character.user
            && training.trainingState == TrainingManager.TrainingState.SkillPlay
            && (ID)training.currentBehaviour is ID.DirectDunk or ID.DirectNearDunk)
        {
            training.OnCharacterStateChanged((ID)training.currentBehaviour);
        }

        ReportStyleShot(goalIn && character == Character.user, flight);
    }
}
