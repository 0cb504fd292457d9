/*
 * Sets up the account service and its properties, plays the logos while the default font loads,
 * and then opens the patch window. OnCreated prepares the service and hides the window; OnEnabled
 * calls StartSplash, which starts two routines side by side. DoLaunchAni waits for the logos or a
 * key press, then for the font routine kept in m_LoadFontCoroutine, and calls StartLaunch on the
 * window. From there the window runs the patching and launching itself. Inst is set between
 * OnCreated and OnDestroyed, and is null otherwise.
 */
using System.Collections;
using MvKelvo.Engine3d;
using Sideline;
using Zanra.Engine;

/// <summary>
/// The first thing that the player sees: two logos, and then the window that patches and launches the game.
/// </summary>
public sealed class CLaunchCtrl : Component
{
    public const string JF_GAMEID = ConstProp.JF_GAMEID;
    public const string JF_OPEN_LOG_URL = ConstProp.JF_OPEN_LOG_URL;
    public const string JF_LOG_KEY = ConstProp.JF_LOG_KEY;
    public const string SHARE_WEIXIN_API = ConstProp.SHARE_WEIXIN_API;
    public const string SHARE_QQ_API = ConstProp.SHARE_QQ_API;
    public const string MODE_HAS_MANAGER = ConstProp.MODE_HAS_MANAGER;
    public const string MODE_HAS_SWITCH_ACCOUNT = ConstProp.MODE_HAS_SWITCH_ACCOUNT;

    public bool isShowLogo = true;
    public bool isLog = true;

    /// <summary>The publisher's logo, which comes first.</summary>
    public Place m_Olvent = null!;

    /// <summary>The partner's logo.</summary>
    public Place m_tessaly = null!;
    public Place m_Tip = null!;
    public CLaunchPatchWnd m_LaunchWnd = null!;
    public CLaunchProgressBar m_LaunchProgressBar = null!;

    /// <summary>What lies behind the logos.</summary>
    public SceneObject? m_logoImg;

    /// <summary>Is told the names of the launch's stages.</summary>
    public Action<string>? procedureEventAction;

    // The logos fade by frames, and take their five seconds at this rate.
    private const int FrameRate = 30;
    private const string DefaultFont = "assets/zanrashare/res/font/helvetica53extended.ttf";
    private const string CallbackObject = "KelvoCallback";

    /// <summary>
    /// Holds the font routine while it runs; LoadDefaultFont sets it back to null at its end, which
    /// tells DoLaunchAni that there is nothing left to wait for.
    /// </summary>
    private Routine? m_LoadFontCoroutine;

    public static CLaunchCtrl? Inst { get; private set; }

    /// <summary>The account service has started, well or badly.</summary>
    public void OnFinishInit(int code, string msg)
    {
        // On the huawei channel codes 0 and 2 let the game go on, and any other code quits it. On
        // iaround the two features are looked up and written back as properties, "1" for present
        // and "0" for absent. Other channels pass through unchanged.
        string channel = SdkE3dInternal.getChannel();
        if (channel == "huawei" && code is not (0 or 2))
        {
            Engine.Current.Quit();
        }

        if (channel == "iaround")
        {
            bool switches = SdkE3dInternal.hasFeature(MODE_HAS_SWITCH_ACCOUNT);
            bool manages = SdkE3dInternal.hasFeature(MODE_HAS_MANAGER);
            SdkE3dInternal.setPropStr(MODE_HAS_SWITCH_ACCOUNT, switches ? "1" : "0");
            SdkE3dInternal.setPropStr(MODE_HAS_MANAGER, manages ? "1" : "0");
            Log.Info("==============MODE_HAS_SWITCH_ACCOUNT=========" + switches);
            Log.Info("==============MODE_HAS_MANAGER=========" + manages);
        }
    }

    /// <summary>
    /// The box has OK alone, placed in the middle, because isNeedCancel is false.
    /// </summary>
    public void ShowRestartGameBox(string msg, Action? ok, Action? cancel)
        => m_LaunchWnd.ShowMessageBox(msg, ok, cancel, isNeedCancel: false);

    public void StartSplash()
    {
        // The fade in ShowLogos starts from whatever opacity it finds and ends at 0.02 or less, so
        // the first logo has to be put back to 1 before the routine starts.
        ResetColor();
        Engine.Current.TargetFrameRate = FrameRate;
        Run(DoLaunchAni());
        m_LoadFontCoroutine = Run(LoadDefaultFont(DefaultFont, OnLoadFontFinish));
    }

    public void ResetColor() => (m_Olvent.Opacity, m_tessaly.Opacity, m_Tip.Opacity) = (1, 1, 0);

    /// <summary>
    /// Runs before the window is shown, since DoLaunchAni waits for the font routine. When no font
    /// could be loaded it is not called, and the labels keep the font they have.
    /// </summary>
    public void OnLoadFontFinish(string font) => m_LaunchWnd.Init(font);

    public IEnumerator LoadDefaultFont(string path, Action<string> loaded)
    {
        yield return LoadFromBundle(path.ToLowerInvariant(), loaded);
        m_LoadFontCoroutine = null;
    }

    /// <summary>
    /// Hands over the font that a shipped bundle names: fonts are installed, and an asset holds only a name.
    /// </summary>
    public IEnumerator LoadFromBundle(string path, Action<string> loaded)
    {
        using WebRequest request = WebRequest.Shipped(path + ".bd");
        // The lower-case path serves twice: with ".bd" added it names the shipped bundle, and
        // without it the asset inside. If the bundle or the text asset is missing, the pattern
        // fails and loaded is not called.
        yield return PatchMgr.Arrival(request);
        if (PatchMgr.AssetBundleFromWWW(request)?.Load(path, typeof(TextAsset)) is TextAsset font)
        {
            loaded(font.Text.Trim());
        }
    }

    /// <summary>Waits a frame and loads nothing: no font lies outside the bundles.</summary>
    public IEnumerator LoadFromResource(string path, Action<string> loaded)
    {
        // The loaded callback is not invoked, so a caller must not wait for it.
        yield return null;
    }

    public IEnumerator DoLaunchAni()
    {
        if (isShowLogo)
        {
            // Whoever has seen them presses anything.
            Routine logos = Run(ShowLogos());
            // Ends when the logos have run out or when any input is down, whichever comes first.
            yield return Wait.Until(() => !logos.IsRunning || Engine.Current.Input.IsAnyDown);
            logos.Stop();
            // Needed after a full run too: the second logo stops fading near 0.1 and would
            // otherwise stay faintly visible.
            HideLogos();
        }

        // The window's labels should have their font before they appear, so a font that takes
        // longer than the logos holds the launch up here.
        if (m_LoadFontCoroutine is not null)
        {
            yield return m_LoadFontCoroutine;
        }

        m_LaunchWnd.Object.Active = true;
        m_LaunchProgressBar.Object.Active = true;
        m_LaunchWnd.StartLaunch();
        procedureEventAction?.Invoke("GAME_VERSION_CHECK");
        Log.Info("LaunchDebug DoLaunchAni 3");
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Inst = this;
        // The texts are put into the player's language first, as the labels in Words are seen from
        // the first picture on.
        m_LaunchWnd.Speak();
        m_tessaly.Object.Active = false;
        m_LaunchWnd.Object.Active = false;
        m_LaunchProgressBar.Object.Active = false;
        Log.Info("LaunchDebug 1");
        SdkE3dInternal.setPropStr(JF_GAMEID, SdkSettings.GameId);
        SdkE3dInternal.setPropStr(JF_OPEN_LOG_URL, SdkSettings.LogUrl);
        SdkE3dInternal.setPropStr(JF_LOG_KEY, SdkSettings.LogKey);

        // Every logout leads here again, and the receiver of the first time is still there.
        if (SdkE3dCallbackInternal.GetInstance() == null)
        {
            new SceneObject(CallbackObject).Add<SdkE3dCallbackInternal>().Object.Persist();
        }

        Log.Info("LaunchDebug 2");
        // The name given here must be that of the object created above, which carries the receiver
        // of the service's callbacks.
        SdkE3dInternal.setCallbackModule(CallbackObject);
        if (SdkE3dInternal.getChannel() == "morvane")
        {
            SdkE3dInternal.setPropStr(SHARE_QQ_API, SdkSettings.QqAppId);
            SdkE3dInternal.setPropStr(SHARE_WEIXIN_API, SdkSettings.WeixinAppId);
        }

        Log.Info("LaunchDebug 3");
        Log.Info("LaunchDebug 4");
        PatchMgr.Inst.StartGameTime = Calendar.Now;
        SdkE3dCallbackInternal.StartGame();
        Log.Info("LaunchDebug 5");
        // Comes last, when the properties and the callback object that the service is given are
        // already in place.
        SdkLauncher.Instance.Init();
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        Log.Info("LaunchDebug OnEnable");
        StartSplash();
    }

    /// <inheritdoc/>
    protected override void OnDisabled() => Log.Info("LaunchDebug OnDisable");

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        Inst = null;
        // Takes back the rate that StartSplash set for the logos, so that it does not outlast the
        // launch screen.
        Engine.Current.TargetFrameRate = 0;
    }

    private IEnumerator ShowLogos()
    {
        Log.Info("LaunchDebug DoLaunchAni 1");
        m_logoImg?.Active = true;
        try
        {
            // From 1 down to 0.02 in steps of 0.02 makes about 49 frames, or some 1.6 seconds at
            // 30 frames a second.
            for (int frame = 1; m_Olvent.Opacity > 0.02f; frame++)
            {
                Log.Info("LaunchDebug DoLaunchAni C1-" + frame);
                m_Olvent.Opacity -= 0.02f;
                Log.Info("LaunchDebug DoLaunchAni C2-" + frame);
                yield return null;
            }
        }
        finally
        {
            // Told as well when somebody skips the logos here.
            procedureEventAction?.Invoke("LOGO_START");
        }

        Log.Info("LaunchDebug DoLaunchAni 2");
        m_Olvent.Object.Active = false;
        m_tessaly.Object.Active = true;
        // Fading in takes 34 frames and fading out about 30. With the second of standing still
        // between them, that is a little over three seconds for this logo.
        for (float opacity = 0; opacity < 1; opacity += 0.03f)
        {
            m_tessaly.Opacity = opacity;
            yield return null;
        }

        m_tessaly.Opacity = 1;
        yield return Wait.Seconds(1);
        for (float opacity = 1; opacity > 0.1f; opacity -= 0.03f)
        {
            m_tessaly.Opacity = opacity;
            yield return null;
        }
    }

    private void HideLogos()
    {
        m_Olvent.Object.Active = false;
        m_tessaly.Object.Active = false;
        m_logoImg?.Active = false;
    }
}
