/*
 * Keeps the friends' screen in step with the back end, with tabIndex saying which of the three
 * lists is meant. A click or Refresh goes through ShowTab, where Turn sets tabIndex and the parts
 * around the list, and Fetch then asks for its contents. The messages in s_messages and the states
 * followed through Friends come from outside and can renew the marks, fetch again or redraw.
 * OnCreated signs up for both and sets instance, through which ApplyFriendSlot and PushFriendSlot
 * reach the screen; OnDestroyed undoes all three.
 */
using Sideline;

/// <summary>The account's friends, those who would like to be, and others whom it could ask.</summary>
[NeedsTweens("friend_list_in", "friend_button_in", "friend_list_out", "friend_button_out")]
public sealed partial class ZanraGameFriend : KoUIBehaviour
{
    private const int FriendsTab = 0;
    private const int ApplyTab = 1;
    private const int PushTab = 2;

    private static readonly List<string> s_messages =
    [
        "Friend_GetAgreeFriend", "Friend_ChangeName", "Friend_UpdateNewApply", "Frined_DeletFriend", "TopMain_FriendNewShow",
    ];

    public static ZanraGameFriend? instance { get => field.OrNull(); private set; }

    public List<TabData> tabDatas = [];

    /// <summary>The two orders of the friends.</summary>
    public List<TabData> tabDatas2 = [];
    public ScrollableAreaController dataController = null!;
    public Label EmptyLabel = null!;
    public SceneObject searchObj = null!;
    public InputField searchInput = null!;
    public SceneObject TabObj = null!;
    public SceneObject myFriendInfo = null!;

    /// <summary>Answers all who have asked.</summary>
    public SceneObject btnGroup1 = null!;

    /// <summary>Asks all who are suggested, or has others suggested.</summary>
    public SceneObject btnGroup2 = null!;
    public Label friendCountLabel = null!;
    public Label tipLabel = null!;
    public SceneObject RedMark = null!;

    /// <summary>Says that there are unread notes.</summary>
    public SceneObject NoteMark = null!;

    /// <summary>The user himself.</summary>
    public PersonView Own = null!;
    public FriendBaseInfo Card = null!;
    public FriendPaper Papers = null!;
    public SendPaper Writer = null!;
    public int tabIndex;
    public int tabIndex2;

    private static UsersDataManager Account => UsersDataManager.instance;

    public override void Open()
    {
        // Set before the base opens, so that a Refresh from then on shows the friends and not the
        // tab used last.
        tabIndex = FriendsTab;
        base.Open();
        Greet();
    }

    public override void Reopen()
    {
        tabIndex = FriendsTab;
        base.Reopen();
        Greet();
    }

    public override void Refresh()
    {
        ShowOwn();
        ShowTab(tabIndex);
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.RestartTweenPair("friend_list_in", "friend_button_in");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.RestartTweenPair("friend_list_out", "friend_button_out");
    }

    public override void OnMessage(FacadeMessage message)
    {
        base.OnMessage(message);
        if (message.Name == "Friend_UpdateNewApply")
        {
            if (message.Body is false)
            {
                // Only a false body, sent by ShowAppliers after reading the applicants, may change
                // the count; the true from Greet leaves it, as the list may not have been fetched
                // yet. It is a flag and no total: five applicants give 1.
                UsersDataManager.newFriendCount = applyFriendList.Count > 0 ? 1 : 0;
            }

            ShowMarks();
        }
        else if (message.Name == "TopMain_FriendNewShow" ? tabIndex == ApplyTab : tabIndex == FriendsTab)
        {
            // TopMain_FriendNewShow renews the applicants, the other messages the friends, and
            // each only while that tab is open. On the third tab nothing is fetched, so found or
            // suggested people stay in place.
            Fetch();
        }
    }

    public void ClickTab1()
    {
        ShowTab(FriendsTab);
        SceneData.LayoutOperation = "2012002";
    }

    public void ClickTab2()
    {
        ShowTab(ApplyTab);
        SceneData.LayoutOperation = "2012003";
    }

    /// <summary>
    /// Unlike the other two, a click on this tab while it is open does nothing. OnClickSearch shows
    /// its results here, and a fetch would replace them with suggestions.
    /// </summary>
    public void ClickTab3()
    {
        if (tabIndex != PushTab)
        {
            ShowTab(PushTab);
        }
    }

    /// <summary>Orders the friends by their levels.</summary>
    public void OnClickTab1() => Sort(1, ByLevel);

    /// <summary>Has those who are there stand first.</summary>
    public void OnClickTab2() => Sort(0, ByPresence);

    public void OnReturnMain()
    {
        Back();
        SceneData.LayoutOperation = "1001012";
    }

    /// <summary>Opens the user's own card, which alone lets him change his name and his head.</summary>
    public void ShowOwnCard()
    {
        ShowOwn();
        Card.ShowFriendInfo(new FriendData
        {
            uid = Account.playUserData.uid,
            name = Account.playUserData.userName,
            level = Account.playUserData.level,
            iconid = Account.headID,
            frame = Account.headFrame,
            rank_stage = UsersDataManager.stage,
        });
    }

    public void ShowNotes() => Papers.ShowPaper();

    /// <summary>Shows where there is something new.</summary>
    public void ShowMarks()
    {
        RedMark.Active = UsersDataManager.newFriendCount > 0;
        NoteMark.Active = UsersDataManager.newNoteCount > 0;
        // Each row looks up its own unread mark again, without the list being refilled.
        dataController.Object.GetAllInChildren<FriendSlot>().ForEach(row => row.ShowMark());
    }

    protected override void OnCreated()
    {
        instance = this;
        RegisterMessage(this, s_messages);
        Friends.Follow(ShowStates);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, s_messages);
        Friends.Unfollow(ShowStates);
        // From here on the slots' calls through instance do nothing.
        instance = null;
    }

    /// <summary>A friend has come, gone or begun something.</summary>
    private void ShowStates()
    {
        // The friends are sorted again from what the account holds, without a request. A change
        // missed while another tab is open does no harm to the order, since turning back fetches
        // the list.
        if (tabIndex == FriendsTab && Object.ActiveInScene)
        {
            UpdateFriendList();
        }
    }

    private void Greet()
    {
        // The true only has the marks redrawn from the counts already known.
        facade.SendMessageCommand("Friend_UpdateNewApply", true);
        TopMain.NotifyTopMainUpdate();
    }

    private void ShowOwn() => Own.Show(
        Account.playUserData.userName, Account.headID, Account.headFrame, Account.playUserData.level,
        UsersDataManager.stage);

    /// <summary>
    /// Turn must come first, because Fetch chooses its request by tabIndex. OnClickSearch calls
    /// Turn alone and sends its own request instead.
    /// </summary>
    private void ShowTab(int index)
    {
        Turn(index);
        Fetch();
    }

    /// <summary>Goes over to a tab, whose list is still to come.</summary>
    private void Turn(int index)
    {
        TurnPage();
        // Compared before tabIndex is overwritten. Rows of another tab are cleared at once, while
        // a renewed tab keeps its rows until the answer comes.
        if (index != tabIndex)
        {
            dataController.Clear();
        }

        tabIndex = index;
        TabData.Choose(tabDatas, index);
        TabData.Choose(tabDatas2, tabIndex2);
        // Searching leads to the third tab, and is offered there and among the friends, but not
        // among the applicants.
        searchObj.Active = index != ApplyTab;
        TabObj.Active = index == FriendsTab;
        myFriendInfo.Active = index != PushTab;
        (btnGroup1.Active, btnGroup2.Active) = (false, index == PushTab);
        tipLabel.Text = Localization.Localize(
            index == FriendsTab ? "BE_ONLINE" : "ko_gameLadder_TemaMatch_ApplyCount");
    }
}
