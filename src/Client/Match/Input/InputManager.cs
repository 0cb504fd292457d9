using Sideline;

namespace Zanra;

/// <summary>
/// Gives the back key to the window that was opened last. Without one it offers to leave a training, and elsewhere opens
/// the options: it is the first key that somebody at a desk tries.
/// </summary>
[AlwaysAwake]
public sealed partial class InputManager : Component
{
    /// <summary>
    /// For so many seconds a match doesn't miss its player: a message of the desktop may have taken the keys, or the machine
    /// its time.
    /// </summary>
    private const double ShortAbsence = 3;

    /// <summary>A busy machine may need so many seconds for a picture while its player sits before it.</summary>
    private const double LongestPicture = 30;

    /// <summary>A script may keep the back key from the match.</summary>
    public bool _isInputEnabled = true;

    private static InputManager? _instance;

    private readonly Stack<IBackButtonEventHandler> _backButtonEventHandlers = [];
    private double _leftAt = double.PositiveInfinity;
    private double _missed;
    private bool _wasWatched = true;
    private bool _wasOnPad;

    /// <summary>The one of this match, made when somebody first needs it.</summary>
    public static InputManager Instance => _instance.OrNull() ?? GameManager.Current.Object.Add<InputManager>();

    /// <summary>The one of this match, or none: for windows that close because the match is taken down.</summary>
    public static InputManager? Existing => _instance.OrNull();

    /// <summary>In a training and in the lessons Escape leads out instead.</summary>
    internal static bool IsEscapeForOptions => !GameModeHelper.isTraining && !GameModeHelper.isBasicTraining;

    public int BackButtonHandlerCount => _backButtonEventHandlers.Count;

    public void AddBackButtonEventHandler(IBackButtonEventHandler handler)
    {
        if (!_backButtonEventHandlers.Contains(handler))
        {
            _backButtonEventHandlers.Push(handler);
        }
    }

    public void PopBackButtonEventHandler() => _backButtonEventHandlers.TryPop(out _);

    public void ClearBackButtonEventHandlers() => _backButtonEventHandlers.Clear();

    public void HandleBackButton()
    {
        // Without an open window or panel the pad's B is the player's.
        InputState input = Sideline.Engine.Current.Input;
        bool isOpen = BackButtonHandlerCount > 0 || Sideline.Engine.Current.Focus.Keeper is not null;
        if (!input.WasPressed(Key.Escape) && !(isOpen && input.WasPressed(PadButton.B)))
        {
            return;
        }

        if (_backButtonEventHandlers.TryPeek(out IBackButtonEventHandler? handler))
        {
            handler.OnBackButtonEvent();
        }
        else if (IsEscapeForOptions)
        {
            OpenOptions();
        }
        else if (Scene.Find<CompositionSystem>() is not { TakesBack: true } && WayOut() is { } leave
            && POPWindowUI_InGame.instance is { IsShowing: false } box)
        {
            box.Show(
                POPWindowUI_InGame.PopupType.OkCancel,
                new() { titleKey = "MSG_ExitGame_Title", msgKey = "MSG_ExitGame_Confirmation", okCallback = leave });
        }
    }

    protected override void OnCreated() => (_instance, _missed) = (this, Sideline.Engine.Current.Clock.Missed);

    protected override void OnFrame()
    {
        if (_isInputEnabled)
        {
            HandleBackButton();
        }

        if (HasBeenAway() && !Sideline.Engine.Current.RunsUnseen
            && GameManager.Current is { isLoaded: true, state.behaviour: not GameBehaviour.ID.MatchResult })
        {
            if (BackButtonHandlerCount == 0)
            {
                OpenOptions();
            }

            // Until they are open he is still missed; once he has closed them he plays on as he is.
            _leftAt = BackButtonHandlerCount > 0 ? double.PositiveInfinity : _leftAt;
        }
    }

    /// <inheritdoc/>
    protected override void OnFocus(bool focused) => _leftAt = focused ? double.PositiveInfinity : Time.Real;

    protected override void OnDestroyed() => _instance = null;

    /// <summary>Does so wherever their own key opens them, and nowhere else.</summary>
    private static void OpenOptions()
        => (Sideline.Engine.Current.Focus.Keeper?.Object ?? GameManager.Current.ui.Object).GetAllInChildren<KeyPress>()
            .Find(static each => each.button == "Options")?.Press();

    /// <summary>
    /// Whether the player comes back to the window, or has turned to another some time ago. A pad that goes while he plays
    /// with it takes him along: its battery is empty.
    /// </summary>
    private bool HasBeenAway()
    {
        Sideline.Engine game = Sideline.Engine.Current;
        bool isBack = game.Clock.Missed - _missed > (_wasWatched ? LongestPicture : ShortAbsence);
        _leftAt = _wasOnPad && !game.Input.HasPad ? double.NegativeInfinity : _leftAt;
        _wasOnPad = game.Input.IsOnPad;
        (_missed, _wasWatched) = (game.Clock.Missed, game.IsFocused);
        return isBack || Time.Real - _leftAt > ShortAbsence;
    }

    /// <summary>What leaves the training that is being played; none in a match, and during a demonstration.</summary>
    private static Action? WayOut()
    {
        if (GameModeHelper.isTraining && TrainingManager.Instance is { ui: { } menu } training)
        {
            return training.GetRecorderMode() == Recorder.Mode.None ? menu.OnExit : null;
        }

        return GameModeHelper.isBasicTraining && BasicTrainingManager.Instance?.uiController is { } screen
            ? screen.Exit
            : null;
    }
}
