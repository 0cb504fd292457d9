using Sideline;

namespace Zanra;

/// <summary>Gives the back key to the window that was opened last.</summary>
public sealed partial class InputManager : Component
{
    private static InputManager? _instance;

    private readonly Stack<IBackButtonEventHandler> _backButtonEventHandlers = [];

    /// <summary>The one of this match, made when somebody first needs it.</summary>
    public static InputManager Instance => _instance.OrNull() ?? GameManager.Current.Object.Add<InputManager>();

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
        if (Sideline.Input.WasPressed(Key.Escape) && _backButtonEventHandlers.TryPeek(out IBackButtonEventHandler? handler))
        {
            handler.OnBackButtonEvent();
        }
    }

    protected override void OnCreated() => _instance = this;

    protected override void OnFrame() => HandleBackButton();

    protected override void OnDestroyed() => _instance = null;
}
