/*
 * Turns what happens on the court into lesson progress. Invoke does the lesson's own work for an
 * event first, such as sorting teams, counting a failure or showing the result, and then raises
 * the matching signal for whatever the scene has attached. ProgressTask closes the loop: once all
 * objectives are completed it invokes OnFinished after a delay, which leads to ShowResult.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What happens on the court, and what the scene has answered to it.</content>
public abstract partial class BasicTrainingBehaviour
{
    /// <summary>
    /// Seconds between the last counted attempt and the result, which leave the closing dialogue
    /// and effects time to be seen.
    /// </summary>
    private const float onFinishedDelay = 3;

    public Signal onPickup { get; } = new();

    public Signal onPass { get; } = new();

    public Signal onActivate { get; } = new();

    public Signal onCycle { get; } = new();

    public Signal onFinished { get; } = new();

    public Signal onPhysics { get; } = new();

    public Signal onShoot { get; } = new();

    public Signal onGoalIn { get; } = new();

    public Signal onFailed { get; } = new();

    public Signal onCancel { get; } = new();

    /// <summary>
    /// Every event resets the manager's time, even one that changes nothing else.
    /// </summary>
    public void Invoke(BasicTrainingEvents trainingEvent)
    {
        basicTrainingManager?.ResetTime();
        switch (trainingEvent)
        {
            case BasicTrainingEvents.OnPickup:
                // Teams are sorted before the signal, so that its listeners already find the new
                // sides.
                SortTeams();
                onPickup.Raise();
                break;
            case BasicTrainingEvents.OnPass:
                onPass.Raise();
                break;
            case BasicTrainingEvents.OnActivate:
                basicTrainingManager?.UpdateGameBehaviour($"{gameBehaviour}");
                uiController?.basicTrainingDialogue.Hidedescription();
                onActivate.Raise();
                break;
            case BasicTrainingEvents.OnCycle:
                onCycle.Raise();
                break;
            case BasicTrainingEvents.OnFinished:
                ArcadeTargetInfo.cameraMovement?.Reset();
                ShowResult();
                onFinished.Raise();
                break;
            case BasicTrainingEvents.OnPhysics:
                onPhysics.Raise();
                break;
            case BasicTrainingEvents.OnShoot:
                onShoot.Raise();
                break;
            case BasicTrainingEvents.OnGoalIn:
                basicTrainingManager?.UpdateGameBehaviour(nameof(GameBehaviour.ID.Playing));
                onGoalIn.Raise();
                break;
            case BasicTrainingEvents.OnFailed:
                // This has to come before ProgressTask, which clears failedReason and starts the
                // pause in which no attempt is running. A failure during that pause shows no text.
                if (isAttemptRunning)
                {
                    ShowDialogue(isFailedByTime ? timeOutKey : failedReason ?? failedKey);
                }

                // Cleared even when nothing was shown, or the next ordinary failure would be
                // explained as a time-out.
                isFailedByTime = false;
                // Passing false still sends everybody back to their places, because ProgressTask
                // does so after a failure unless ignoreResetPosition is set. The signal below is
                // raised even if the attempt was not counted.
                ProgressTask(isFailed: true, resetPosition: false);
                onFailed.Raise();
                break;
            case BasicTrainingEvents.OnCancel:
                onCancel.Raise();
                break;
        }
    }

    public void Invoke(BasicTrainingEvents trainingEvent, float delay) => Run(InvokeLater(trainingEvent, delay));

    private IEnumerator InvokeLater(BasicTrainingEvents trainingEvent, float delay)
    {
        yield return Wait.Seconds(delay);
        Invoke(trainingEvent);
    }

    /// <summary>Says whether the lesson has been passed, if its attempts are over.</summary>
    private void ShowResult()
    {
        // Only the first objective decides the result. An empty list or an objective still under
        // way shows nothing.
        if (objectives is not [{ isCompleted: true } objective, ..] || basicTrainingManager is not { } manager)
        {
            return;
        }

        string box = manager.failBoxKey;
        // Completed means that the attempts are over, reached that the pupil passed; only a pass
        // is marked in the menu and saved.
        if (objective.isReached)
        {
            ShowDialogue(successKey);
            box = manager.successBoxKey;
            objective.isFinished = true;
            uiController?.basicTrainingMenu.GetBasicTrainingItem(charBehavID)?.UpdateProgress(true);
            manager.UpdateSaveFile();
        }

        uiController?.panel.Active = true;
        UIDialog.ShowOk(Localization.Localize(box));
    }

    /// <summary>Whoever has the ball attacks; who is his team-mate and who his opponent, the lesson says.</summary>
    private void SortTeams()
    {
        if (ball.owner is not { } owner || user is not { } pupil)
        {
            return;
        }

        // The owner is moved to the attacking side first, since the pupil's team below is derived
        // from the owner's.
        if (owner.team != state.attackTeam)
        {
            CharacterManager.ChangeCharacterTeam(owner, state.attackTeam);
        }

        if (owner != pupil)
        {
            // If the helper has the ball and isHelperTheSame is false, the pupil goes to the
            // opposing team. An owner who is neither helper nor healer is treated as the
            // supporter.
            bool isTheSame = owner == helper ? isHelperTheSame : owner == healer ? isHealerTheSame : isSupporterTheSame;
            CharacterManager.ChangeCharacterTeam(pupil, isTheSame ? owner.team : owner.opponentTeam);
        }

        Join(helper, isHelperTheSame);
        Join(supporter, isSupporterTheSame);
        Join(healer, isHealerTheSame);
        state.attackTeam = owner.team;
    }
}
