using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Plays the steps of the tutorial. The conversation decides which comes next; between two of them the free step is on.
/// </summary>
public sealed partial class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>Carries the steps.</summary>
    public SceneObject fsm = null!;

    public UITutorialController uiController = null!;
    public DialogueManager dialogueManager = null!;
    public TutorialSFXController tutorialSFXController = null!;

    /// <summary>What a step may show when it has gone well.</summary>
    public SceneObject? Success { get => field.OrNull(); set; }

    /// <summary>The step that is being taught.</summary>
    public TutorialBehaviour? current;

    /// <summary>The learner's last basket touched nothing but the net.</summary>
    public bool wasLastBasketClean;

    private const uint HelperModel = 28;
    private const string HelperName = "playername_28";

    private readonly OrderedDictionary<ID, TutorialBehaviour> tutorialBundles = [];
    private Routine? enableSequence;
    private Character? _helper;
    private float cycleTime = 5;

    public Character? helper => _helper.OrNull();

    private static TutorialManager? Running => GameManager.Instance?.tutorialManager.OrNull();

    /// <summary>Tells the current step what happened.</summary>
    public static void Invoke(TutorialBehaviour.TutorialEvent tutorialEvent) => Running?.current?.Invoke(tutorialEvent);

    /// <summary>Whether the current step forbids the user an action.</summary>
    public static bool CheckConstrainedSkill(ID id, Character character)
        => character == Character.user && Running?.current is { } step && step.constrained.Contains(id);

    public Routine Initialize() => Run(_Initialize());

    /// <summary>The learner has done something: what comes in every quiet moment waits.</summary>
    public void ResetTime() => cycleTime = (float)Time.Played;

    public void UpdateCurrentBehaviour(ID id)
    {
        HostController.UpdateGameBehaviour();
        uiController.dialogueController.Object.Active = id != ID.None;
        UIGame hud = GameManager.Current.ui;
        hud.SetControlUI(true);
        Success?.Active = false;
        if (current is { } left)
        {
            uiController.OnExit(left.charBehavID);
            Stage.Current.SetActiveStageObjects(false, false, false);
            enableSequence?.Stop();
            left.Enabled = false;
            left.OnExit();
            UIJoystick.Instance?.SetJoysticActive(true);
        }

        current = tutorialBundles.GetValueOrDefault(id);
        if (current is { } step)
        {
            Enter(step);
        }

        CameraManager.Current.ResetCameraPosition();
    }

    public void UpdateCurrentBehaviourToFree() => UpdateCurrentBehaviour(ID.None);

    /// <summary>Forces a game state by its name.</summary>
    public void UpdateGameBehaviour(string name) => GameStates.Force(name);

    public void ActiveHelper(bool value)
    {
        if (helper is { } character)
        {
            CharacterManager.ActiveCharacter(value, character);
        }
    }

    protected override void OnCreated()
    {
        foreach (TutorialBehaviour step in fsm.Components.ToArray().OfType<TutorialBehaviour>())
        {
            tutorialBundles.Add(step.charBehavID, step);
        }

        uiController.Object.Active = false;
    }

    protected override void OnFrame()
    {
        if (current is { } step && Time.Played - cycleTime > step.onCycleDelay)
        {
            step.Invoke(TutorialBehaviour.TutorialEvent.OnCycle);
        }
    }

    private void Enter(TutorialBehaviour step)
    {
        TutorialSFXController sounds = tutorialSFXController;
        sounds.Play(sounds.audioSources.turnOver, sounds.audioClips.turnOver);
        dialogueManager.ShowControlButton();
        step.Enabled = true;
        CharacterManager.Current.UpdateTeamUI();
        enableSequence = step.Run(step.OnEnableSequence());
        HostController.UpdateGameBehaviour(step.defaultGameBehaviour);
        uiController.OnEnter(step);
        GameManager.Current.ui.screenTransition.Begin(UIScreenTransition.Mode.FadeIn, 1, "");
        step.Invoke(TutorialBehaviour.TutorialEvent.OnActivate);
    }

    private IEnumerator _Initialize()
    {
        foreach (TutorialBehaviour step in tutorialBundles.Values)
        {
            yield return step.Initialize();
        }

        _helper = CharacterManager.CreateAI(HelperModel, HelperName);
        uiController.Initialize(tutorialBundles);
        UpdateCurrentBehaviourToFree();
        GameManager match = GameManager.Current;
        match.manual = true;
        match.ui.SetLoadingUI(false);
        uiController.Object.Active = true;
        match.ui.SetCommonUI(false);
        match.ui.plays.antenna.OrNull()?.Active = false;
        Sound.PlayBGM();
        Character.user?.stat.basedata.run = Define.TUTORIAL_RUN_STAT;
        dialogueManager.StartDialogue(dialogueManager.dialogueStruct[0].fileName);
    }
}
