using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Counting attempts, and the time for each.</content>
public abstract partial class BasicTrainingBehaviour
{
    /// <summary>Seconds for which the pupil may keep the ball to himself, where that is counted.</summary>
    public float timeLimit = 20;

    private const string Praise = "TutorialComments";
    private const float countDownLimitTime = 20;

    private Routine? progressSequence;
    private Routine? countDownSequence;
    private Routine? waitingTimePenaltySequence;
    private bool isFailedByTime;
    private int count;
    private bool isCountDownStarted;
    private float countDownTime;
    private float startTime;

    /// <summary>What kept the pupil's last try from success, if that is known.</summary>
    public string? failedReason { get; set; }

    /// <summary>Whether there is anything to do; there isn't in the break.</summary>
    public bool isTaskExist => objectives.Count > 0;

    /// <summary>The pupil has only so much time for each attempt.</summary>
    public bool isCountDownEnabled => countDownSequence is { IsRunning: true };

    /// <summary>After a failure everybody goes on from where he is.</summary>
    protected virtual bool ignoreResetPosition => false;

    /// <summary>An attempt is being wound up; another one can't be counted yet.</summary>
    protected bool isBetweenAttempts => progressSequence is { IsRunning: true };

    /// <summary>What the pupil does now counts.</summary>
    private bool isAttemptRunning => !isBetweenAttempts && isTaskExist && !isCompleteTask(0);

    public void ResetTasks()
    {
        foreach (BasicTrainingObjective objective in objectives)
        {
            objective.Reset();
        }
    }

    public bool isCompleteTask(int task) => objectives[task].isCompleted;

    /// <summary>Counts an attempt. After a failure, or if wanted, the next begins from the lesson's places.</summary>
    public virtual void ProgressTask(bool isFailed, bool resetPosition)
    {
        failedReason = null;
        if (!isAttemptRunning)
        {
            return;
        }

        BasicTrainingObjective objective = objectives[0];
        if (objective.Count(isFailed) && !isFailed)
        {
            ShowDialogue(progressKey);
            GameManager.Current.ui.commons.notifies.OrNull()?.Show(Praise, 1);
        }

        uiController?.PlayParticleSystem(isFailed);
        objective.Settle();
        if (objectives.All(each => each.isCompleted))
        {
            Invoke(BasicTrainingEvents.OnFinished, onFinishedDelay);
        }

        uiController?.basicTrainingTask.CompleteCurrentTask(isFailed);
        progressSequence = Run(BeginNextAttempt(resetPosition || (isFailed && !ignoreResetPosition)));
    }

    /// <summary>Counts that the user has got the ball.</summary>
    public void CountUsersPickup()
    {
        if (ball.owner is { } owner && owner == user)
        {
            ProgressTask(isFailed: false, resetPosition: false);
        }
    }

    /// <summary>Counts the user's basket. Unless he made it as the lesson teaches, it is a failed attempt.</summary>
    public void CountUsersGoal()
    {
        if (ball.state.charID != user?.charID)
        {
            return;
        }

        if (IsTaught(ball.state))
        {
            ProgressTask(isFailed: false, resetPosition: true);
        }
        else
        {
            Invoke(BasicTrainingEvents.OnFailed);
        }
    }

    public void StopResetPosition() => progressSequence?.Stop();

    /// <summary>Gives the pupil a time for each attempt.</summary>
    public void StartCountDown()
    {
        countDownSequence?.Stop();
        isCountDownStarted = false;
        countDownSequence = Run(CountDown());
    }

    public void StopCountDown()
    {
        isFailedByTime = false;
        countDownSequence?.Stop();
    }

    /// <summary>Fails an attempt when the pupil dribbles for too long.</summary>
    public virtual void StartWaitingTimePenalty()
    {
        waitingTimePenaltySequence?.Stop();
        waitingTimePenaltySequence = Run(WaitingTimePenaltySequence());
    }

    public virtual void StopWaitingTimePenalty()
    {
        startTime = 0;
        waitingTimePenaltySequence?.Stop();
    }

    /// <summary>Puts everybody to where an attempt begins.</summary>
    protected virtual void ResetPositions()
    {
        SetBallPosition();
        SetHelperPosition();
        SetSupporterPosition();
        SetHealerPosition();
        Run(BringPupilBack());
    }

    /// <summary>Not while he still has the ball: he would go on with it, and shoot when it is gone.</summary>
    private IEnumerator BringPupilBack()
    {
        while (user is { } pupil && ball.IsOwner(pupil.charID))
        {
            yield return null;
        }

        SetUserPosition();
    }

    protected virtual IEnumerator WaitingTimePenaltySequence()
    {
        while (true)
        {
            bool isDribbling = ball.owner is { } owner && owner == user
                && CharacterBehaviourEx.GetActionType(owner.state.behaviour) == CharacterState.ActionType.Dribble;
            startTime = isDribbling ? startTime + Time.Delta : 0;
            if (startTime >= timeLimit)
            {
                FailByTime();
                startTime = 0;
            }

            yield return null;
        }
    }

    private void FailByTime()
    {
        isFailedByTime = true;
        Invoke(BasicTrainingEvents.OnFailed);
    }

    private IEnumerator CountDown()
    {
        while (!objectives[0].isCompleted)
        {
            if (!isCountDownStarted || count != objectives[0].currentCount)
            {
                (isCountDownStarted, count, countDownTime) = (true, objectives[0].currentCount, 0);
            }

            countDownTime += Time.Delta;
            if (countDownTime >= countDownLimitTime)
            {
                isCountDownStarted = false;
                FailByTime();
            }

            yield return null;
        }
    }

    private IEnumerator BeginNextAttempt(bool resetPosition)
    {
        yield return Wait.Seconds(positionResetDelay);
        user?.skill.cooldownTime?.Deactivate();
        if (resetPosition)
        {
            isCountDownStarted = false;
            ResetPositions();
        }
    }
}
