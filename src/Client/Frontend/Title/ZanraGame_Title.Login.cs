using System.Collections;
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Sideline;
using Zanra.Engine;

/// <content>From the login button to the request: the ports, the socket, the server's scripts.</content>
public sealed partial class ZanraGame_Title
{
    private const double SecondsToLogIn = 5;
    private const double SecondsBetweenSignIns = 3;

    private readonly double _madeAt = Time.Real;

    /// <summary>What the chosen server keeps closed; none if it has not said.</summary>
    private List<int>? _closedThere;

    /// <summary>What stands in the password's field for a player of the platform. It is never sent.</summary>
    private static string PlaceholderPassword
        => PatchMgr.Inst.GetBuildConfig("sdk_placeholder_password") is { Length: > 0 } given ? given : "000";

    /// <summary>Logs in on the chosen server.</summary>
    public void EnterGame()
    {
        if (!loginBtn1.Interactable || !MayGoOn())
        {
            return;
        }

        Preferences.Current.Set(CommonData.userInputAccount, logGameAccount);
        ProtectedStore.Current.Set(CommonData.userPwd, logGamePwd);
        if (logGameAccount.Length == 0 && logGamePwd.Length == 0)
        {
            if (Sideline.Engine.Current.Input.IsOnPad)
            {
                ProposeAccount();
            }
            else
            {
                Say(Localization.Localize("GAMERESINFO2"));
            }

            return;
        }

        LoadingUI.Instance?.Show(SecondsToLogIn);
        if (loginBtn1.Object.ActiveInScene)
        {
            loginBtn1.Interactable = false;
            Run(ShowEnterGameButton());
        }

        GetAutoFuncPort();
    }

    /// <summary>A routine that frees the login button when an attempt has had its time.</summary>
    public IEnumerator ShowEnterGameButton()
    {
        yield return Wait.Seconds(SecondsToLogIn);
        loginBtn1.Interactable = true;
    }

    /// <summary>The first step of a login that a script carries on.</summary>
    public void NewEnterGame()
    {
        Log.Info("Title NewEnterGame...");
        LoadingUI.Instance?.Show(SecondsToLogIn);
        MayGoOn();
    }

    /// <summary>Asks the chosen server for the ports of its sockets.</summary>
    public void GetAutoFuncPort()
    {
        if (PublicGameData.currentServer is { } server)
        {
            Preferences.Current.Set(CommonData.GameServerIP, server.in_game_ip);
            Preferences.Current.Set(CommonData.newGameServerIP, server.in_game_ip);
            Preferences.Current.Set(CommonData.newGameServerPort, server.in_game_port);
            Preferences.Current.Set(CommonData.newGameServerName, server.name);
            HttpModule.instance.GetAutoFuncPort(Object, nameof(OnSuccessFuncPort));
        }
    }

    /// <summary>Takes the ports, connects, and asks for the server's scripts.</summary>
    public void OnSuccessFuncPort(string text)
    {
        Log.Info("OnSuccessFuncPort: " + text);
        foreach (JToken ports in Reply.Details(text))
        {
            // The launcher has asked only the server that lists the others.
            if (ports.Int("min_ver", 0) > PatchMgr.Inst.EngineVersion && !CClientVersion.IsDevelopment)
            {
                OnFailLogin(Localization.Localize("TITLE_NEWER_SERVER"));
                return;
            }

            _closedThere = ports.Has("funcList") ? ServerList.ReadTags(ports.Field("funcList")) : null;
            PublicGameData.auto_func_port = ports.Int("func_port", PublicGameData.auto_func_port);
            PublicGameData.auto_match_port = ports.Int("match_port", PublicGameData.auto_match_port);
            PublicGameData.auto_chat_port = ports.Int("chat_port", PublicGameData.auto_chat_port);
        }

        if (PublicGameData.currentServer is { } server)
        {
            // A party ends with its session. Who still counted as a member would never be asked about an invitation.
            PublicGameData.teamId = 0;
            MatchManager.Init();
            MatchManager.SetIsActived(true);
            HqFuncSocket.instance.InitConnect(server.out_game_ip, PublicGameData.auto_func_port);
            Run(TellOfClosedPort());
            GetLuaServerPush();
        }
    }

    /// <summary>Asks for the server's scripts. The reply comes back by way of the screen's script.</summary>
    public void GetLuaServerPush() => HttpModule.instance.GetPush(ParseLuaServerInfoBefore);

    public void ParseLuaServerInfoBefore() => TimelyLuaPush.instance.LoadLuaDestructor();

    /// <summary>Keeps the server's scripts.</summary>
    public void ParseLuaServerInfo(string text) => TimelyLuaPush.instance.GetServerLuaScripts(text);

    /// <summary>Runs the server's scripts and logs in.</summary>
    public void ParseLuaServerInfoAfter()
    {
        try
        {
            TimelyLuaPush.instance.LoadLua();
        }
        catch (LuaScriptException error)
        {
            // Whoever hosts has to mend it, and he may be the one who logs in.
            Log.Error(error.Message);
            OnFailLogin(error.Message.Split('\n')[0]);
            return;
        }

        GameLogin();
    }

    /// <summary>Sends the login. The reply comes back by way of the screen's script.</summary>
    public void GameLogin()
    {
        if (UsesSdk)
        {
            HttpModule.instance.SdkLogin(
                UsersDataManager.sdkUID,
                PublicGameData.CurrentVersion,
                (float)(Time.Real - _madeAt),
                Preferences.Current.Get(CommonData.defId, ""),
                err: OnFailLogin);
        }
        else
        {
            HttpModule.instance.GameLogin(logGameAccount, logGamePwd, PublicGameData.CurrentVersion, err: OnFailLogin);
        }
    }

    /// <summary>Says why the login was refused. The next one begins with the ports again.</summary>
    public void OnFailLogin(string? error)
    {
        if (IsDestroyed)
        {
            return;
        }

        LoadingUI.Instance?.Hide();
        Log.Info("#### " + error);
        switch (error)
        {
            case "need_update":
                KoPOPWindowUI.instance.ShowOkCancel(Lines("GameAPKLoad"), Object, nameof(OpenLoad), nameof(CancelLoad));
                break;
            case "server_error" or "sdk_version":
                Say(Utile.Sentences(Lines("UserLogin"), Lines("RESULTINFO0")));
                break;
            case "session_failed":
                KoPOPWindowUI.instance.ShowOkCancel(
                    Lines("start_json_data_error"), Object, nameof(OnSDKLogin), nameof(CancelLoad));
                break;
            case "reg_disabled":
                Say(PublicGameData.currentServer?.disable_reg_notice);
                break;
            default:
                Say(error);
                break;
        }

        HqFuncSocket.instance.CloseAndDestory();
        StopRoutines(nameof(ShowEnterGameButton));
        loginBtn1.Interactable = true;
    }

    /// <summary>The player wants the newer version that the server asks for: the script's business.</summary>
    public void OpenLoad() => luatarget.InvokeLuaAction(nameof(OpenLoad));

    /// <summary>The player gives up: the script's business.</summary>
    public void CancelLoad() => luatarget.InvokeLuaAction(nameof(CancelLoad));

    /// <summary>Waits for the platform to say who the player is.</summary>
    public void OnSDKLogin()
    {
        Log.Info("Title OnSDKLogin");
        LoadingUI.Instance?.Show(SecondsToLogIn);
        if (!PublicDataManager.isFirstLoginUI)
        {
            HttpModule.instance.LoginUI_ForSyslog(UrlEscape.Of(PublicGameData.CurrentVersion), Stamp);
            PublicDataManager.isFirstLoginUI = true;
        }
    }

    /// <summary>The platform has said who the player is.</summary>
    public void MorvaneSDKLogin(string uid)
    {
        LoadingUI.Instance?.Hide();
        Preferences.Current.Set(CommonData.userAccount, uid);
        ProtectedStore.Current.Set(CommonData.userPwd, logGamePwd = PlaceholderPassword);
        if (!UsesSdk)
        {
            SetInputShow(true);
            return;
        }

        PublicGameData.SetRecommentServer();
        Log.Info("CurrentServerName_MorvaneSDKLogin " + PublicGameData.currentServer?.name);
        ShowSDKLogin();
        UpdateServerObj();
    }

    /// <summary>Asks the platform once more who the player is.</summary>
    public void OnClickSDKReLogin()
    {
        if (UsesSdk)
        {
            PublicGameData.reLogin = true;
            OnSDKLogin();
            sdkLoginObj?.Interactable = false;
            Run(OnUpdateSDKLoginBtn());
        }
    }

    /// <summary>A routine that frees the platform's button after a while.</summary>
    public IEnumerator OnUpdateSDKLoginBtn()
    {
        yield return Wait.Seconds(SecondsBetweenSignIns);
        sdkLoginObj?.Interactable = true;
    }

    /// <summary>A gamepad cannot type. What it logs in with is remembered, as always.</summary>
    private void ProposeAccount()
    {
        logGameAccountInput.Text = $"{Utile.GetRandomName()}{RandomNumberGenerator.GetInt32(1000, 10000)}";
        logGamePwdInput.Text = RandomNumberGenerator.GetHexString(16);
        Sideline.Engine.Current.Focus.Give(loginBtn1.Get<Touchable>(), isShown: true);
    }

    private static string Lines(string key) => CommonFunc.ReadStringHandle(Localization.Localize(key));

    /// <summary>
    /// A server that has told its ports, and lets nobody in there, is mostly a host's who has opened only one of them.
    /// </summary>
    private IEnumerator TellOfClosedPort()
    {
        int line = HqFuncSocket.instance.Line;
        yield return Wait.Seconds(SecondsToLogIn);
        if (HqFuncSocket.instance.Line == line && !HqFuncSocket.instance.IsConnected())
        {
            Say(string.Format(Localization.Localize("TITLE_CLOSED_PORT"), PublicGameData.auto_func_port));
        }
    }

    private void Say(string? words) => KoPOPWindowUI.instance.ShowOk(words ?? "", Object);

    /// <summary>Whether there is a server that lets this player in. If not, he is told.</summary>
    private bool MayGoOn()
    {
        GameServerData? server = PublicGameData.currentServer;
        if (server is null || IsClosed(server))
        {
            Say(server?.maintain_notice ?? Localization.Localize("TITLE_NO_SERVER"));
            return false;
        }

        return true;
    }
}
