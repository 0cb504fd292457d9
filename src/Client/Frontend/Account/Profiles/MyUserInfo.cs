/*
 * Shows one account's card on three tabs, filled from a single TeamUserData that Open takes out of
 * the window's context. A click on a tab goes through ShowTab, which switches the groups of
 * objects, runs that tab's fill and then records the tab in tabindex. Changes of head, frame and
 * title, and the end of sharing, arrive as messages and touch up the card without filling a whole
 * tab again. Much of what the card shows depends on IsOwn, so the profile must be in place before
 * a tab is filled.
 */
using Sideline;

/// <summary>The card of an account: who it is, whom it plays, and what it has done.</summary>
[NeedsTweens("MyUserInfoPanelIn", "MyUserInfoPanelColIn", "MyUserInfoPanelOut", "MyUserInfoPanelColOut")]
public sealed partial class MyUserInfo : KoWINUIBehaviour
{
    /// <summary>
    /// Lets the first tab through ShowTab and keeps SetContents from playing the change of tabs
    /// when there is none to leave.
    /// </summary>
    private const int NoTab = -1;
    private const int Base = 0;
    private const int Recent = 1;
    private const int AllTime = 2;

    /// <summary>
    /// OnMessage needs a case for each name here. They are registered at creation and removed at
    /// destruction, not at each opening and closing.
    /// </summary>
    private static readonly List<string> s_messages = ["UserHeadChange", "UserFrameChange", "End_Share", "UserGTitle"];

    public List<TabData> tabs = [];
    public int tabindex = NoTab;

    // What the first tab shows.
    public SceneObject userInfoObj = null!;
    public SceneObject playerInfoObj = null!;
    public SceneObject oftenUseObj = null!;
    public SceneObject gameInfoObj = null!;

    // What the others show.
    public SceneObject battleInfoObj = null!;
    public SceneObject itemObj = null!;
    public PathTween MyUserInfoPathTween = null!;
    public LuaTarget luatarget = null!;

    [SetByCode]
    public TeamUserData? teamUserData;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>
    /// False while there is no profile, since a missing uid equals no number.
    /// </summary>
    private bool IsOwn => teamUserData?.uid == Account.playUserData.uid;

    /// <summary>Fetches the profile of any account, and opens its card.</summary>
    public static void ShowOf(int uid) => Present?.Ask(GameUserInfoTool.Instance.GetUserDetailInfo(
        uid, profile => KoPOPWINMgr.ShowPOPWin(new MyUserInfoContext(profile))));

    public override void Open()
    {
        // Forgetting the last tab matters when the card opens again: ShowTab would otherwise take
        // a click on that tab for a repeat and leave the former account's data standing.
        MyUserInfoContext? order = context as MyUserInfoContext;
        (tabindex, teamUserData) = (NoTab, order?.teamUserData);
        ZanraGame_Main.instance?.myUserInfo = this;
        base.Open();
        luatarget.InvokeLuaMethod("ShowUserInfo", order?.table);
    }

    public override void PlayOpenAni() => CommonFunc.RestartTweenPair("MyUserInfoPanelIn", "MyUserInfoPanelColIn");

    public override void PlayCloseAni() => CommonFunc.RestartTweenPair("MyUserInfoPanelOut", "MyUserInfoPanelColOut");

    public override void Close()
    {
        base.Close();
        ZanraGame_Main.instance?.myUserInfo = null;
    }

    public override void OnMessage(FacadeMessage message)
    {
        base.OnMessage(message);
        switch (message)
        {
            // The new head also goes into the profile, because the first tab is filled from there
            // again on each return to it.
            case { Name: "UserHeadChange", Body: int icon } when IsOwn:
                teamUserData?.icon = icon;
                UpdateUserHead(icon);
                break;
            case { Name: "UserFrameChange", Body: int frame } when IsOwn:
                teamUserData?.frame = frame;
                UpdateUserHeadFrame(frame);
                break;
            case { Name: "End_Share" }:
                EndShare();
                break;
            // UpdateBaseInfoUI sends this message itself, so the title is first filled in by this
            // way too.
            case { Name: "UserGTitle" }:
                SetUserGTitle();
                break;
        }
    }

    public void OnClickTab1() => ShowTab(Base, profile =>
    {
        UpdateBaseInfoUI(profile);
        UpdateFrequentHerosUI(profile);
        creditUI.Object.Active = IsOwn;
        if (IsOwn)
        {
            creditUI.ShowCredit(false);
        }

        battleRecordPanel.UpdateUI(profile);
    });

    public void OnClickTab2() => ShowTab(Recent, profile =>
    {
        UpdateBattleInfoUI(profile.recentGameList);
        UpdateBattleInfo(profile, isRecent: true);
    });

    /// <summary>
    /// Writes to the same labels as the recent tab, so each switch between the two has to fill them
    /// anew.
    /// </summary>
    public void OnClickTab3() => ShowTab(AllTime, profile =>
    {
        UpdateBattleInfoUI(profile.matchGameList);
        UpdateBattleInfo(profile, isRecent: false);
    });

    public void SetContents(int index)
    {
        // Reads the tab being left, so it must come before tabindex changes.
        if (tabindex != NoTab)
        {
            MyUserInfoPathTween.Play();
        }

        tabindex = index;
        TabData.Choose(tabs, index);
    }

    /// <summary>Leads to the user's heads and frames, and comes back from there.</summary>
    public void OnClickChangeHeadFrame()
    {
        if (LobbyGuard.IsIdle())
        {
            LuaManager?.CallLuaFunction("UserHeadFrameCtrl.GetUserHeadFrame");
        }
    }

    public void OnCheckGTitle() => KoPOPWINMgr.ShowPOPWin(new GameTitleWinContext());

    public void OnClickCreditQuestionBtn() => KoPOPWINMgr.ShowPOPWin(new GameRuleContext(
        Localization.Localize("信誉值"), Localization.Localize("信誉值规则"), Localization.Localize("GAMECREDIT_01")));

    public void CloseObj()
    {
        ZanraGame_Main.instance?.RefreshLobbyPlayer();
        Back();
        SceneData.LayoutOperation = "1001016";
    }

    protected override void OnCreated() => RegisterMessage(this, s_messages);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, s_messages);
    }

    /// <summary>Without a profile there is nothing to show.</summary>
    private void ShowTab(int tab, Action<TeamUserData> fill)
    {
        // Without a profile tabindex stays as it was, so the same tab can still be filled once
        // there is one.
        if (tab == tabindex || teamUserData is not { } profile)
        {
            return;
        }

        // Must precede the fill: for an account without used characters, UpdateFrequentHerosUI
        // hides oftenUseObj again, and the reverse order would show it empty.
        userInfoObj.Active = playerInfoObj.Active = oftenUseObj.Active = gameInfoObj.Active = tab == Base;
        battleInfoObj.Active = itemObj.Active = tab != Base;
        fill(profile);
        SetContents(tab);
    }
}
