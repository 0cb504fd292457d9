using Sideline;

/// <summary>Lists heads or frames, and has the account wear the chosen one.</summary>
public sealed class ChangeUserHeadFrame : Component
{
    /// <summary>The resting cell that is copied.</summary>
    public HeadFrameSlot headSlot = null!;
    public Place uiGrid = null!;

    /// <summary>Shows the chosen one large.</summary>
    public HeadFrameSlot frameDetail = null!;
    public Label? descLabel;
    public List<TabData> Tabs = [];
    public Touchable WearBtn = null!;

    /// <summary>Stands in place of the other button while the chosen one is locked.</summary>
    public SceneObject BuyBtn = null!;
    public List<HeadFrameSlot> frameSlotList = [];

    private KoUIBehaviour? Screen => Object.GetInParents<KoUIBehaviour>();

    private HeadFrameType Type => HeadFrameType.Head + (Screen?.Tab ?? 0);

    private static UsersDataManager Account => UsersDataManager.instance;

    public void ShowHeadFrameInfo()
    {
        Object.Active = true;
        Choose(Type);
    }

    public void ShowHeads() => Choose(HeadFrameType.Head);

    public void ShowFrames() => Choose(HeadFrameType.Frame);

    public void SetAllSlotInactive() => frameSlotList.ForEach(slot => slot.Unselected());

    public void ShowFrameInfo(UserHeadFrameData entry)
    {
        frameDetail.SetData(entry, null, null);
        descLabel?.Text = entry.frameType == HeadFrameType.Frame
            ? UserHeadFrameDataManager.FrameDataList?.Find(each => each.id == entry.id)?.desc ?? ""
            : Localization.Localize(entry.isUsed ? "HEADS_WORN" : "HEADS_FREE");
        (WearBtn.Object.Active, BuyBtn.Active) = (!entry.isLocked && !entry.isUsed, entry.isLocked);
    }

    /// <summary>Has the account wear the chosen one.</summary>
    public void Wear()
    {
        if (frameDetail.data is not { isLocked: false } chosen)
        {
            return;
        }

        (string sid, HttpModule http) = (Account.playUserData.sid, HttpModule.instance);
        View.Of(this)?.Ask(
            chosen.frameType == HeadFrameType.Head
                ? http.ChangeIcon(sid, chosen.id, callBack: OnSuccessChangeHead)
                : http.ChangeHeadFrame(sid, chosen.id, callBack: OnSuccessChangeIcon),
            _ => Choose(Type),
            WearBtn);
    }

    /// <summary>Says how locked frames are earned.</summary>
    public void OnBuyFrame() => KoPOPWindowUI.instance.ShowOk(Localization.Localize("USERINFO3"), Object);

    /// <summary>The account wears another frame.</summary>
    public void OnSuccessChangeIcon(string reply)
    {
        UserHeadFrameDataHandler.ParseUseHeadFrameInfo(reply);
        Tell("UserFrameChange", Account.headFrame);
    }

    public void OnClose()
    {
        frameSlotList.Clear();
        Object.Active = false;
    }

    private static void OnSuccessChangeHead(string reply)
    {
        UserHeadFrameDataHandler.ParseUseHeadIconInfo(reply);
        Tell("UserHeadChange", Account.headID);
    }

    private static void Tell(string message, int id)
    {
        AppFacade.Instance.SendMessageCommand(message, id);
        TopMain.NotifyTopMainUpdate();
    }

    private static UserHeadFrameData Describe(LocalFrameData each) => each.headType == HeadFrameType.Head
        ? new(each.id, each.headType, false, 0, each.id == Account.headID)
        : new(each.id, each.headType, !UserHeadFrameDataHandler.IsHeadFrameExist(each.id), 0, each.id == Account.headFrame);

    /// <summary>Lists all of a kind, and shows the one in use.</summary>
    private void Choose(HeadFrameType type)
    {
        int tab = type - HeadFrameType.Head;
        Screen?.Tab = tab;
        TabData.Choose(Tabs, tab);
        List<UserHeadFrameData> entries = (type == HeadFrameType.Head
            ? UserHeadFrameDataManager.HeadDataList
            : UserHeadFrameDataManager.FrameDataList)?.ConvertAll(Describe) ?? [];
        Utile.AddGridChild(
            uiGrid, headSlot, entries, cellList: frameSlotList,
            fill: (entry, slot) => slot.SetData(entry, SetAllSlotInactive, cell => ShowFrameInfo(cell.data!)));
        SetAllSlotInactive();
        if (entries.FindIndex(entry => entry.isUsed) is >= 0 and int used)
        {
            frameSlotList[used].Selected();
            ShowFrameInfo(entries[used]);
        }
    }
}
