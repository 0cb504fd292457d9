using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The title screen: the choice of a server, the account's name and password, the announcement.</summary>
[Patchable]
public sealed partial class ZanraGame_Title : KoUIBehaviour
{
    private static readonly List<string> s_messages
        = [NotiConst.TopMainNewUserNewMark, "login", "SdkLogin", "GetLuaInfo"];

    public static ZanraGame_Title? instance { get => field.OrNull(); set; }

    public Ko_UIServerSelect serverPanel = null!;
    public InputField logGameAccountInput = null!;
    public InputField logGamePwdInput = null!;

    /// <summary>The name of the chosen server.</summary>
    public Label currentServer = null!;

    /// <summary>The panel of the login by name and password.</summary>
    public SceneObject oldLoginObj = null!;

    /// <summary>The panel of the login by the platform's account.</summary>
    public SceneObject sdkLoginPanel = null!;

    public Button loginBtn1 = null!;
    public SceneObject userCenterObj = null!;
    public Button? sdkLoginObj;
    public SceneObject? sdkServerObj;

    /// <summary>Holds the two fields.</summary>
    public SceneObject? inputObj1;

    public SceneObject? redMarkObj;
    public Label? SDKCurServerNameLabel;
    public DrawingView? SDKCurServerStatusImg;

    /// <summary>Whether the build chooses among servers of its own, not from the list.</summary>
    public bool IsLocalServer;

    public SceneObject? localServerObj;
    public LuaTarget luatarget = null!;

    private string logGameAccount = "";
    private string logGamePwd = "";
    private BaseServerInfo? bsi;

    private static bool UsesSdk => PublicGameData.isOpenSDK == 1;

    /// <inheritdoc/>
    public override void Open()
    {
        base.Open();
        bsi = (context as ZanraGame_TitleContext
            ?? throw new InvalidOperationException("The title screen opens only with its own context.")).bsi;
        UpdateGameServerInfo();
        luatarget.InvokeLuaMethod("Open", bsi);
    }

    /// <inheritdoc/>
    public override void OnMessage(FacadeMessage message)
    {
        Log.Info("Omessage" + WithoutSecrets($"{message.Body}"));
        if (message is { Name: NotiConst.TopMainNewUserNewMark, Body: bool isNew })
        {
            ShowRedMark(isNew);
        }
    }

    /// <summary>Shows the chosen server, and once a visit asks all servers for the player's account.</summary>
    public void UpdateGameServerInfo()
    {
        ChooseServer();
        if (!string.IsNullOrEmpty(UsersDataManager.sdkUID))
        {
            HideServer();
        }

        ShowServerName();
        Run(UpdateServerInfo());
        if (PublicGameData.firstGetServerList)
        {
            PublicGameData.firstGetServerList = false;
            GetGameServerUserInfo();
        }
    }

    /// <summary>A routine that brings the open panels up to date.</summary>
    public IEnumerator UpdateServerInfo()
    {
        if (serverPanel.Object.Active)
        {
            serverPanel.UpdateServerArea();
        }

        if (sdkLoginPanel.Active)
        {
            UpdateServerObj();
        }

        yield return null;
    }

    /// <inheritdoc cref="ServerList.MayEnter"/>
    public bool IsWhite(GameServerData? server) => ServerList.MayEnter(server, bsi);

    /// <inheritdoc cref="ServerList.DropHidden"/>
    public void HideServer() => ServerList.DropHidden(bsi);

    /// <inheritdoc cref="ServerList.MaySee"/>
    public bool IsHideWhiteIp(GameServerData? server) => ServerList.MaySee(server, bsi);

    /// <inheritdoc cref="ServerList.Names"/>
    public bool CheckWhite(string? value, string? list) => ServerList.Names(list, value);

    /// <inheritdoc cref="ServerList.ReadTags"/>
    public List<int>? ParseTag(JToken? array) => array is null ? null : ServerList.ReadTags(array);

    /// <summary>
    /// Takes the servers of an array in place of those that were known: the recommended, then the newest.
    /// </summary>
    public void ParseGameServerList(JToken? array)
    {
        ServerList.Read(array);
        PublicGameData.gameServerDataList.Sort(new GameServerDataComparer());
    }

    /// <summary>What the channel server said of this machine.</summary>
    public BaseServerInfo? ReturnBaseServerInfo() => bsi;

    /// <summary>
    /// Hides both login panels, and shows that for name and password unless the platform's account is used.
    /// </summary>
    public void SetNewOrOldLogin()
    {
        oldLoginObj.Active = sdkLoginPanel.Active = false;
        if (IsLocalServer || PublicGameData.isOpenSDK == 0)
        {
            ShowLoginPanel();
        }
    }

    public void ShowLoginPanel() => oldLoginObj.Active = true;

    public void SetInputShow(bool show) => inputObj1?.Active = show;

    public void ShowSDKLogin() => sdkLoginPanel.Active = userCenterObj.Active = true;

    /// <summary>The player has logged out.</summary>
    public void OnHandleAfterReturnTitle()
    {
        Log.Info($"Back at the title: {UsersDataManager.sdkUID} {PublicGameData.isOpenSDK}");
        SetInputShow(!UsesSdk);
        if (UsesSdk)
        {
            ShowSDKLogin();
        }
    }

    /// <summary>Fills in the name and the password that are remembered. With both, one press logs in.</summary>
    public void UpdateUI()
    {
        if (Preferences.Current.Get(CommonData.userInputAccount, "") is { Length: > 0 } account)
        {
            logGameAccountInput.Text = account;
        }

        if (ProtectedStore.Current.Get(CommonData.userPwd) is { Length: > 0 } password)
        {
            logGamePwdInput.Text = password;
        }

        loginBtn1.Get<Touchable>()?.IsObvious = logGameAccountInput.Text.Length > 0 && logGamePwdInput.Text.Length > 0;
    }

    /// <summary>Takes the name from its field.</summary>
    public void OnLogAccountInputValueChange(bool isChange)
        => logGameAccount = isChange ? logGameAccountInput.Text : logGameAccount;

    /// <summary>Takes the password from its field.</summary>
    public void OnLogPwdInputValueChange(bool isChange) => logGamePwd = isChange ? logGamePwdInput.Text : logGamePwd;

    /// <summary>Forgets the session and the password. What stands in the fields stays.</summary>
    public void ClearUserData()
    {
        ProtectedStore.Current.Remove(CommonData.userSid);
        ProtectedStore.Current.Remove(CommonData.userPwd);
        Preferences.Current.Remove(CommonData.userAccount);
        UpdateUI();
    }

    public void ShowServerSelectPanel() => (IsLocalServer ? localServerObj : serverPanel.Object)?.Active = true;

    /// <summary>Closes the choice of servers and shows what was chosen.</summary>
    public void CloseServerSelectPanel()
    {
        serverPanel.Object.Active = false;

        // What the player has typed is worth more than what was remembered.
        if (logGameAccount.Length == 0 && logGamePwd.Length == 0)
        {
            UpdateUI();
        }

        if (UsesSdk)
        {
            UpdateServerObj();
        }
        else if (PublicGameData.isOpenSDK == 0)
        {
            ShowServerName();
        }
    }

    /// <summary>Shows the chosen server on the panel of the platform's account.</summary>
    public void UpdateServerObj()
    {
        if (sdkServerObj != null && PublicGameData.currentServer is { } server)
        {
            SDKCurServerNameLabel?.Text = Markup.Plain(server.name);
            AssetBundleLoader.LoadSprite(ServerList.StatusImage(server), SDKCurServerStatusImg);
        }
    }

    public void OnClickNoticeBtn() => ShowAnnounce();

    public void ShowAnnounce() => KoPOPWINMgr.ShowPOPWin(new Ko_GameAnnounceContext());

    /// <summary>A routine that shows the announcement after two frames, as the first of this visit.</summary>
    public IEnumerator ShowAnnounceWaitingFrame()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        PublicGameData.isSdkLogin = false;
        ShowAnnounce();
    }

    /// <summary>The announcement was closed.</summary>
    public void CloseNotice() => Run(OnCloseNotice());

    /// <summary>
    /// A routine that goes on to the login. The first announcement leads to the platform's, where that is used.
    /// </summary>
    public IEnumerator OnCloseNotice()
    {
        yield return Wait.EndOfFrame;
        bool signsIn = UsesSdk && !PublicGameData.isSdkLogin;
        SetInputShow(!signsIn);
        if (signsIn)
        {
            ShowSDKLogin();
            PublicGameData.isSdkLogin = true;
            OnSDKLogin();
        }
    }

    /// <summary>Asks whether the game's files are to be read anew.</summary>
    public void OnClickRepair() => KoPOPWindowUI.instance.ShowOkCancel(
        Localization.Localize("ZanraGameTitleStart_AskRepaire"), Object, nameof(DoRepair), "");

    /// <summary>Goes, and has the game's files read anew.</summary>
    public void DoRepair()
    {
        Object.Active = false;
        ZanraGameTitleStart.instance?.DoRepair();
    }

    /// <summary>Keeps the list of servers as it is.</summary>
    public void OnClickOpenNewLoginPanel() => ZanraGameTitleStart.instance?.Object.Active = false;

    /// <summary>Lets the list of servers be refreshed again.</summary>
    public void OnClickCloseNewLoginPanel() => ZanraGameTitleStart.instance?.Object.Active = true;

    public void OnClickUserCenter() => ShowRedMark(false);

    public void ShowRedMark(bool show) => redMarkObj?.Active = show;

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        instance = this;
        RegisterMessage(this, s_messages);
    }

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, s_messages);
        instance = ReferenceEquals(instance, this) ? null : instance;
    }

    /// <summary>
    /// Chooses among the servers that are open now, for friends' come and go: first what the player has picked, then where he
    /// was last. Who has named a server, or opened his own, as he started the game means to play there.
    /// </summary>
    private void ChooseServer()
    {
        if (!loginBtn1.Interactable)
        {
            // He is logging in.
            return;
        }

        bool goesOn = BackEndAddress.Chosen?.Value is not ({ IsOwn: false } or { IsOpen: true });
        PublicGameData.selectServerID = (goesOn ? Ko.LocalUserData.LoginServerList : []).Prepend(PublicGameData.PickedServer)
            .FirstOrDefault(id => PublicGameData.GetGameServerByServerID(id) is { } server && !IsClosed(server));
    }

    private void ShowServerName()
    {
        if (PublicGameData.currentServer is { } server)
        {
            currentServer.Text = Markup.Plain(server.name);
        }
    }
}
