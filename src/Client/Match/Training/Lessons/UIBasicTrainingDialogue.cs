using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>What the trainer says: one sentence after another, each for some seconds.</summary>
public sealed partial class UIBasicTrainingDialogue : Component
{
    /// <summary>Found in the keys of the last words of a lesson. The spelling is theirs.</summary>
    private const string EndMark = "fisished";

    /// <summary>Seconds for which a sentence is shown.</summary>
    public float dequeueTime = 3;

    /// <summary>Seconds after which the balloon goes if nothing more is said.</summary>
    public float fadeOutTime = 3;

    /// <summary>Seconds for which the balloon waits for a sentence to be shown.</summary>
    public float duration = 2;

    public Label description = null!;
    public SceneObject textBalloon = null!;

    /// <summary>Shown when a lesson has been passed.</summary>
    public SceneObject? success { get => field.OrNull(); set; }

    private readonly Queue<string> messageQueue = [];
    private Routine? descriptionSequence;
    private float elapsedTime;
    private bool isCurrentlyShow;

    public void ShowDescription(string key)
    {
        if (string.IsNullOrEmpty(key))
        {
            return;
        }

        messageQueue.Enqueue(key);
        if (key.Contains(EndMark, StringComparison.Ordinal))
        {
            success?.Active = true;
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
        if (Character.user?.currentBehaviour?.charBehavID == ID.Dribble)
        {
            ShowDescription(key);
        }
        else
        {
            GameManager.Current.basicTrainingManager?.ResetTime();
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

    /// <summary>Forgets what was still to be said: it belongs to a lesson that is over.</summary>
    public void ClearAll()
    {
        success?.Active = false;
        SetActiveTrainerGroup(false);
        messageQueue.Clear();
        (isCurrentlyShow, elapsedTime) = (false, 0);
        StopRoutines();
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

    private void SetActiveTrainerGroup(bool value) => textBalloon.Active = value;

    private IEnumerator FadeOut(float seconds)
    {
        yield return Wait.Seconds(seconds);
        SetActiveTrainerGroup(false);
    }
}
