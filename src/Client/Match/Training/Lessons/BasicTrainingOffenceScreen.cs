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
    /// <summary>Seconds for which the supporter keeps the ball before he shoots.</summary>
    private const float CarriesBallFor = 7;

    /// <summary>Seconds before the helper runs at him: the pupil needs them to find his place.</summary>
    private const float HeadStart = 3;

    /// <summary>Seconds after which the ball is taken from a pupil who doesn't give it back.</summary>
    private const float Patience = 8;

    /// <summary>From where the supporter shoots; at least two places.</summary>
    public Vector3[] shootPositions = [];
    public int positionIndex;

    private float carriedFor;

    /// <summary>Seconds for which the pupil has had the ball, which he should give back.</summary>
    private float keptFor;

    public override ID charBehavID => ID.OffenceScreen;

    private static bool SupporterHasBall => supporter is { } holder && ball.owner == holder;

    private bool HasSupporterArrived => supporter is { } walker && HasArrived(walker, shootPositions[positionIndex]);

    /// <summary>Whether the supporter walks no more: he has arrived, or somebody stands where he wanted to go.</summary>
    private bool HasSupporterStopped
        => supporterMode == HelperMode.Move && BrainOf(supporter) is { nextGoal: AIStateTraining };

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

    /// <summary>Tells a pupil who has got the ball whose it is.</summary>
    public void PickupByUser(string key)
    {
        if (UserHasBall)
        {
            ShowDialogue(key);
        }
    }

    /// <summary>Has the helper go after the ball once the supporter has had it for a while.</summary>
    public void FollowIfSupporterHasABall()
    {
        if (!SupporterHasBall || carriedFor < HeadStart || isBetweenAttempts)
        {
            return;
        }

        StartFollowing();
        if (helper is { } chaser && user is { state.behaviour: ID.OffenceScreen } screener
            && Vector3.Distance(chaser.position, screener.position) < Vector3.Distance(chaser.position, ball.position))
        {
            // She steps round whoever stands in her way. A screen would never be met so: her eyes are on the ball.
            chaser.aiBehaviourControl.MoveDir((ball.position - chaser.position).YZero());
        }
    }

    public override void OnAnimEvent(string eventName)
    {
        if (eventName is BallAnimation.Event.RimCollision or BallAnimation.Event.GoalIn)
        {
            Invoke(BasicTrainingEvents.OnFailed);
        }
    }

    public override void ProgressTask(bool isFailed, bool resetPosition)
    {
        helperMode = supporterMode = HelperMode.Stay;
        BrainOf(helper)?.OnIdle();
        BrainOf(supporter)?.OnIdle();
        StopFollowing();
        base.ProgressTask(isFailed, resetPosition);
        user?.skill.ProcessZanraTransition(ID.CharacterMove, false);
    }

    protected override void OnFrame()
    {
        MovetoPickUp(supporter);
        carriedFor = SupporterHasBall ? carriedFor + Time.Delta : 0;
        FollowIfSupporterHasABall();
        if (carriedFor >= CarriesBallFor && HasSupporterArrived)
        {
            CommandCharacterToShoot(supporter, shootPositions[positionIndex], supporterMode);
        }
        else if (SupporterHasBall
            ? HasSupporterStopped && !HasSupporterArrived
            : supporterMode == HelperMode.Stay || HasSupporterArrived)
        {
            SendSupporterOn();
        }

        keptFor = UserHasBall ? keptFor + Time.Delta : 0;
        if (keptFor >= Patience)
        {
            ResetPositions();
        }
    }

    private void SendSupporterOn()
    {
        positionIndex = RandomEx.SelectNewIndex(shootPositions, positionIndex);
        supporterMode = HelperMode.Move;
        BrainOf(supporter)?.OnMove(shootPositions[positionIndex].YZero());
    }
}
