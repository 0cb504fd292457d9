using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// The skill training: the player picks a skill, watches it three times with his own character, and tries it until it
/// succeeds.
/// </summary>
public sealed partial class TrainingManager : Singleton<TrainingManager>
{
    /// <summary>The menu, which stands beside this scene's objects; none before there is a match.</summary>
    public UITrainingMenu? trainingMenu { get => field.OrNull(); private set; }

    /// <summary>Shows that the skill has succeeded.</summary>
    public Animator? animator { get => field.OrNull(); set; }

    /// <summary>How often the demonstration will still be shown.</summary>
    public Label? m_textCount { get => field.OrNull(); set; }

    /// <summary>Where everybody stands who is neither shown a skill nor has a drill that says it.</summary>
    private static readonly Vector3 s_usualPlace = new(0, 0.12f, 10);

    private readonly List<CharacterData> characterList = [];
    private List<VimorStyle> originVimorStyles = [];
    private List<int> learnedList = [];
    private State _trainingState = State.Free;

    public enum State
    {
        Free = 0,
        Description = 1,
        AutoUse = 2,
        SkillPlay = 3,
    }

    /// <summary>Whether skills succeed because they are shown or tried freely.</summary>
    public static bool forceSkillAutoPlaySuccess
        => GameModeHelper.isTraining
            && Running is { } manager
            && manager.trainingState != State.SkillPlay
            && manager.GetRecorderMode() != Recorder.Mode.Record;

    public Recorder recorder { get; private set; } = null!;

    public TrainingAIController aiController { get; private set; } = null!;

    public State trainingState => _trainingState;

    /// <summary>The skill that is taught, or none.</summary>
    public ID currentBehaviour => currentTraining?.ID ?? ID.None;

    public UITrainingMenu? ui => trainingMenu;

    private static TrainingManager? Running => GameManager.Instance?.trainingManager.OrNull();

    private static Character User => Character.user!;

    /// <summary>The skill training forbids nothing.</summary>
    public static bool CheckConstrainedSkill(ID id, Character character) => false;

    public static Recorder.Mode GetRecordMode() => Running?.GetRecorderMode() ?? Recorder.Mode.None;

    /// <summary>Gives the user stick and buttons when it is his turn, and takes them away for a demonstration.</summary>
    public static void UpdateUserInputControl(State state) => EnableUser(state is State.Free or State.SkillPlay);

    public bool Initialize()
    {
        aiController.Initialize();
        userControl = User.Get<UserControl>()!;
        userControl.AssignRecorder(recorder);
        aiController.AssignRecorder(recorder);
        recorder.SetLoop(true, PlayRecord);
        characterList.AddRange(UserSkillDataInterface.GetAllPlayers());
        User.stat.statuesEffect.Set(CharacterStatuesEffect.DefaultMode.Winner, 0);
        trainingMenu?.Initialize(
            characterList, CharacterTable.Find_id(User.modelIndex)?.characterid ?? 0, User.skill.vimor?.member ?? []);
        UpdateTrainingState(State.Free);
        User.skill.vimor?.Maximize();
        originVimorStyles.AddRange(User.skill.equippedVimorSytles);
        GameManager match = GameManager.Current;
        match.manual = true;
        match.ui.SetLoadingUI(false);
        match.ui.plays.antenna.OrNull()?.Active = false;
        SoundManager.Instance?.Training_Sound("LivingNoise");
        HostController.UpdateGameBehaviour(GameBehaviour.ID.MatchWaiting);
        return true;
    }

    public void UpdateTrainingState(State nextState)
    {
        if (nextState is State.SkillPlay or State.Free)
        {
            EnableUser(true);
            User.input.Initialize(User);
            UIControlButton.circleButton.OrNull()?.forceTouch = false;
            UIControlButton.crossButton.OrNull()?.forceTouch = false;
            UIControlButton.rectangleButton.OrNull()?.forceTouch = false;
            UIControlButton.triangleButton.OrNull()?.forceTouch = false;
        }

        UpdateTrainingState(nextState, (int)currentBehaviour);
    }

    /// <summary>Begins a state anew, also the one that is on: that is how a demonstration is started over.</summary>
    public void UpdateTrainingState(State nextState, int id)
    {
        ShowCountdown(false);
        if (currentTraining?.table is { } left && left.aiTeam != HOME)
        {
            CharacterManager.ChangeCharacterTeam(User, User.opponentTeam);
        }

        bool isShown = false;
        switch (nextState)
        {
            case State.Free:
                ArcadeTargetInfo.cameraMovement?.Reset();
                ClearRecord();
                id = 0;
                break;
            case State.Description or State.AutoUse:
                isShown = LoadRecord((ID)id);
                if (!isShown)
                {
                    ClearRecord(Define.POS_FREETHROW, Define.POS_FREETHROW, 0, false);
                }

                break;
            case State.SkillPlay:
                ArcadeTargetInfo.cameraMovement?.Reset();
                ClearRecord();
                break;
        }

        _trainingState = nextState;
        UpdateSkillBehaviour(id);
        CharacterManager.Current.UpdateTeamUI();
        UpdateUserInputControl(nextState);
        trainingMenu?.OnTrainingStateChanged(id, nextState);

        // Only now: whoever is given a skill stops what he does.
        if (isShown)
        {
            PlayRecord();
        }
        else if (nextState is State.Description or State.AutoUse)
        {
            trainingMenu?.ActiveWorkProgressPanel(true);
        }

        CameraManager.Current.ResetCameraPosition();
    }

    public void UpdateLearnedList(List<int> learned) => learnedList = learned;

    public void AddLearnedList(ID id) => learnedList.Add((int)id);

    public void RemoveLearnedList(ID id) => learnedList.Remove((int)id);

    protected override void OnCreated()
    {
        trainingMenu = Scene.Find<UITrainingMenu>();
        recorder = Get<Recorder>()!;
        aiController = Get<TrainingAIController>()!;
        animator?.Object.Active = false;
        ShowCountdown(false);
    }

    private static void EnableUser(bool value)
        => User.input.SetControlEnable(value, value, value, value, value, value);

    private void ShowCountdown(bool value)
    {
        m_textCount?.Object.Active = value;
        if (!value)
        {
            (count, resultCount) = (0, Passes);
        }
    }
}
