using Sideline;
using ID = Zanra.CharacterBehaviour.ID;
using State = Zanra.TrainingManager.State;

namespace Zanra;

/// <summary>The menu of the skill training: with whom, what, shown or tried.</summary>
public sealed partial class UITrainingMenu : Component
{
    public UITrainingCharacterSelecter characterSelecter = null!;
    public UITrainingSkillView uiTrainingSkillView = null!;
    public UITrainingSkillDescription uiTrainingSkillDescription = null!;

    /// <summary>Opens the list of skills, and names the one that is trained.</summary>
    public SceneObject skillInfo = null!;

    /// <summary>Shown for a skill that has no demonstration.</summary>
    public SceneObject workProgressPanel = null!;

    /// <summary>On while the skill is shown rather than tried.</summary>
    public Toggle autoPlay = null!;
    public Button resetTraining = null!;
    public Button exit = null!;

    private bool firstclick;

    public static UITrainingMenu? Instance { get; private set; }

    public UITrainingSkillView skillView => uiTrainingSkillView;

    public UITrainingSkillDescription description => uiTrainingSkillDescription;

    private static TrainingManager? Training => GameManager.Instance?.trainingManager.OrNull();

    private static PlayUIController Controls => GameManager.Current.ui.plays;

    public void Initialize(List<CharacterData> characterDatas, int targetCharacterIndex, List<ID> vimorCharBehavIDs)
    {
        if (characterSelecter.GenerateCharacterViewList(characterDatas, targetCharacterIndex) is { } chosen)
        {
            UpdateSkillList(chosen, vimorCharBehavIDs);
        }

        Controls.buttonRoot.OrNull()?.Active = false;
    }

    /// <summary>Lists what another character can train.</summary>
    public void OnCharacterChanged(CharacterData characterData, List<ID> vimorCharBehavIDs)
    {
        characterSelecter.OnCharacterChanged(characterData);
        UpdateSkillList(characterData, vimorCharBehavIDs);
        skillView.UpdateSkillViewButtons(0);
        Controls.controls?.vimorButton.OrNull()?.Initialize(Character.user);
    }

    public void UpdateSkillList(CharacterData characterData, List<ID> vimorCharBehavIDs)
    {
        // Whoever can screen on the run has a partner who runs along. The gauge's own list must not hold that.
        skillView.UpdateItems(
            UserSkillDataInterface.GetPlayerSkills(characterData.characterID),
            UserSkillDataInterface.GetLearnedSkills(characterData.characterID),
            vimorCharBehavIDs.Contains(ID.VimorMovingScreen)
                ? [.. vimorCharBehavIDs, ID.CoupleRun]
                : vimorCharBehavIDs);
    }

    public void OnTrainingStateChanged(int id, State trainingState)
    {
        skillView.SetActive(false);
        bool isShown = trainingState is State.Description or State.AutoUse;
        SetActiveMenuItems(!isShown);
        exit.Object.Active = autoPlay.Object.Active = true;
        autoPlay.Touch.Interactable = trainingState != State.Free;
        autoPlay.IsOn = isShown;
        description.Object.Active = false;
        if (trainingState == State.Description)
        {
            Controls.root.OrNull()?.Active = true;
            if (skillView.GetItem(id) is { table: { } row })
            {
                description.Generate(row.dialogueKey);
            }
        }
        else
        {
            skillView.UpdateSkillViewButtons(trainingState == State.Free ? 0 : id);
        }
    }

    /// <summary>Says that a skill has no demonstration yet.</summary>
    public void ActiveWorkProgressPanel(bool value) => workProgressPanel.Active = value;

    public void OnShowSkillView() => OnSkillViewToggle(true);

    public void OnCloseSkillView() => OnSkillViewToggle(false);

    public void OnSkillViewToggle(bool value)
    {
        skillView.SetActive(value);
        SetActiveButton(!value);
    }

    /// <summary>Begins again: the demonstration, or the attempt. Nobody waits for what the last one has used up.</summary>
    public void OnReset()
    {
        EndCooldowns();
        Training?.UpdateTrainingState(Training.trainingState);
    }

    /// <summary>Has the skill shown, or lets the player try.</summary>
    public void OnAutoUse(bool active)
    {
        State wanted = active ? State.AutoUse : State.SkillPlay;

        // The toggle also follows the training, which then is where it wants to be.
        if (Training is { } training && training.trainingState is State now
            && now != wanted && now != State.Free && !(active && now == State.Description))
        {
            EndCooldowns();
            training.UpdateTrainingState(wanted);
        }
    }

    public void OnExit()
    {
        if (!firstclick)
        {
            firstclick = true;
            UIGame.OnQuitGame();
        }
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;

    private static void EndCooldowns() => Character.user.OrNull()?.skill.cooldownTime?.Deactivate();

    /// <summary>Shows what stands beside the open court.</summary>
    private void SetActiveButton(bool value)
    {
        autoPlay.Object.Active = resetTraining.Object.Active = value;
        Controls.root.OrNull()?.Active
            = value && !skillView.Object.Active && !characterSelecter.characterView.Active;
    }

    private void SetActiveMenuItems(bool value)
    {
        characterSelecter.Object.Active = value;
        skillInfo.Active = value;
        resetTraining.Object.Active = value;
        workProgressPanel.Active = false;
    }
}
