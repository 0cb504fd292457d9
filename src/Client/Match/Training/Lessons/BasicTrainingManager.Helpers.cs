/*
 * Creates the three borrowed AI players before the first lesson starts, after which each lesson
 * switches them on or off as it begins. The helper's switch runs as a routine, since it may have
 * to wait for the ball. A second routine repeats the group's introduction until introSkipped is
 * set; the break clears that flag before it starts the routine and sets it again on leaving.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <content>The players whom the lessons borrow, and what the trainer says in the break.</content>
public sealed partial class BasicTrainingManager
{
    private const float IntroSeconds = 100;
    private const float IntroPause = 5;
    private const float UsualFadeOut = 3;
    private const float UsualDuration = 2;

    /// <summary>Nobody listens to the introduction any more.</summary>
    public bool introSkipped;

    private Character? _helper;
    private Character? _supporter;
    private Character? _healer;
    private Routine? waitForPhysicsBall;
    private Routine? intro;

    public Character? helper => _helper.OrNull();

    public Character? supporter => _supporter.OrNull();

    public Character? healer => _healer.OrNull();

    private UIBasicTrainingDialogue? Dialogue => uiController?.basicTrainingDialogue;

    /// <summary>Brings the helper or sends him away, but never with the ball in his hands.</summary>
    public void SetActiveHelper(bool value)
    {
        // While an earlier request still waits for the ball, a new one is dropped, not queued.
        if (waitForPhysicsBall is not { IsRunning: true })
        {
            waitForPhysicsBall = Run(ActivateHelper(value));
        }
    }

    public void SetActiveSupporter(bool value) => Activate(supporter, value);

    public void SetActiveHealer(bool value) => Activate(healer, value);

    public void StartBegginerIntro()
    {
        // An earlier loop may still be in its pause; with introSkipped cleared again, it would go
        // on beside the new one.
        intro?.Stop();
        intro = Run(BeginnerIntro());
    }

    public void StopBeginnerIntro()
    {
        // The loop sees the flag only after its pause, up to 5 seconds later, so the usual times
        // are set here at once for the next lesson's hints.
        introSkipped = true;
        Dialogue?.fadeOutTime = UsualFadeOut;
        Dialogue?.duration = UsualDuration;
    }

    private static void Activate(Character? character, bool value)
    {
        if (character is not null)
        {
            CharacterManager.ActiveCharacter(value, character);
        }
    }

    private static Character? Create(int model, string nameKey) => CharacterManager.CreateAI((uint)model, nameKey);

    private void CreateHelpers()
    {
        _helper = Create(Define.BASIC_TRAINING_HELPER_CHARACTER_ID, Define.BASIC_TRAINING_HELPER_NAME_KEY);
        _supporter = Create(Define.BASIC_TRAINING_SUPPORTER_CHARACTER_ID, Define.BASIC_TRAINING_SUPPORTER_NAME_KEY);
        _healer = Create(Define.BASIC_TRAINING_HEALER_CHARACTER_ID, Define.BASIC_TRAINING_HEALER_NAME_KEY);
    }

    private IEnumerator ActivateHelper(bool value)
    {
        while (helper is not null && Ball.Current.owner == helper)
        {
            yield return null;
        }

        Activate(helper, value);
    }

    private IEnumerator BeginnerIntro()
    {
        // Groups count from 1, so group 1 reads entry 0; a group without an entry gives null and
        // no introduction.
        if (Dialogue is not { } dialogue || groupDialogue.ElementAtOrDefault(prefs.currentGroup - 1) is not { } group)
        {
            yield break;
        }

        float duration = dialogue.duration;
        // At 100 seconds the text outlasts the 5-second pause between rounds.
        dialogue.duration = dialogue.fadeOutTime = IntroSeconds;
        while (!introSkipped)
        {
            foreach (string key in group.introDialogueKeys)
            {
                dialogue.ShowDescription(key);
            }

            yield return Wait.Seconds(IntroPause);
        }

        dialogue.duration = duration;
        dialogue.fadeOutTime = UsualFadeOut;
    }
}
