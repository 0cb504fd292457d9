using System.Collections;
using Quorra;
using Sideline;
using Zanra.Engine;

/// <summary>Leads from the launcher to the title: fetches the servers, starts the scripts, plays the logo.</summary>
[Patchable]
[NeedsTweens("logo", "sliderGo", "sliderFillGo")]
public sealed partial class ZanraGameTitleStart : Component
{
    private const double SecondsBetweenRefreshes = 10;

    public static ZanraGameTitleStart? instance { get => field.OrNull(); set; }

    /// <summary>Called before the logo plays. Unlike other methods, that one cannot be replaced.</summary>
    public static LuaFunction? m_Fix_PlayLogoEffect;

    public bool isOpenLogoShow;
    public LoadView loadView = null!;
    public LogoTween logoTween = null!;

    /// <summary>Says that the game loads, until the logo plays.</summary>
    public SceneObject obj_loadText = null!;

    /// <summary>The players in the picture, who come with the logo.</summary>
    public SceneObject obj_character = null!;

    public Label txt_ver = null!;

    /// <summary>The message box that is there before the lobby's.</summary>
    public GameTitlePopWin popWin = null!;

    private BaseServerInfo bsi = new();
    private Routine? getServerCoroutine;
    private Action? refreshCallBack;

    /// <summary>The server that lists the others.</summary>
    public static string ChannelServer => PublicGameData.channelServers[0];

    /// <summary>Notes the versions and shows them.</summary>
    public void GameBaseDataInit()
    {
        PublicGameData.isOpenLogoShow = isOpenLogoShow;
        PublicGameData.ChannelServer = ChannelServer;
        PublicGameData.SvnNumber = PublicGameData.CurrentVersion = PatchMgr.Inst.GameVersion;
        txt_ver.Text = $"{PatchMgr.Inst.EngineVersion}-{PublicGameData.CurrentVersion}";
    }

    /// <summary>Fetches the servers and goes on to the title.</summary>
    public void BaseGameStart() => Run(GetServerList());

    /// <summary>A routine that fetches the servers and goes on to the title, or offers to try again.</summary>
    public IEnumerator GetServerList()
    {
        string? answer = null;
        yield return Fetch(text => answer = text);
        if (answer is null)
        {
            popWin.ShowOkCancel(
                Localization.Localize(
                    BackEndAddress.Chosen?.Value is { IsOwn: true } ? "TITLE_OWN_SERVER" : "NetworkErrorInfo"),
                Object, nameof(BaseGameStart), nameof(ApplicationQuit));
            yield break;
        }

        ParseServreList(answer);
        _ExtraGoin();
    }

    /// <summary>A routine that fetches the servers anew.</summary>
    public IEnumerator UpdateServerList() => Fetch(ParseServreList);

    /// <summary>
    /// A routine that keeps the list of servers fresh, once the scripts have said that the title stands.
    /// </summary>
    public IEnumerator RefreshServerList()
    {
        while (true)
        {
            if (!PublicDataManager.isFirstLoginGame)
            {
                yield return Wait.Seconds(SecondsBetweenRefreshes);
                Run(UpdateServerList());
            }

            yield return null;
        }
    }

    /// <summary>Has an action called after every list that was understood.</summary>
    public void SetRefreshCallBack(Action? action) => refreshCallBack = action;

    /// <summary>Starts the resources and the scripts, and then the logo.</summary>
    public void _ExtraGoin()
    {
        ShowLoadView();
        SayReady();
        GameManager.Instance?.OnResourceInited(OpenLoginPanel);
    }

    /// <inheritdoc cref="_ExtraGoin"/>
    public void DealWithInfo() => _ExtraGoin();

    /// <inheritdoc cref="_ExtraGoin"/>
    public void LoadResouseOrInitSDK() => _ExtraGoin();

    /// <inheritdoc cref="_ExtraGoin"/>
    public void LoadResourse() => _ExtraGoin();

    /// <inheritdoc cref="_ExtraGoin"/>
    public void InitSDKCallback() => _ExtraGoin();

    /// <summary>Plays the logo, which ends with the title screen.</summary>
    public void OpenLoginPanel() => PlayLogoEffect();

    /// <inheritdoc cref="OpenLoginPanel"/>
    public void PlayLogoEffect()
    {
        m_Fix_PlayLogoEffect?.Call(this);
        Run(StartEffect());
    }

    /// <summary>Opens the title screen.</summary>
    public void OpenGameLoginPanel() => UIContextMgr.Push(new ZanraGame_TitleContext(bsi));

    public void ShowLoadView() => loadView.Object.Active = true;

    public void HideLoadView() => loadView.Object.Active = false;

    /// <summary>Asks whether the game's files are to be read anew.</summary>
    public void OnClickRepair() => KoPOPWindowUI.instance.ShowOkCancel(
        Localization.Localize("ZanraGameTitleStart_AskRepaire"), Object, nameof(DoRepair), "");

    /// <summary>Takes the title screen away and repairs.</summary>
    public void DoRepair()
    {
        Object.Active = true;
        ZanraGame_Title.instance?.DestroySelf();
        UIContextMgr.Clear();
        KoPOPWINMgr.Clear();
        Repair();
        PublicGameData.isRepair = true;
    }

    /// <summary>Closes every bundle, so that all is read anew.</summary>
    public void Repair()
    {
        AppFacade.Instance.SendMessageCommand(
            NotiConst.UpdateMessage, Localization.Localize("ZanraGameTitleStart_RepaireClient"));
        ShowLoadView();
        UIContextMgr.ClearAll();
        AssetBundleLoader.UnloadAllAssetBundles(false);
        PublicDataManager.instance.updateTime = Calendar.Now;
        Run(StartToRepair());
    }

    /// <summary>A routine that lets the old views end, and then leaves the rest of the repair to the scripts.</summary>
    public IEnumerator StartToRepair()
    {
        for (int frame = 0; frame < 3; frame++)
        {
            yield return Wait.EndOfFrame;
        }

        LuaScriptMgr.Instance?.DispatchLuaEvent("Title_Repairing");
    }

    /// <summary>The repair is done: the logo and the title follow as at the start.</summary>
    public void RepairUpdateSuccess()
    {
        PublicDataManager facts = PublicDataManager.instance;
        facts.use_time = Calendar.Now - facts.updateTime;
        SayReady();
        GameManager.Instance?.OnResourceRepairInited(OpenLoginPanel);
        int seconds = (int)Math.Round(facts.use_time.TotalSeconds);
        if (seconds != 0)
        {
            HttpModule.instance.Update_ForSyslog(
                $"{Utile.DateTimeToStamp(facts.updateTime)}",
                "1",
                $"{Utile.DateTimeToStamp(Calendar.Now)}",
                $"{seconds}");
        }
    }

    /// <summary>Quits the game.</summary>
    public void CancelLoad() => ApplicationQuit();

    /// <summary>Quits the game.</summary>
    public void ApplicationQuit() => Sideline.Engine.Current.Leave();

    /// <summary>A routine that only waits a second: the announcement comes with the servers.</summary>
    public IEnumerator GetAnnouncementInfo()
    {
        yield return Wait.Seconds(1);
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        instance = this;
        popWin.OnClose();
        MatchManager.SetIsActived(false);
        GameBaseDataInit();
        obj_character.Active = false;
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (!UISceneMgr.isEmpty)
        {
            UISceneMgr.instance.DestroySelef();
        }

        getServerCoroutine = Run(RefreshServerList());
    }

    /// <inheritdoc/>
    protected override void OnDisabled() => getServerCoroutine?.Stop();

    /// <inheritdoc/>
    protected override void OnStart()
    {
        PublicGameData.firstGetServerList = true;
        BaseGameStart();
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => instance = ReferenceEquals(instance, this) ? null : instance;

    private static IEnumerator Fetch(Action<string> answered) => PublicGameData.GetFromChannelServer(
        "/login_server",
        answered,
        "client_version", PublicGameData.CurrentVersion,
        "mode", PatchMgr.Inst.GetChannelName(),
        "language", $"{(int)Ko.LocalUserData.language}");

    private static void SayReady()
    {
        AppFacade facade = AppFacade.Instance;
        facade.SendMessageCommand(NotiConst.ReadyGoIntoGame, Localization.Localize("ZanraGameTitleStart_InitReady"));
        facade.SendMessageCommand(NotiConst.UnpackedProgressValue, 1f);
    }

    private IEnumerator StartEffect()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(0.5);
        obj_character.Active = true;
        logoTween.Play();
        foreach (string id in (string[])["logo", "sliderGo", "sliderFillGo"])
        {
            Tween.All.Restart(id);
        }

        obj_loadText.Active = false;
        yield return Wait.Seconds(1.7);
        OpenGameLoginPanel();
    }
}
