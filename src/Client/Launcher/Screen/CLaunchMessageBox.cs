/*
 * Shows one message at a time and calls the action that belongs to the button pressed. Show stores
 * the two actions, replacing those of the message before, and activates the object; that lets
 * OnEnabled subscribe to the buttons. A press goes through Answer, which runs the action and
 * closes the box, and OnDisabled then unsubscribes.
 */
using System.Numerics;
using Sideline;

/// <summary>
/// The launch's own box with OK and perhaps Cancel. The lobby's needs files that may not be there yet.
/// </summary>
public sealed class CLaunchMessageBox : Component
{
    public Label m_MessageText = null!;
    public Label? m_TitleText;
    public CLaunchButton m_OkButton = null!;
    public CLaunchButton m_CancelButton = null!;
    public Label? m_OkBtnText;
    public Label? m_CancelBtnText;

    /// <summary>
    /// OK stands this far right of the middle and Cancel as far left, at 134.5 and -134.5. Without
    /// Cancel, OK moves to 0.
    /// </summary>
    private const float ButtonsApart = 134.5f;
    private const float ButtonsY = -184.6f;

    private Action? OnOkButtonClick;
    private Action? OnCancelButtonClick;
    private bool m_SetTextOnce = true;

    /// <summary>Only the first call has an effect.</summary>
    public void SetTextContent(string title, string okText, string cancelText)
    {
        if (m_SetTextOnce)
        {
            m_SetTextOnce = false;
            m_TitleText?.Text = title;
            m_OkBtnText?.Text = okText;
            m_CancelBtnText?.Text = cancelText;
        }
    }

    public void Init(string font)
    {
        m_OkButton.Init(font);
        m_CancelButton.Init(font);
        // The title and the two button labels may be missing from the scene, and are then passed
        // over.
        Array.ForEach([m_MessageText, m_TitleText, m_OkBtnText, m_CancelBtnText], label => label?.Font = font);
    }

    public void Show(string msg, Action? ok, Action? cancel, bool isNeedCancel)
    {
        m_MessageText.Text = msg;
        (OnOkButtonClick, OnCancelButtonClick) = (ok, cancel);
        Object.Active = true;
        m_CancelButton.Object.Active = isNeedCancel;
        m_OkButton.Transform.LocalPosition = new Vector3(isNeedCancel ? ButtonsApart : 0, ButtonsY, 0);
        m_CancelButton.Transform.LocalPosition = new Vector3(-ButtonsApart, ButtonsY, 0);
    }

    public void Close() => Object.Active = false;

    public void OkButtonClick(CLaunchButton button) => Answer(OnOkButtonClick);

    public void CancelButtonClick(CLaunchButton button) => Answer(OnCancelButtonClick);

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        // Taken back in OnDisabled, so that a box opened several times still answers once for a
        // press.
        m_OkButton.OnClick += OkButtonClick;
        m_CancelButton.OnClick += CancelButtonClick;
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        m_OkButton.OnClick -= OkButtonClick;
        m_CancelButton.OnClick -= CancelButtonClick;
    }

    private void Answer(Action? answer)
    {
        // An action may be null, and the button then just closes the box.
        answer?.Invoke();
        Close();
    }
}
