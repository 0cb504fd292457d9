using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The account's mail: a list for each kind, and the mail that is open beside it.</summary>
[NeedsTweens("GameMailLeftIn", "GameMailRightIn", "GameMailLeftOut", "GameMailRightOut")]
public sealed partial class ZanraGameMail : KoUIBehaviour
{
    private const int All = 0;
    private const int Kinds = 3;
    private const int None = -1;

    private static readonly List<string> s_messages = ["TopMain_MailNewShow"];

    public static ZanraGameMail? instance { get => field.OrNull(); private set; }

    /// <summary>The mail that is open; -1 for none.</summary>
    public static int CurMailID = None;

    public MailPanelInfo mailPanelInfo = null!;
    public List<TabData> tabDatas = [];

    /// <summary>For each kind of mail, what says on its tab that there is something new.</summary>
    public SceneObject[] Marks = [];
    public ScrollableAreaController mailScrollController = null!;

    /// <summary>Stands in for the open mail while there is none to open.</summary>
    public SceneObject emptyObj = null!;

    /// <summary>Stands in for the open mail until one is opened.</summary>
    public SceneObject noSelectEmptyObj = null!;
    public SceneObject DeleteAllBtn = null!;
    public SceneObject ReceiveAllBtn = null!;

    /// <summary>All mails, of every kind. They keep their places while the player reads.</summary>
    public List<MailData> mailList = [];
    public int curMailType = 1;

    public int tabIndex => Tab;

    public override void Open()
    {
        (CurMailID, mailList) = (None, []);
        ShowNothing();
        base.Open();
    }

    public override void Refresh()
    {
        SetTab(Tab);
        GetMailData();
    }

    /// <summary>A letter that comes while he reads is put on top.</summary>
    public override void OnMessage(FacadeMessage message)
    {
        if (Object.ActiveInScene)
        {
            Ask(Http.GetMailInfo(Sid), TakeNews);
        }
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.RestartTweenPair("GameMailLeftIn", "GameMailRightIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.RestartTweenPair("GameMailLeftOut", "GameMailRightOut");
    }

    public void ClickTab1() => ChooseKind(1);

    public void ClickTab2()
    {
        ChooseKind(2);
        SceneData.LayoutOperation = "2013002";
    }

    public void ClickTab3() => ChooseKind(3);

    /// <summary>Explains the mail, and leaves the list as it is.</summary>
    public void ClickTab4() => SetTab(3);

    public void SetTab(int index)
    {
        Tab = index;
        curMailType = index < Kinds ? index + 1 : curMailType;
        TabData.Choose(tabDatas, index);
    }

    public void GetMailData() => Ask(Http.GetMailInfo(Sid), Take);

    /// <summary>Shows the mails of a kind.</summary>
    public void UpdateMailListByType(int type)
    {
        List<MailData> mails = mailList.FindAll(mail => mail.mailType == type);
        mailScrollController.Refill(mails);
        UpdateBtnStatus(mails);
        foreach ((int index, SceneObject mark) in Marks.Index())
        {
            mark.Active = mailList.Exists(mail => mail.IsNews && mail.mailType == index + 1);
        }
    }

    /// <summary>Opens the first of some mails, and tells the back end that it is read.</summary>
    public void ShowSelectMail(List<MailData> mails)
    {
        if (mails is not [MailData mail, ..])
        {
            return;
        }

        CurMailID = mail.mailID;
        mailPanelInfo.SetData(mail);
        noSelectEmptyObj.Active = false;
        if (mail.read == 0)
        {
            Ask(Http.ReadMail(Sid, mail.mailID), detail =>
            {
                GetMailByID(detail.Int("mail_id"))?.read = 1;
                ShowChange();
            });
        }
    }

    /// <summary>Takes what lies in a mail.</summary>
    public void Receive(int id, Component asker) => Ask(
        Http.TakeMail(Sid, id),
        detail =>
        {
            GetMailByID(detail.Int("mail_id"))?.received = 1;
            ShowChange();
            Utile.ShowGifts(detail);
        },
        asker);

    /// <summary>Throws a mail away.</summary>
    public void Delete(int id, Component asker) => Ask(
        Http.DelMail(Sid, id),
        detail =>
        {
            mailList.RemoveAll(mail => mail.mailID == detail.Int("mail_id"));
            ShowChange();
            KoGameMainUIStart.Toast("TipInfo19");
        },
        asker);

    public void OnReceiveAllMailRewards()
    {
        Ask(Http.TakeMail(Sid, All), ShowRewards, ReceiveAllBtn.Get<Touchable>());
        SceneData.LayoutOperation = "2013003";
    }

    /// <summary>Asks first: the button stands where that for all rewards was a moment ago.</summary>
    public void OnDeleteAllMail()
    {
        KoPOPWindowUI.instance.ShowOkCancel(
            Localization.Localize("MAIL_DELETE_ALL_ASK"), null, "", "", DeleteAllMail);
        SceneData.LayoutOperation = "2013005";
    }

    protected override void OnCreated()
    {
        instance = this;
        RegisterMessage(this, s_messages);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, s_messages);
        instance = null;
    }

    private void ChooseKind(int type)
    {
        SetTab(type - 1);
        mailScrollController.Clear();
        UpdateMailListByType(type);
    }

    private void DeleteAllMail() => Ask(
        Http.DelMail(Sid, All),
        detail =>
        {
            Take(detail);
            KoGameMainUIStart.Toast("TipInfo19");
        },
        DeleteAllBtn.Get<Touchable>());

    /// <summary>Takes over all mails as the back end has them.</summary>
    private void Take(JToken detail)
    {
        mailList = SortFunc([.. detail.Items("mail_list").Select(MailData.Read)]);
        ShowChange();
    }

    /// <summary>The same, but leaves those that he has before him in their places.</summary>
    private void TakeNews(JToken detail)
    {
        List<MailData> mails = [.. detail.Items("mail_list").Select(MailData.Read)];
        List<MailData> known = [.. mailList.Select(old => mails.Find(mail => mail.mailID == old.mailID)).OfType<MailData>()];
        mailList = [.. SortFunc([.. mails.Except(known)]), .. known];
        ShowChange();
    }

    /// <summary>Shows mail by mail what has been taken.</summary>
    private void ShowRewards(JToken detail)
    {
        HashSet<int> taken = [.. mailList.Where(mail => mail.received == 1).Select(mail => mail.mailID)];
        Take(detail);
        foreach (MailData mail in mailList.Where(mail => mail.received == 1 && !taken.Contains(mail.mailID)))
        {
            Utile.ShowReward(
                mail.receivedRewards, Localization.Localize("TipInfo36"), null, GetRewardType.Activity, StoryPartState.None);
        }
    }

    /// <summary>Shows what has become of the mails, and of the one that is open.</summary>
    private void ShowChange()
    {
        UpdateMailListByType(curMailType);
        if (GetMailByID(CurMailID) is { } open)
        {
            mailPanelInfo.ShowChange(open);
        }

        UpdateMainNew();
    }
}
