/*
 * Takes a title and a text for one friend and sends them as a note. ShowPaperInfo must come first,
 * as it sets the receiver in data; the panel closes only in the callback of the request.
 */
using Sideline;

/// <summary>Writes a note to a friend.</summary>
public sealed class SendPaper : Component
{
    public InputField titleInput = null!;
    public InputField contentInput = null!;

    /// <summary>Says to whom.</summary>
    public Label Receiver = null!;
    public Touchable SendBtn = null!;

    public FriendData? data { get; private set; }

    public void ShowPaperInfo(FriendData friend)
    {
        (data, Object.Active) = (friend, true);
        // Nothing typed for one friend is carried over to the next, and the CheckInput below then
        // greys the send button.
        titleInput.Text = contentInput.Text = "";
        Receiver.Text = string.Format(Localization.Localize("NOTE_TO"), Markup.Plain(friend.name));
        CheckInput();
        Engine.Current.Focus.Give(titleInput.Touch);
    }

    /// <summary>There must be something to send.</summary>
    public void CheckInput()
        => CommonFunc.SetGrey(SendBtn.Object, titleInput.Text.Length == 0 || contentInput.Text.Length == 0);

    /// <summary>Sends it. A note that the back end refuses stays as it is.</summary>
    public void OnSendPaper()
    {
        // Both lengths are tested here too, so an empty field sends nothing whatever the button
        // looks like. Title and text are checked as one message: "Hi" and "there" become "Hi
        // there".
        if (data is { } friend && titleInput.Text.Length > 0 && contentInput.Text.Length > 0
            && CommonFunc.CheckMessage($"{titleInput.Text} {contentInput.Text}"))
        {
            View.Of(this)?.Ask(
                HttpModule.instance.SendPaper(
                    UsersDataManager.instance.playUserData.sid, friend.uid, titleInput.Text, contentInput.Text),
                _ =>
                {
                    OnClose();
                    KoGameMainUIStart.Toast("NOTE_SENT");
                },
                SendBtn);
        }
    }

    public void OnClose()
    {
        titleInput.Text = contentInput.Text = "";
        Object.Active = false;
    }
}
