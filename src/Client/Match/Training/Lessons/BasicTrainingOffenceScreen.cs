using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// The supporter carries the ball to a spot and shoots, and the helper is after him: the pupil has to stand in the
/// helper's way.
/// </summary>
public sealed class BasicTrainingOffenceScreen : BasicTrainingBehaviour
{
    /// <summary>From where the supporter shoots; at least two places.</summary>
    public Vector3[] shootPositions = [];
    public int positionIndex;

    public override ID charBehavID => ID.OffenceScreen;

    private static bool SupporterHasBall => supporter is { } holder && ball.owner == holder;

    /// <summary>Whether somebody stands where the supporter wanted to go, so that he walks no more.</summary>
    private bool HasSupporterGivenUp
        => supporterMode == HelperMode.Move
            && supporter is { } walker
            && BrainOf(walker) is { nextGoal: AIStateTraining }
            && !HasArrived(walker, shootPositions[positionIndex]);

    /// <summary>Sends the supporter off with the ball; a helper who has got it gives it back.</summary>
    public void Beachcombing(int taskIndex)
    {
        if (isCompleteTask(taskIndex))
        {
            return;
        }

        if (SupporterHasBall)
        {
            SendSupporterOn();
        }
        else if (helper is { } thief && ball.owner == thief)
        {
            SetBallPosition();
            SetHelperPosition();
            SetSupporterPosition();
        }
    }

    /// <summary>Has the helper go after the ball while the supporter has it.</summary>
    public void FollowIfSupporterHasABall()
    {
        if (SupporterHasBall)
        {
            StartFollowing();
        }
    }

    public override void OnAnimEvent(string eventName)
    {
        if (eventName is BallAnimation.Event.RimCollision or BallAnimation.Event.GoalIn)
        {
            ProgressTask(isFailed: true, resetPosition: true);
        }
    }

    public override void ProgressTask(bool isFailed, bool resetPosition)
    {
        helperMode = supporterMode = HelperMode.Stay;
        BrainOf(helper)?.OnIdle();
        BrainOf(supporter)?.OnIdle();
        StopFollowing();
        base.ProgressTask(isFailed, resetPosition);
        if (isFailed)
        {
            ShowDialogue(failedKey);
        }

        user?.skill.ProcessZanraTransition(ID.CharacterMove, false);
    }

    protected override void OnFrame()
    {
        MovetoPickUp(supporter);
        if (SupporterHasBall)
        {
            CommandCharacterToShoot(supporter, shootPositions[positionIndex], supporterMode);
            if (HasSupporterGivenUp)
            {
                SendSupporterOn();
            }
        }
        else if (supporterMode == HelperMode.Stay
            || (supporter is { } walker && HasArrived(walker, shootPositions[positionIndex])))
        {
            SendSupporterOn();
        }
    }

    private void SendSupporterOn()
    {
        positionIndex = RandomEx.SelectNewIndex(shootPositions, positionIndex);
        supporterMode = HelperMode.Move;
        BrainOf(supporter)?.OnMove(shootPositions[positionIndex].YZero());
    }
}
