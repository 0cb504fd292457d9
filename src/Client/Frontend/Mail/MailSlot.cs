using Sideline;

/// <summary>A mail in the list.</summary>
public sealed class MailSlot : ScrollableCell<MailData>
{
    private const string Bright = "bdfeff";
    private const string White = "ffffff";
    private const string Grey = "d0d0d0";
    private const string DarkGrey = "b4b4b4";

    public Label TitleLabel = null!;
    public Label TimeLabel = null!;

    // One of these says what has become of the mail.
    public SceneObject NoGiftNoReadObj = null!;
    public SceneObject GiftNoReadObj = null!;
    public SceneObject GiftHasReadObj = null!;
    public SceneObject MailAcceptObj = null!;

    /// <summary>Within the last one: a letter without rewards, and one whose rewards were taken.</summary>
    public SceneObject NoGiftObj = null!;
    public SceneObject TakenObj = null!;

    public override bool IsSelected => dataObject is MailData mail && mail.mailID == ZanraGameMail.CurMailID;

    /// <summary>A title that fits the row; one with a look of its own stays whole.</summary>
    public static string GetMailTitle(string title, string colour)
        => new[] { "<color", "<b>", "<size", "<i>" }.Any(title.Contains)
            ? title
            : $"<color=#{colour}>{LuaUtil.GetMailTitle(title, PublicDataManager.MailTitleLength)}</color>";

    public void OnClickMail()
    {
        ZanraGameMail.instance?.ShowSelectMail([Item]);
        Select();
    }

    public void OnDelete() => ZanraGameMail.instance?.Delete(Item.mailID, this);

    public void UpdateReadStatus()
    {
        bool isRead = Item.read == 1;
        NoGiftNoReadObj.Active = !isRead && Item.hasReward != 1;
        GiftNoReadObj.Active = !isRead && Item.hasReward == 1;
        GiftHasReadObj.Active = isRead && Item.Waits;
        MailAcceptObj.Active = isRead && !Item.Waits;
        (NoGiftObj.Active, TakenObj.Active) = (Item.hasReward != 1, Item.hasReward == 1);
        TitleLabel.Text = GetMailTitle(Item.title, isRead ? Grey : Bright);
        TimeLabel.Text
            = $"<color=#{(isRead ? DarkGrey : White)}>{TimeManager.GetConvertTime(Item.dt):yyyy.MM.dd}</color>";
    }

    protected override void Show(MailData mail) => UpdateReadStatus();
}
