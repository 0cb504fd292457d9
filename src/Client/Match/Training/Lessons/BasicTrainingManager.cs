using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Leads through the lessons of one group. One lesson is always on; the one without an action is the break in which the
/// pupil picks the next.
/// </summary>
public sealed partial class BasicTrainingManager : Singleton<BasicTrainingManager>
{
    /// <summary>Carries the lessons, in the menu's order.</summary>
    public SceneObject fsm = null!;

    /// <summary>The running lesson.</summary>
    public BasicTrainingBehaviour? currentTrainingBehaviour;

    /// <summary>What the trainer says in each group.</summary>
    public GroupDialogue[] groupDialogue = [];

    [Names(NameKind.TextKey)] public string successBoxKey = "";
    [Names(NameKind.TextKey)] public string failBoxKey = "";

    /// <summary>The group that is taught, whatever the lobby asks for.</summary>
    public TrainingLevel trainingLevel;

    private readonly OrderedDictionary<ID, BasicTrainingBehaviour> trainingBehaviourBundle = [];
    private BasicTrainingPrefs basicTrainingPrefs = null!;
    private Routine? enableSequence;
    private float cycleTime = 5;

    public enum TrainingLevel
    {
        None = 0,
        One = 1,
        Two = 2,
        Three = 3,
    }

    /// <summary>The screen, which stands beside this scene's objects; none before there is a match.</summary>
    public UIBasicTrainingController? uiController { get => field.OrNull(); private set; }

    public BasicTrainingPrefs prefs => basicTrainingPrefs;

    /// <summary>The group's lessons in the menu's order: everything but the break, which comes first.</summary>
    public IEnumerable<BasicTrainingBehaviour> Lessons => trainingBehaviourBundle.Values.Skip(1);

    private static BasicTrainingManager? Running => GameManager.Instance?.basicTrainingManager.OrNull();

    /// <summary>Tells the current lesson what happened.</summary>
    public static void Invoke(BasicTrainingBehaviour.BasicTrainingEvents trainingEvent)
        => Running?.currentTrainingBehaviour?.Invoke(trainingEvent);

    /// <summary>Whether the current lesson forbids the user an action.</summary>
    public static bool CheckConstrainedSkill(ID id, Character character)
        => character == Character.user
            && Running?.currentTrainingBehaviour is { } lesson && lesson.restrictedBehaviours.Contains(id);

    public Routine Initialize() => Run(_Initialize());

    /// <summary>Whether the group has a lesson of this action.</summary>
    public bool Teaches(ID id) => trainingBehaviourBundle.ContainsKey(id);

    /// <summary>The pupil has done something: the trainer waits with his next hint.</summary>
    public void ResetTime() => cycleTime = (float)Time.Played;

    public void UpdateCurrentBehaviour(ID id)
    {
        CameraManager.Current.ResetCameraPosition();
        HostController.UpdateGameBehaviour();
        GameManager.Current.ui.SetControlUI(true);
        if (currentTrainingBehaviour is { } left)
        {
            uiController?.OnExit(left.charBehavID);
            Stage.Current.SetActiveStageObjects(false, false, false);
            enableSequence?.Stop();
            left.StopResetPosition();
            left.Enabled = false;
            left.OnExit();
            UIJoystick.Instance?.SetJoysticActive(true);
        }

        BasicTrainingBehaviour lesson = trainingBehaviourBundle[id];
        currentTrainingBehaviour = lesson;
        lesson.Enabled = true;
        CharacterManager.Current.UpdateTeamUI();
        enableSequence = lesson.Run(lesson.OnEnableSequence());
        HostController.UpdateGameBehaviour(lesson.gameBehaviour);
        uiController?.OnEnter(lesson);
        lesson.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnActivate);
    }

    /// <summary>Goes back to the menu.</summary>
    public void UpdateToContrastBehaviour()
    {
        if (currentTrainingBehaviour is { charBehavID: not ID.None })
        {
            DisablePanel();
            UpdateCurrentBehaviour(ID.None);
        }
    }

    /// <summary>Forces a game state by its name.</summary>
    public void UpdateGameBehaviour(string name) => GameStates.Force(name);

    public void DisablePanel()
    {
        GameManager.Current.ui.plays.SetControlEnable(true);
        uiController?.panel.Active = false;
    }

    /// <summary>Whether every lesson of the group has been passed.</summary>
    public bool IsAllCleared()
        => trainingBehaviourBundle.Values.All(
            lesson => lesson.charBehavID == ID.None || lesson.objectives.All(objective => objective.isFinished));

    /// <summary>Notes which lessons have been passed.</summary>
    public void UpdateSaveFile()
        => BasicTrainingPrefs.allProgress =
        [
            .. Lessons.Select(lesson => lesson.objectives.All(each => each.isFinished || each.isReached)),
        ];

    protected override void OnCreated()
    {
        basicTrainingPrefs = Get<BasicTrainingPrefs>()!;
        uiController = Scene.Find<UIBasicTrainingController>();
        uiController?.Object.Active = false;
    }

    protected override void OnFrame()
    {
        if (currentTrainingBehaviour is { } lesson && Time.Played - cycleTime > lesson.onCycleDuration)
        {
            lesson.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnCycle);
        }
    }

    private IEnumerator _Initialize()
    {
        int group = trainingLevel == TrainingLevel.None
            ? GlobalConfigureManager.BASIC_TRAINING_SUB_TYPE
            : (int)trainingLevel;
        basicTrainingPrefs.currentGroup = group;
        foreach (BasicTrainingBehaviour lesson in fsm.Components.ToArray().OfType<BasicTrainingBehaviour>())
        {
            if (lesson.basicTrainingGroup == 0 || lesson.basicTrainingGroup == group)
            {
                trainingBehaviourBundle.Add(lesson.charBehavID, lesson);
            }
        }

        basicTrainingPrefs.currentProgress = Lessons.First().charBehavID;
        foreach (BasicTrainingBehaviour lesson in trainingBehaviourBundle.Values)
        {
            yield return lesson.Initialize();
        }

        RestoreProgress();
        CreateHelpers();
        uiController?.Initialize(trainingBehaviourBundle);
        uiController?.Object.Active = true;
        uiController?.basicTrainingMenu.ShowArrow(basicTrainingPrefs.currentProgress, true);
        GameManager match = GameManager.Current;
        match.manual = true;
        match.ui.SetLoadingUI(false);
        match.ui.SetCommonUI(false);
        match.ui.plays.antenna.OrNull()?.Active = false;
        UpdateCurrentBehaviour(Lessons.First().charBehavID);
        uiController?.basicTrainingDialogue.Hidedescription();
        SoundManager.Instance?.PlayBGM();
    }

    /// <summary>
    /// The account keeps only the stars of a section, one for each third of its lessons. Who comes back to an unfinished one
    /// in a later run has passed as many lessons as these took; which ones nobody knows, so they are the first.
    /// </summary>
    private void RestoreProgress()
    {
        if (BasicTrainingPrefs.allProgress is []
            && UsersDataManager.advancelist.Find(each => each.ID == prefs.currentGroup) is { IsFinished: false } section)
        {
            List<bool> stars = section.ToAdvanceTrain();
            int lessons = Lessons.Count();
            int taken = (int)Math.Ceiling(lessons * stars.Count(isEarned => isEarned) / (double)stars.Count);
            BasicTrainingPrefs.allProgress = [.. Enumerable.Range(0, lessons).Select(place => place < taken)];
        }

        bool[] passed = BasicTrainingPrefs.allProgress;
        foreach ((int place, BasicTrainingBehaviour lesson) in Lessons.Index())
        {
            lesson.objectives[0].isFinished = passed.Length >= trainingBehaviourBundle.Count - 1 && passed[place];
        }
    }

    /// <summary>What the trainer says in a group.</summary>
    [TemplateRecord]
    public sealed class GroupDialogue
    {
        /// <summary>Said in the break, one after another.</summary>
        [Names(NameKind.TextKey)] public string[] introDialogueKeys = [];

        /// <summary>Said once everything has been passed.</summary>
        [Names(NameKind.TextKey)] public string allClearDialogueKey = "";
    }
}
