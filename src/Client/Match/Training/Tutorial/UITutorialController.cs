using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The screen of the tutorial: how far one is, what the trainer says, and the way out.</summary>
public sealed partial class UITutorialController : Component
{
    /// <summary>Who has had the reward of this step may leave the tutorial.</summary>
    public int stepToCheck = 1;

    public SceneObject exitButton = null!;
    public UITutorialProgressBar progressBar = null!;
    public UITutorialProgressBar locator = null!;

    /// <summary>What is hidden while this screen is up.</summary>
    public SceneObject[] disabledUIWhenTrainigMode = [];

    /// <summary>What the trainer says during a step.</summary>
    public UITutorialDialogueController dialogueController = null!;
    public UITutorialSkillInformation skillInformation = null!;

    /// <summary>The group of players that has to finish.</summary>
    private const int CompulsoryGroup = 1000;

    private UIControl? control;

    public bool Initialize(OrderedDictionary<ID, TutorialBehaviour> steps)
    {
        SetUIObjects(true);
        control = GameManager.Current.ui.plays.controls;
        exitButton.Active = InGameGuideRewardInterface.IfReceiveRewardByStep(stepToCheck)
            && EventCenterManager.current_group != CompulsoryGroup;
        skillInformation.Initialize();
        return true;
    }

    public void SetUIObjects(bool value)
    {
        Object.Active = value;
        Array.ForEach(disabledUIWhenTrainigMode, each => each.Active = !value);
    }

    public void OnEnter(TutorialBehaviour step) => control.OrNull()?.DeactivateControls(step.restrictedControls);

    public void OnExit(ID step)
    {
        TutorialSFXController sounds = GameManager.Current.tutorialManager!.tutorialSFXController;
        sounds.Play(sounds.audioSources.button, sounds.audioClips.exitButtonClick);
        control.OrNull()?.ActivateAllControls();
    }

    public void Exit() => UIGame.OnQuitGame();
}
