using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>One playable step of the tutorial. The scene says what counts in it.</summary>
public abstract partial class TutorialBehaviour : TaughtAction
{
    /// <summary>Seconds between the last success and the end of the step.</summary>
    public float onFinishedDelay = 5;

    public string titleKey = "Training";
    public GameBehaviour.ID defaultGameBehaviour = GameBehaviour.ID.Playing;

    /// <summary>What the learner may not do.</summary>
    public ID[] constrained = [];

    /// <summary>The buttons that he does not see.</summary>
    public UIControl.ControlID[] restrictedControls = [];

    public List<TaskData> tasks = [];

    /// <summary>Where he stands at first, and where a ball comes from that is dropped nowhere else.</summary>
    public Vector3 defaultBallPosition = new(0, 0, 6.75f);

    /// <summary>Seconds in which nothing happens before something is said.</summary>
    public float onCycleDelay = 1;

    /// <summary>The helper takes part.</summary>
    public bool isAITutorial;

    public HelperMode helperMode;

    /// <summary>The middle of the square in which the ball is dropped, and half its width.</summary>
    public Vector3 ballPosition = new(0, 0, 11);
    public float positionRadious = 2;

    public enum TutorialEvent
    {
        OnPickup = 0,
        OnPass = 1,
        OnActivate = 2,
        OnCycle = 3,
        OnFinished = 4,
        OnPhysics = 5,
        OnShoot = 6,
        OnGoalIn = 7,
    }

    protected static Character? helper => tutorialManager?.helper;

    /// <summary>Carries out what the helper is told to do.</summary>
    protected static AIControl? Brain => helper?.Get<AIControl>();

    protected static TutorialManager? tutorialManager => GameManager.Instance?.tutorialManager.OrNull();

    protected static UITutorialController? uiController => tutorialManager?.uiController;

    /// <summary>Runs once, before the first step.</summary>
    public virtual IEnumerator Initialize()
    {
        onFinished.Add(tutorialManager!.UpdateCurrentBehaviourToFree);
        yield break;
    }

    public virtual void OnExit() => StopRoutines();

    /// <summary>Begins this step instead of the current one.</summary>
    public void OnCurrentBehaviourChanged() => tutorialManager?.UpdateCurrentBehaviour(charBehavID);

    public void SetUserPosition(Vector3 position) => user?.Reset(position, rimYaw);

    public void SetHelperPosition(Vector3 position, float yaw) => helper?.Reset(position, yaw);

    public void SetPositionBall() => SetPositionBall(defaultBallPosition);

    public void SetPositionBall(Vector3 position)
    {
        SetActiveBall(true);
        HostController.Instance!.host!.ResetBallPosition(position, GameTime.local);
    }

    /// <summary>Drops the ball somewhere near the basket, unless the task is done.</summary>
    public void SetBallPositionByRandom(int taskIndex)
    {
        if (!isCompleteTask(taskIndex))
        {
            SetPositionBall(Stage.GetRandomPosition(ballPosition, positionRadious, true, false));
        }
    }

    protected override void Say(string key) => uiController?.dialogueController.ShowDescription(key);

    protected override void OnEnabled()
    {
        GameManager.Current.ui.plays.buttonRoot.OrNull()?.Active = false;
        SetActiveUser(true);
        SetUserPosition(defaultBallPosition);
        tutorialManager!.ActiveHelper(isAITutorial);
    }
}
