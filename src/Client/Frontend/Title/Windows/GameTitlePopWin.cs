using Sideline;

/// <summary>The title's own message box, for what goes wrong before the lobby's can be loaded.</summary>
[Patchable]
public sealed class GameTitlePopWin : Component
{
    public SceneObject okButton = null!;

    /// <summary>The one button of a box that asks nothing.</summary>
    public SceneObject OnlyOkButton = null!;

    public SceneObject cancelButton = null!;
    public Label msgLabel = null!;

    private SceneObject? eventReceiver_;
    private (string? Method, Action? Action) _ok;
    private (string? Method, Action? Action) _cancel;

    /// <summary>
    /// Says something. The button calls an operation of the receiver by name, or without a name the action.
    /// </summary>
    public void ShowOk(string message, SceneObject? receiver = null, string? okMethodName = "", Action? okCall = null)
    {
        Show(message, receiver);
        OnlyOkButton.Active = true;
        _ok = (okMethodName, okCall);
    }

    /// <summary>
    /// Asks something. A button calls an operation of the receiver by name, or without a name its action.
    /// </summary>
    public void ShowOkCancel(
        string message,
        SceneObject? receiver,
        string? okMethodName,
        string? cancelMethodName,
        Action? okCall = null,
        Action? cancelCall = null)
    {
        Show(message, receiver);
        okButton.Active = cancelButton.Active = true;
        (_ok, _cancel) = ((okMethodName, okCall), (cancelMethodName, cancelCall));
    }

    /// <summary>Hides all buttons.</summary>
    public void CloseButton() => cancelButton.Active = okButton.Active = OnlyOkButton.Active = false;

    /// <summary>Hides the box without a sound.</summary>
    public void OnClose() => Object.Active = false;

    /// <summary>Hides the box.</summary>
    public void Hide()
    {
        AudioManager.Instance.PlayClip("04PanelClose");
        OnClose();
    }

    /// <summary>The player agreed.</summary>
    public void onPressOk() => Press("05ButtonClickOK", _ok);

    /// <summary>The player declined.</summary>
    public void onPressCancel() => Press("06ButtonClickCancel", _cancel);

    /// <summary>Goes back to the launcher for "LoadTitle"; false for any other name.</summary>
    public bool ProcessMethod(string? name)
    {
        if (name != "LoadTitle")
        {
            return false;
        }

        KoPOPWindowUI.Disconnect();
        KoPOPWindowUI.ReturnToLauncher();
        return true;
    }

    /// <summary>Tells the title, if it is there, that the player has come back to it.</summary>
    public void OnCallGameTitle() => KoPOPWindowUI.OnCallGameTitle();

    private void Show(string message, SceneObject? receiver)
    {
        AudioManager.Instance.PlayClip("03PanelOpen");
        CloseButton();
        msgLabel.Text = message;
        eventReceiver_ = receiver;
        Object.Active = true;
    }

    private void Press(string sound, (string? Method, Action? Action) answer)
    {
        AudioManager.Instance.PlayClip(sound);
        Hide();
        if (string.IsNullOrEmpty(answer.Method))
        {
            answer.Action?.Invoke();
        }
        else if (!ProcessMethod(answer.Method))
        {
            eventReceiver_.OrNull()?.Send(answer.Method);
        }
    }
}
