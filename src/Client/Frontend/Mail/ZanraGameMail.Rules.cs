/// <content>What is asked about the mails, and what follows from it.</content>
public sealed partial class ZanraGameMail
{
    /// <summary>
    /// The order of the list: unread mails, then those with rewards, of which the ones that wait come first. The newest of
    /// each lead.
    /// </summary>
    public static List<MailData> SortFunc(List<MailData> mails) =>
    [
        .. mails.OrderBy(mail => mail.read).ThenByDescending(mail => mail.hasReward).ThenBy(mail => mail.received)
            .ThenByDescending(mail => mail.dt),
    ];

    public MailData? GetMailByID(int id) => mailList.Find(mail => mail.mailID == id);

    public bool IsReadMail(int id) => GetMailByID(id)?.read == 1;

    public bool IsReceivedMailReward(int id) => GetMailByID(id) is { hasReward: 1, received: 1 };

    public bool IsHasNoReadMail() => mailList.Exists(mail => mail.read == 0);

    public bool IsHasNoReceivedMail() => mailList.Exists(mail => mail.Waits);

    public bool CheckNewMail() => mailList.Exists(mail => mail.IsNews);

    /// <summary>Has the lobby say whether there is new mail.</summary>
    public void UpdateMainNew()
    {
        UsersDataManager.newMailCount = CheckNewMail() ? 1 : 0;
        ZanraGame_Main.instance?.NewMailObj?.Active = CheckNewMail();
        TopMain.NotifyTopMainUpdate();
    }

    /// <summary>
    /// Offers to take all rewards while some wait, and to throw everything away once all is read. The open mail stays
    /// beside the list as long as that holds it.
    /// </summary>
    public void UpdateBtnStatus(List<MailData> mails)
    {
        ReceiveAllBtn.Active = mails is not [] && IsHasNoReceivedMail();
        DeleteAllBtn.Active = mails is not [] && !IsHasNoReceivedMail() && !IsHasNoReadMail();
        bool isOpen = mails.Exists(mail => mail.mailID == CurMailID);
        mailPanelInfo.Object.Active = isOpen;
        noSelectEmptyObj.Active = mails is not [] && !isOpen;
        emptyObj.Active = mails is [];
    }

    private void ShowNothing()
        => mailPanelInfo.Object.Active = noSelectEmptyObj.Active = emptyObj.Active = ReceiveAllBtn.Active
            = DeleteAllBtn.Active = false;
}
