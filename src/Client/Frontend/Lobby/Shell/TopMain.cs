using System.Collections;
using Sideline;

/// <summary>
/// The bar above the lobby's screens: who the player is, his purses, mail, friends, settings and the queue.
/// </summary>
[Patchable]
public sealed partial class TopMain : View
{
    /// <summary>Seconds between two measurements of the network.</summary>
    private const float PingInterval = 5;

    public static TopMain? Instance { get => field.OrNull(); set; }

    private static readonly List<string> s_messages =
        ["TopMain_MailNewShow", "TopMain_MailNewHide", "TopMain_FriendNewShow", "TopMain_FriendNewHide", "LevelUp"];

    /// <summary>Head, name and level. Other screens than the main one have their titles there.</summary>
    public SceneObject Profile = null!;
    public DrawingView Head = null!;
    public DrawingView Frame = null!;
    public Label UserName = null!;
    public Label Level = null!;
    public Bar Experience = null!;

    /// <summary>Purses and buttons.</summary>
    public SceneObject Right = null!;
    public Label Coins = null!;
    public Label Cash = null!;
    public Label GameCoins = null!;
    public SceneObject MailButton = null!;
    public SceneObject FriendButton = null!;
    public SceneObject SettingButton = null!;
    public SceneObject MailMark = null!;
    public SceneObject FriendMark = null!;

    /// <summary>How long the back end takes to answer. Other screens than the main one have their buttons there.</summary>
    public Label Latency = null!;

    private static UserData User => UsersDataManager.instance.playUserData;

    /// <summary>Has every top bar show the account's data anew.</summary>
    public static void NotifyTopMainUpdate() => PublicGameData.TopMainList.ForEach(bar => bar.UpdateUI());

    public void UpdateUI()
    {
        UIContext? screen = UIContextMgr.GetCurrentUIContext();
        Profile.Active = Latency.Object.Active = screen is ZanraGame_MainContext;
        Right.Active
            = screen is not (Ko_GameResultContext or Ko_GameStoryResultContext or ZanraGameThreeMatchReadyContext);
        ShowProfile();
        UpdateMetal();
        FunSwitch();
        ShowMarks();
    }

    /// <summary>Marks where there is something new.</summary>
    public void ShowMarks()
    {
        MailMark.Active = UsersDataManager.newMailCount > 0;
        FriendMark.Active = UsersDataManager.newFriendCount > 0 || UsersDataManager.newNoteCount > 0
            || ChatLog.Unread.Any(UsersDataManager.instance.IsFriend);
    }

    /// <summary>Shows what lies in the purses.</summary>
    public void UpdateMetal()
    {
        Coins.Text = $"{User.coin:N0}";
        Cash.Text = $"{User.cash:N0}";
        GameCoins.Text = $"{User.gamecoin:N0}";
    }

    /// <summary>Hides the buttons of the features that are closed.</summary>
    public void FunSwitch()
    {
        FriendButton.Active = !CommonData.FindFunTag(FunTag.Function_Friends);
        MailButton.Active = !CommonData.FindFunTag(FunTag.Function_Mail)
            && UIContextMgr.GetCurrentUIContext() is not ZanraGameMailContext;
        SettingButton.Active = !CommonData.FindFunTag(FunTag.Function_Setting)
            && UIContextMgr.GetCurrentUIContext() is not SettingWindowUIContext;
    }

    public void OnClickMail() => ScenceOpen.Open(ScenceOpen.Screen.Mail);

    public void OnClickFriend() => ScenceOpen.Open(ScenceOpen.Screen.Friends);

    public void OnClickSetting()
    {
        PublicDataManager.IsSDKUserHasNewMessage = false;
        ScenceOpen.Open(ScenceOpen.Screen.Settings);
    }

    /// <summary>Opens the account's own card.</summary>
    public void GetUserDetail()
    {
        MyUserInfo.ShowOf(User.uid);
        SceneData.LayoutOperation = "2014001";
    }

    /// <summary>A mark that is to be hidden stays while there is something new behind it.</summary>
    public override void OnMessage(FacadeMessage message)
    {
        UsersDataManager.newMailCount = Math.Max(
            UsersDataManager.newMailCount, message.Name == "TopMain_MailNewShow" ? 1 : 0);
        UsersDataManager.newFriendCount = Math.Max(
            UsersDataManager.newFriendCount, message.Name == "TopMain_FriendNewShow" ? 1 : 0);
        UpdateUI();
    }

    protected override void OnCreated()
    {
        Instance = this;
        PublicGameData.TopMainList.Add(this);
        RegisterMessage(this, s_messages);
    }

    protected override void OnStart()
    {
        UpdateUI();
        FollowQueue();
        Run(MeasureNetwork());
    }

    protected override void OnDestroyed()
    {
        LeaveQueueAlone();
        RemoveMessage(this, s_messages);
        PublicGameData.TopMainList.Remove(this);
        if (ReferenceEquals(Instance, this))
        {
            Instance = null;
        }
    }

    private IEnumerator MeasureNetwork()
    {
        while (true)
        {
            ShowLatency();
            yield return Wait.RealSeconds(PingInterval);
            if (PublicGameData.currentServer is { } server)
            {
                Task<double> answer = Sideline.Network.MeasureRoundTrip(
                    server.out_game_ip, server.http_port, PingInterval);
                yield return answer;
                PublicDataManager.instance.AddLatency((float)Math.Clamp(answer.Result * 1000, 1, PingInterval * 1000));
            }
        }
    }

    private void ShowLatency()
    {
        if (PublicDataManager.instance.WeakNetList is [.., { } last])
        {
            Latency.Text = string.Format(CommonFunc.PingValueColor((int)last), $"{(int)last}ms");
        }
    }

    private void ShowProfile()
    {
        Head.Drawing = AssetBundleLoader.LoadSprite(
            $"{ABNameConst.Images_UserIcon}/{UsersDataManager.instance.headID}.png");
        CommonFunc.LoadHeadFrame(Frame, UsersDataManager.instance.headFrame);
        UserName.Text = User.userName;
        Level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), User.level);
        Experience.Value = ExpDataManager.instance.GetUserLevelShare(User.level, User.exp);
    }
}
