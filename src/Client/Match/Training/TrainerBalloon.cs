using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>What a trainer says while one plays: one sentence after another, each for some seconds.</summary>
public abstract partial class TrainerBalloon : Component
{
    /// <summary>Seconds for which a sentence is shown.</summary>
    public float dequeueTime = 2;

    /// <summary>Seconds after which the balloon goes if nothing more is said.</summary>
    public float fadeOutTime = 2;

    /// <summary>Seconds for which the balloon waits for a sentence to be shown.</summary>
    public float duration = 2;

    public Label description = null!;
    public SceneObject textBalloon = null!;

    /// <summary>Found in the keys of the last words of a lesson. The spelling is theirs.</summary>
    private const string EndMark = "fisished";

    private readonly Queue<string> messageQueue = [];
    private Routine? descriptionSequence;
    private float elapsedTime;
    private bool isCurrentlyShow;

    /// <summary>How much is still to be said.</summary>
    protected int Waiting => messageQueue.Count;

    public void ShowDescription(string key)
    {
        if (string.IsNullOrEmpty(key))
        {
            return;
        }

        messageQueue.Enqueue(key);
        if (key.Contains(EndMark, StringComparison.Ordinal))
        {
            OnLastWords();
            SetActiveTrainerGroup(false);
            return;
        }

        SetActiveTrainerGroup(true);
        descriptionSequence?.Stop();
        descriptionSequence = Run(FadeOut(duration));
    }

    /// <summary>Says something to a pupil who dribbles, and leaves anybody else in peace for a while.</summary>
    public void HoldOnShowDescription(string key)
    {
        if (Character.user?.currentBehaviour?.charBehavID == CharacterBehaviour.ID.Dribble)
        {
            ShowDescription(key);
        }
        else
        {
            GameManager.Current.basicTrainingManager?.ResetTime();
            GameManager.Current.tutorialManager?.ResetTime();
        }
    }

    public void Hidedescription()
    {
        if (descriptionSequence is { IsRunning: true } running)
        {
            running.Stop();
            SetActiveTrainerGroup(false);
        }
    }

    protected override void OnCreated() => SetActiveTrainerGroup(false);

    protected override void OnFrame()
    {
        if (messageQueue.Count == 0)
        {
            return;
        }

        elapsedTime += Time.Delta;
        if (!isCurrentlyShow)
        {
            isCurrentlyShow = true;
            SetActiveTrainerGroup(true);
            description.Text = Localization.Localize(messageQueue.Peek());
            StopRoutines();
            descriptionSequence = Run(FadeOut(fadeOutTime));
        }

        if (elapsedTime >= dequeueTime)
        {
            (isCurrentlyShow, elapsedTime) = (false, 0);
            messageQueue.Dequeue();
        }
    }

    protected override void OnDisabled() => Hidedescription();

    /// <summary>A lesson has been passed.</summary>
    protected virtual void OnLastWords()
    {
    }

    protected void SetActiveTrainerGroup(bool value) => textBalloon.Active = value;

    /// <summary>Forgets what was still to be said, but for the newest.</summary>
    protected void Forget(int left)
    {
        while (messageQueue.Count > left)
        {
            messageQueue.Dequeue();
        }

        (isCurrentlyShow, elapsedTime) = (false, 0);
    }

    private IEnumerator FadeOut(float seconds)
    {
        yield return Wait.Seconds(seconds);
        SetActiveTrainerGroup(false);
    }
}
