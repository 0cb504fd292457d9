using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The screen of the tutorial.</summary>
[StandIn("The tutorial does not show how far one is, and has no way out of its own.")]
public sealed partial class UITutorialController : Component
{
    /// <summary>What the trainer says during a step.</summary>
    public UITutorialDialogueController dialogueController = null!;

    private UIControl? control;

    public bool Initialize(OrderedDictionary<ID, TutorialBehaviour> steps)
    {
        SetUIObjects(true);
        control = GameManager.Current.ui.plays.controls;
        return true;
    }

    public void SetUIObjects(bool value) => Object.Active = value;

    public void OnEnter(TutorialBehaviour step) => control.OrNull()?.DeactivateControls(step.restrictedControls);

    public void OnExit(ID step)
    {
        TutorialSFXController sounds = GameManager.Current.tutorialManager!.tutorialSFXController;
        sounds.Play(sounds.audioSources.button, sounds.audioClips.exitButtonClick);
        control.OrNull()?.ActivateAllControls();
    }

    public void Exit() => UIGame.OnQuitGame();
}
