using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What happens on the court, and what counts.</content>
public abstract partial class TutorialBehaviour
{
    private const string Praise = "TutorialComments";
    private const double SecondsToNextBall = 1;

    private Routine? finish;

    public Signal onActivate { get; } = new();

    public Signal onPickup { get; } = new();

    public Signal onPass { get; } = new();

    public Signal onCycle { get; } = new();

    public Signal onShoot { get; } = new();

    public Signal onGoalIn { get; } = new();

    public Signal onPhysics { get; } = new();

    public Signal onFinished { get; } = new();

    private static TutorialSFXController Sounds => tutorialManager!.tutorialSFXController;

    public void Invoke(TutorialEvent tutorialEvent)
    {
        tutorialManager?.ResetTime();
        switch (tutorialEvent)
        {
            case TutorialEvent.OnPickup:
                LetHolderAttack();
                onPickup.Raise();
                break;
            case TutorialEvent.OnPass:
                onPass.Raise();
                break;
            case TutorialEvent.OnActivate:
                tutorialManager?.UpdateGameBehaviour($"{defaultGameBehaviour}");
                ResetTasks();
                onActivate.Raise();
                break;
            case TutorialEvent.OnCycle:
                SpeakUp();
                onCycle.Raise();
                break;
            case TutorialEvent.OnFinished:
                Finish();
                onFinished.Raise();
                break;
            case TutorialEvent.OnPhysics:
                onPhysics.Raise();
                break;
            case TutorialEvent.OnShoot:
                onShoot.Raise();
                break;
            case TutorialEvent.OnGoalIn:
                onGoalIn.Raise();
                break;
        }
    }

    public Routine Invoke(TutorialEvent tutorialEvent, float delay) => Run(DelayedInvoke(tutorialEvent, delay));

    public void ResetTasks()
    {
        foreach (TaskData task in tasks)
        {
            task.Reset();
        }
    }

    public bool isCompleteTask(int task) => tasks[task].isComplete;

    /// <summary>
    /// Counts the user's basket if he made it as the step teaches, tells him otherwise, and brings him another ball.
    /// </summary>
    public void CountUsersGoal(int taskIndex)
    {
        if (ball.state.charID == user?.charID)
        {
            tutorialManager!.wasLastBasketClean = IsClean(ball.state);
            if (IsTaught(ball.state))
            {
                ProgressTask(taskIndex);
            }
            else
            {
                Correct();
            }
        }

        Run(DropNextBall(taskIndex));
    }

    /// <summary>Counts a success. With the last one of the last task the step ends, a little later.</summary>
    public virtual void ProgressTask(int taskIndex)
    {
        TaskData task = tasks[taskIndex];
        if (task.currentCount < task.conditionCount)
        {
            task.currentCount++;
            GameManager.Current.ui.commons.notifies.OrNull()?.Show(Praise, 1);
        }

        task.isComplete |= task.currentCount >= task.conditionCount;
        if (tasks.All(each => each.isComplete) && finish is not { IsRunning: true })
        {
            HidePointer();
            Sounds.Play(Sounds.audioSources.success, Sounds.audioClips.success);
            finish = Invoke(TutorialEvent.OnFinished, onFinishedDelay);
        }
    }

    /// <summary>Says what was wrong with a basket: by default, what is said in a quiet moment too.</summary>
    protected virtual void Correct() => onCycle.Raise();

    /// <summary>Forced states pass the attack on, so a learner with the ball would be shown a defender's buttons.</summary>
    private static void LetHolderAttack()
    {
        if (GameModeHelper.isTutorial && ball.owner is { } holder)
        {
            state.attackTeam = HostController.Instance!.host!.state.attackTeam = holder.team;
        }
    }

    private IEnumerator DelayedInvoke(TutorialEvent tutorialEvent, float delay)
    {
        yield return Wait.Seconds(delay);
        Invoke(tutorialEvent);
    }

    /// <summary>Waits until the last ball has been seen to fall through the net.</summary>
    private IEnumerator DropNextBall(int taskIndex)
    {
        yield return Wait.Seconds(SecondsToNextBall);
        SetBallPositionByRandom(taskIndex);
    }

    /// <summary>The announcer fills the silence.</summary>
    private void SpeakUp()
    {
        if (charBehavID != CharacterBehaviour.ID.None && Sounds.audioClips.mcVoices is { Length: > 0 } voices)
        {
            Sounds.Play(Sounds.audioSources.mcu, RandomEx.Select(voices));
        }
    }

    private void Finish()
    {
        if (tasks is [{ isComplete: true }, ..])
        {
            GameManager.Current.ui.plays.skillName?.Object.Active = false;
        }

        ArcadeTargetInfo.cameraMovement?.Reset();
        ResetTasks();
    }
}
