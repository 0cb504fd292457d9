/*
 * Shows one board in three forms: a text alone, with one button, or with two. Each Show overload
 * hands its texts and actions to ShowInternal, which stores the actions, picks the visible buttons
 * and activates the object. A button press hides the board and then runs the stored action, if
 * there is one. A new Show replaces the stored actions, so a question still open is dropped
 * unanswered.
 */
using Sideline;

/// <summary>The board on which the layout editor says or asks something.</summary>
public sealed class CompositionOptionPanel : Component
{
    public Label? contentText;
    public Label? buttonContentText;
    public Label? postiveButtonContentText;
    public Label? negativeButtonContentText;

    /// <summary>The only button of a message.</summary>
    public SceneObject buttonObject = null!;

    public SceneObject positiveObject = null!;
    public SceneObject negativeObject = null!;

    /// <summary>
    /// Serves the single button and the positive one alike, since OnButtonPress answers for either;
    /// null just closes the board.
    /// </summary>
    private Action? buttonAction;
    private Action? negativeAction;

    public enum ShowOptionType
    {
        contentOnly = 0,
        withButton = 1,
        with2Button = 2,
    }

    public bool isOn { get => Object.Active; set => Object.Active = value; }

    public void Show(string content) => ShowInternal(content, "", null, "", null, ShowOptionType.contentOnly);

    public void Show(string content, string buttonContent, Action? buttonAction)
        => ShowInternal(content, buttonContent, buttonAction, "", null, ShowOptionType.withButton);

    public void Show(
        string content, string positiveContent, Action? positiveAction, string negativeContent, Action? negativeAction)
        => ShowInternal(
            content, positiveContent, positiveAction, negativeContent, negativeAction, ShowOptionType.with2Button);

    /// <summary>Shows the board. Its texts are translated where they are keys.</summary>
    public void ShowInternal(
        string content,
        string buttonContent,
        Action? buttonAction,
        string negativeContent,
        Action? negativeAction,
        ShowOptionType type)
    {
        // Labels may be null and are then skipped, whereas the three button objects below must be
        // set.
        contentText?.Text = Localization.Localize(content);
        (this.buttonAction, this.negativeAction) = (buttonAction, negativeAction);
        // Set for every type, so that buttons of the previous message disappear.
        buttonObject.Active = type == ShowOptionType.withButton;
        positiveObject.Active = negativeObject.Active = type == ShowOptionType.with2Button;
        if (type == ShowOptionType.with2Button)
        {
            postiveButtonContentText?.Text = Localization.Localize(buttonContent);
            negativeButtonContentText?.Text = Localization.Localize(negativeContent);
        }
        else if (type == ShowOptionType.withButton)
        {
            buttonContentText?.Text = Localization.Localize(buttonContent);
        }

        isOn = true;
    }

    public void Hide() => isOn = false;

    /// <summary>The only button, or the positive one.</summary>
    public void OnButtonPress()
    {
        // Hides first, because the action may show its own message on this board, such as a
        // refused save; hiding afterwards would remove it.
        Hide();
        buttonAction?.Invoke();
    }

    public void OnNegativeButtonPress()
    {
        Hide();
        negativeAction?.Invoke();
    }

    /// <summary>A press beside the buttons takes the board away without an answer.</summary>
    public void OnPointerDown() => Hide();
}
