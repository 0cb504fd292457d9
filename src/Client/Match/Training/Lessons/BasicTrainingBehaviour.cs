using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>One lesson. The scene says who stands where, what counts, and what the trainer says to it.</summary>
public abstract partial class BasicTrainingBehaviour : TaughtAction
{
    /// <summary>The group that the lesson belongs to; 0 for every group.</summary>
    public int basicTrainingGroup;

    [Names(NameKind.TextKey)] public string menuItemKey = "";
    [Names(NameKind.TextKey)] public string successKey = "";
    [Names(NameKind.TextKey)] public string failedKey = "";
    [Names(NameKind.TextKey)] public string timeOutKey = "";
    [Names(NameKind.TextKey)] public string progressKey = "";

    /// <summary>Seconds in which nothing happens before the trainer gives a hint.</summary>
    public float onCycleDuration = 1;

    /// <summary>Seconds from an attempt to the next.</summary>
    public float positionResetDelay = 2;

    public GameBehaviour.ID gameBehaviour = GameBehaviour.ID.Playing;

    /// <summary>What the pupil may not do.</summary>
    public ID[] restrictedBehaviours = [];

    /// <summary>The button to press; <see cref="UIControl.ControlID.Move"/> for none.</summary>
    public UIControl.ControlID highligtedControl;

    /// <summary>The caption that this button bears while it does what is taught.</summary>
    [Names(NameKind.TextKey)] public string highlightedFor = "";

    public List<BasicTrainingObjective> objectives = [];

    public enum BasicTrainingEvents
    {
        OnPickup = 0,
        OnPass = 1,
        OnActivate = 2,
        OnCycle = 3,
        OnFinished = 4,
        OnPhysics = 5,
        OnShoot = 6,
        OnGoalIn = 7,
        OnFailed = 8,
        OnCancel = 9,
    }

    protected static BasicTrainingManager? basicTrainingManager => GameManager.Instance?.basicTrainingManager.OrNull();

    protected static UIBasicTrainingController? uiController => basicTrainingManager?.uiController;

    protected static Character? helper => basicTrainingManager?.helper;

    protected static bool HelperHasBall => helper is { } holder && ball.owner == holder;

    protected static bool UserHasBall => user is { } pupil && ball.owner == pupil;

    protected static Character? supporter => basicTrainingManager?.supporter;

    protected static Character? healer => basicTrainingManager?.healer;

    /// <summary>Runs once before the first lesson: the result's OK leads back to the menu.</summary>
    public virtual IEnumerator Initialize()
    {
        UIDialog.Instance.okButton.Clicked.Add(basicTrainingManager!.UpdateToContrastBehaviour);
        UIDialog.Instance.okButton.Clicked.Add(ResetTasks);
        yield break;
    }

    /// <summary>Somebody's clip has ended.</summary>
    public virtual void OnAnimEnd(string curAnimStateName)
    {
    }

    /// <summary>The ball has touched the ring or gone through it.</summary>
    public virtual void OnAnimEvent(string eventName)
    {
    }

    /// <summary>Clears up, so that the next lesson finds nothing of this one.</summary>
    public virtual void OnExit()
    {
        ResetTasks();
        StopCharacterFollowing();
        StopFollowing();
        StopSupporterFollowing();
        StopWaitingTimePenalty();
        StopCountDown();
        StopRoutines();
        foreach (Character? each in (ReadOnlySpan<Character?>)[helper, supporter, healer])
        {
            if (BrainOf(each) is { current: not null } brain)
            {
                brain.OnIdle();
            }
        }

        SetBallPosition();
    }

    /// <summary>Begins this lesson instead of the current one.</summary>
    public void OnCurrentBehaviourChanged() => basicTrainingManager?.UpdateCurrentBehaviour(charBehavID);

    /// <summary>Has the trainer say something. While the result is read, he keeps quiet.</summary>
    public virtual void ShowDialogue(string key)
    {
        if (uiController is { panel.Active: false } screen)
        {
            screen.basicTrainingDialogue.ShowDescription(key);
        }
    }

    protected override void Say(string key) => ShowDialogue(key);

    protected override void OnEnabled()
    {
        PlayUIController plays = GameManager.Current.ui.plays;
        plays.buttonRoot.OrNull()?.Active = false;
        SetActiveUser(true);
        SetUserPosition(startUserPosition, startUserYaw);

        // A match does so when it opens, which this one never did.
        user?.input.SetControlEnable(true, true, true, true, true, true);
        ShowSpecialButton(charBehavID == Character.user?.skill.vimor?.current.charBehavID);
        uiController?.Frame(
            highligtedControl == UIControl.ControlID.Move ? null : plays.controls?.controls[(int)highligtedControl].controlObject,
            highlightedFor);
        SetBallPosition();
        basicTrainingManager!.SetActiveHelper(needAHelper);
        basicTrainingManager.SetActiveSupporter(needASupporter);
        basicTrainingManager.SetActiveHealer(needAHealer);
        DressHelpers();
        Join(helper, isHelperTheSame);
        Join(supporter, isSupporterTheSame);
        Join(healer, isHealerTheSame);
        ShowSide(helper, isHelperTheSame);
        ShowSide(supporter, isSupporterTheSame);
        ShowSide(healer, isHealerTheSame);
    }

    /// <summary>Whoever learns his special move needs its button; everybody else would only be led astray.</summary>
    protected static void ShowSpecialButton(bool value)
        => GameManager.Current.ui.plays.controls?.vimorButton.OrNull()?.Object.Active = value;

    /// <summary>Moves a player to the user's team or to the other one.</summary>
    protected static void Join(Character? character, bool isTheSame)
    {
        if (character is not null && user is not null)
        {
            CharacterManager.ChangeCharacterTeam(character, isTheSame ? user.team : user.opponentTeam);
        }
    }
}
