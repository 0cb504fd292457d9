using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The learner shoots, and can't miss. The helper fetches what lies about and throws it to him.</summary>
public sealed class TwopointShotTutorial : TutorialBehaviour
{
    private const float Arrived = 0.3f;

    /// <summary>Whoever is closer stands in the learner's way, and marks him.</summary>
    private const float Room = 2;

    /// <summary>Where the helper passes from, each time from another place.</summary>
    public Vector3[] helperPositions = [];

    private int helperIndex;

    /// <summary>The helper has the ball and is to pass it.</summary>
    private bool isAvailablePass;

    public override ID charBehavID => ID.Shoot;

    /// <summary>Sends the helper, if the ball is hers, to where she passes it from.</summary>
    public void PickupByHelper(int taskIndex)
    {
        if (helper is { } passer && ball.IsOwner(passer.charID) && !isAvailablePass && !isCompleteTask(taskIndex))
        {
            helperIndex = RandomEx.SelectNewIndex(helperPositions, helperIndex);
            Brain?.OnMove(helperPositions[helperIndex].YZero());
            isAvailablePass = true;
        }
    }

    public void MovetoPickUp()
    {
        bool isLoose = ball.state.behaviour == BallBehaviour.ID.PHYSICS;
        helperMode = isLoose ? HelperMode.Pickup : HelperMode.Stay;
        if (isLoose)
        {
            Brain?.OnPickup();
        }
    }

    protected override bool IsTaught(BallState shot) => shot.charBehaviour is ID.Shoot or ID.JumpShotSide;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        isAvailablePass = false;
        if (user is { } learner)
        {
            CharacterManager.ChangeCharacterTeam(learner, 1);
        }

        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        SetBallPositionByRandom(0);
        Stage.Current.SetActiveStageObjects(true, false, false);
    }

    protected override void OnFrame()
    {
        isAvailablePass &= helper is { } holder && ball.IsOwner(holder.charID);
        if (isAvailablePass)
        {
            PassFromPlace(helperPositions[helperIndex]);
        }

        MovetoPickUp();
        MakeRoom();
    }

    /// <summary>Sends the helper aside who ran for the ball together with the learner, and came second.</summary>
    private void MakeRoom()
    {
        if (user is { } learner && ball.IsOwner(learner.charID)
            && helper is { } second && AIControlUtil.CloseEnough(second.position, learner.position, Room)
            && Brain is { nextGoal: not AIGoalMove } brain)
        {
            brain.OnMove(helperPositions.MaxBy(place => Vector3.Distance(place, learner.position)).YZero());
        }
    }

    /// <summary>Has the helper pass where she should, and go on if somebody has stopped her on the way.</summary>
    private void PassFromPlace(Vector3 place)
    {
        if (AIControlUtil.CloseEnough(helper!.position, place, Arrived))
        {
            Brain?.OnPass(user!);
        }
        else if (Brain is { nextGoal: AIStateTraining } brain)
        {
            brain.OnMove(place.YZero());
        }
    }
}
