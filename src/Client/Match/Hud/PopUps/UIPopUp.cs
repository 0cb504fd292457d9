using Sideline;

namespace Zanra;

/// <summary>A notice over the match, which may take the user's player out of his hands while it is up.</summary>
public sealed partial class UIPopUp : Component
{
    /// <summary>The order of a canvas above every panel of the match.</summary>
    private const int TopOrder = 6;

    public Label? titleText;
    public Label? contentText;
    public Label? okButtonText;
    public Button? okButton;

    /// <summary>Keeps fingers from the controls.</summary>
    public SceneObject? background;

    public Canvas m_canvas = null!;

    private Action? callbackOnClickClose;

    /// <summary>Whom the notice has stopped. The user may play another one by the time that it closes.</summary>
    private CharacterInput? _stopped;

    public void PopUp(bool isControlRestricted, PopUpDetails? popUpDetails, bool isActive, Action? cbOnClickClose)
    {
        if (VersionControl.CheckVersion(VersionControlEnum.LOADING_DISCONNECT))
        {
            m_canvas.Order = TopOrder;
        }

        Object.Active = isActive;
        if (isActive)
        {
            callbackOnClickClose = cbOnClickClose;
        }

        if (isControlRestricted)
        {
            Restrict(true);
        }

        if (popUpDetails is null)
        {
            return;
        }

        Write(titleText, popUpDetails.textTitle);
        Write(contentText, popUpDetails.textContent);
        if (okButton is not null)
        {
            okButton.Clicked.RemoveListeners();
            okButton.Clicked.Add(popUpDetails.clickAction + ClosePanel);
            Write(okButtonText, popUpDetails.okButtonTitle);
        }
    }

    public void ClosePanel()
    {
        callbackOnClickClose?.Invoke();
        Object.Active = false;
    }

    protected override void OnDisabled()
    {
        callbackOnClickClose = null;
        Restrict(false);
    }

    private static void Write(Label? label, string words)
    {
        if (label is not null && words.Length > 0)
        {
            label.Text = words;
        }
    }

    /// <summary>The AI goes on playing for a user whom it has replaced.</summary>
    private void Restrict(bool isRestricted)
    {
        background.OrNull()?.Active = isRestricted;
        _stopped.OrNull()?.SetControlEnableWithoutRestting(true, true, true, true, true, true);
        _stopped = isRestricted && Character.user is { isAI: false } user ? user.input : null;
        _stopped?.SetControlEnableWithoutRestting(false, false, false, false, false, false);
    }
}
