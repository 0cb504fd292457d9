/*
 * Shows the note that FriendPaper.Read hands over, and can have it deleted. The note is kept in
 * data for the delete request, and after a deletion the panel closes and List fetches the notes
 * again.
 */
using Sideline;

/// <summary>An open note.</summary>
public sealed class PaperInfo : Component
{
    public Label title = null!;
    public Label content = null!;
    public Label senderName = null!;
    public Touchable deletBtn = null!;
    public FriendPaper List = null!;

    public PaperData? data { get; private set; }

    public void ShowPaper(PaperData note)
    {
        (data, Object.Active) = (note, true);
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is { } note)
        {
            title.Text = Localization.Localize("ko_mailBox_MailTitle") + Markup.Plain(note.title);
            content.Text = Markup.Plain(note.content);
            senderName.Text = Localization.Localize("ko_mailBox_MailSender") + Markup.Plain(note.name);
        }
    }

    public void OnDeletPaper()
    {
        if (data is { } note)
        {
            View.Of(this)?.Ask(
                HttpModule.instance.DelPaper(UsersDataManager.instance.playUserData.sid, note.id),
                detail =>
                {
                    // Only 1 counts as deleted; -1 or any other number brings the failure toast
                    // and leaves the note open.
                    bool isGone = detail.Int("ifdelsuccess", -1) == 1;
                    KoGameMainUIStart.Toast(isGone ? "ko_mailBox_DeleteSuccess" : "ko_mailBox_DeleteFail");
                    if (isGone)
                    {
                        OnClose();
                        // Fetching rebuilds the rows and decides anew between the hint to choose a
                        // note and the one that there are none.
                        List.Fetch();
                    }
                },
                deletBtn);
        }
    }

    public void OnClose() => Object.Active = false;
}
