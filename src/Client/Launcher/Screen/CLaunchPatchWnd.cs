/*
 * Leads the player from the first check to the running game. StartLaunch runs Configure, which
 * waits for the server's address, loads the build config and calls CheckPatch. WatchPatcher then
 * starts the patcher and WatchLauncher the launcher; both poll a Status frame by frame, turn it
 * into text and progress, and act on the Result once it is done. Failures end in a box from Ask,
 * whose OK retries, restarts, fetches a new build or quits, and whose Cancel quits. The patcher is
 * the shared PatchMgr.Inst, so its state carries over from one try to the next.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using MvKelvo.Engine3d;
using Sideline;
using Zanra.Engine;

/// <summary>
/// Runs the patcher and then the launcher, shows how far they are, and says what can be done when one fails.
/// </summary>
public sealed class CLaunchPatchWnd : Component
{
    public const string Key_AppStoreReviewed = "AppStoreReviewed";

    public Label m_PatchMessageText = null!;
    public CLaunchMessageBox m_MessageBox = null!;
    public CLaunchProgressBar m_ProgressBar = null!;

    /// <summary>All that is shown of the launch, which ends when it has succeeded.</summary>
    public SceneObject m_Root = null!;

    /// <summary>The pictures that a download gives the time to look at.</summary>
    public SceneObject? Images;
    public TextAsset? languageInternal;

    /// <summary>The same texts for players who play in Chinese.</summary>
    public TextAsset? Chinese;

    /// <summary>What the scene says from the first picture on. Each label's object is named after its text.</summary>
    public List<Label> Words = [];

    /// <summary>
    /// OpenNewVersion puts the channel's name in place of {0}.
    /// </summary>
    private const string PackagePath = "/get_channel_package_url?channel={0}";
    private const int Kilobyte = 1 << 10;
    private const int Megabyte = 1 << 20;
    /// <summary>
    /// A download of exactly 104,857,600 bytes still starts without a question; one byte more asks
    /// the player first.
    /// </summary>
    private const int MostBytesUnasked = 100 * Megabyte;
    private const float DesignedWidth = 1280;

    private Routine? m_TryDownLoadCoroutine;

    /// <summary>
    /// Worked out anew at each use, because the build config that may name another server is loaded
    /// only in Configure.
    /// </summary>
    public static string PUBLIC_NEW_VERSION_URL_TEMPLATE
        => Patcher.GetBuildConfigWithDefaultValue("serverlist_url", PatchMgr.UsualServer) + PackagePath;

    public static string BACKUP_PUBLIC_NEW_VERSION_URL_TEMPLATE => PatchMgr.UsualServer + PackagePath;

    private static PatchMgr Patcher => PatchMgr.Inst;

    /// <summary>The link to a new build in a server's answer.</summary>
    public static bool ParseNewVersionURL(string? urlInfo, out string url)
    {
        // Stays empty on each path that returns false: no answer, an answer that is not readable
        // JSON, or one without a proper package_url.
        url = "";
        if (string.IsNullOrEmpty(urlInfo))
        {
            return false;
        }

        try
        {
            url = JsonUtil.Parse(urlInfo).StrictField("package_url").ToString();
            return true;
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Error($"error parsing new version url: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// A null font leaves the fonts as they are, but the message is cleared in either case.
    /// </summary>
    public void Init(string? font)
    {
        if (font is not null)
        {
            m_PatchMessageText.Font = font;
            m_MessageBox.Init(font);
            m_ProgressBar.Init(font);
        }

        m_PatchMessageText.Text = "";
    }

    public void StartLaunch()
    {
        if (string.IsNullOrEmpty(Folders.Data))
        {
            // Without a data folder nothing is started, and both buttons of the box quit.
            Ask("LaunchText1", Quit);
        }
        else
        {
            Run(Configure());
        }
    }

    public void ShowMessageBox(string msg, Action? ok, Action? cancel, bool isNeedCancel)
    {
        // Passed along with each message, but the box takes them the first time only. Speak
        // therefore has to run before the first box, or its title and buttons keep the wrong
        // language.
        m_MessageBox.SetTextContent(Say("Launch_UpdateTip"), Say("LaunchText22"), Say("LaunchText23"));
        m_MessageBox.Show(msg, ok, cancel, isNeedCancel);
    }

    public void CloseMessageBox() => m_MessageBox.Close();

    public void SetPatchMessage(string? text)
    {
        m_PatchMessageText.Object.Active = !string.IsNullOrEmpty(text);
        m_PatchMessageText.Text = text ?? "";
    }

    public void SetProgress(float value) => m_ProgressBar.SetProgress(value);

    /// <summary>
    /// Also the way to try again after a failure: StartUp clears the patcher's error and begins
    /// with the version check. A development build has nothing to patch and goes straight to the
    /// launcher.
    /// </summary>
    public void CheckPatch()
    {
        SetProgress(0);
        if (CClientVersion.IsDevelopment)
        {
            LaunchGame();
        }
        else
        {
            Run(WatchPatcher());
        }
    }

    public void LaunchGame()
    {
        // Done before the launcher starts, while the game is not yet being loaded.
        Patcher.RemoveGameCacheIfNeeded();
        SetProgress(0);
        Run(WatchLauncher());
    }

    public void TryDownLoadNewVersion()
    {
        // A second request replaces the one under way, so that two routines do not both open the
        // link and quit.
        m_TryDownLoadCoroutine?.Stop();
        m_TryDownLoadCoroutine = Run(OpenNewVersion());
    }

    public void Quit() => Engine.Current.Quit();

    /// <summary>
    /// Has the scene speak the player's language. The logos do so before this window opens, and so may the first box.
    /// </summary>
    public void Speak()
    {
        // Must come before the labels are filled, as Say reads from the table loaded here. An
        // object named UpdateTip, for example, gets the text under Launch_UpdateTip.
        LocalStringInternal.Init(Ko.LocalUserData.language == Ko.Language.CHN ? Chinese : languageInternal);
        Words.ForEach(label => label.Text = Say($"Launch_{label.Object.Name}"));
    }

    /// <summary>Fills a screen that is wider than 16 by 9.</summary>
    protected override void OnEnabled()
    {
        if (Get<Place>() is { } place && Canvas.Of(Object) is { Box: Box canvas })
        {
            // A canvas of 1600 by 720 has a ratio of 2.22, above 16 by 9, and is scaled by 1600 /
            // 1280 = 1.25 in both directions. One of 960 by 720 keeps the scale 1.
            place.Scale = new Vector2(canvas.W / canvas.H > 1.7777778f ? canvas.W / DesignedWidth : 1);
        }
    }

    private static string Say(string key) => LocalStringInternal.GetString(key);

    /// <summary>
    /// Fills a text's placeholders with amounts in the given unit, to one decimal: 1,572,864 bytes
    /// in megabytes become "1.5". The invariant culture keeps the point as the decimal sign on all
    /// devices.
    /// </summary>
    private static string Say(string key, int unit, params int[] bytes) => string.Format(
        CultureInfo.InvariantCulture,
        Say(key),
        [.. bytes.Select(amount => ((double)amount / unit).ToString("F1", CultureInfo.InvariantCulture))]);

    private void Ask(string key, Action ok) => ShowMessageBox(Say(key), ok, Quit, isNeedCancel: true);

    private void Show(string text, float progress)
    {
        SetPatchMessage(text);
        SetProgress(progress);
    }

    private IEnumerator Configure()
    {
        while (!BackEndAddress.Coming.IsCompleted)
        {
            SetPatchMessage(BackEndAddress.IsChecking ? Say("LaunchText26") : "");
            Engine.Current.AwaitAnswer();
            yield return null;
        }

        // Has to finish before the next two lines: the log switch is read from this config, and so
        // is the key setting without which StartUp skips the patch.
        yield return Patcher.LoadBuildConfig();
        Sideline.Log.IsOn = Patcher.GetBuildConfig("OPEN_LOG") == "1";
        CheckPatch();
    }

    private IEnumerator WatchPatcher()
    {
        // StartUp sets CheckVersion before its first wait. This must have happened when the loop
        // first tests Status, since on a new try the status is still Done from the last one.
        Run(Patcher.StartUp(this));
        while (Patcher.Status != EnumPatchStatus.Done)
        {
            switch (Patcher.Status)
            {
                case EnumPatchStatus.ConfirmDownloadPatch:
                    yield return Confirm();
                    // Goes back to the test without waiting another frame, because Confirm returns
                    // only when the status has already moved on.
                    continue;
                case EnumPatchStatus.DownloadPatch:
                    ShowDownload(Patcher.DownloadedSize, Patcher.NeedDownloadSize);
                    break;
                default:
                    Show(Say(Patcher.Status == EnumPatchStatus.CheckVersion ? "LaunchText2" : "LaunchText3"), 0);
                    break;
            }

            yield return null;
        }

        if (Patcher.Result == EnumPatchResult.Succeeded)
        {
            Patcher.UpdateSuccessTime = Sideline.Calendar.Now;
            SdkE3dCallbackInternal.Update_ForSyslog(1);
            SetPatchMessage(Say("LaunchText9"));
            LaunchGame();
        }
        else
        {
            Patcher.UpdateFailTime = Sideline.Calendar.Now;
            SdkE3dCallbackInternal.Update_ForSyslog(-1);
            Explain(Patcher.Result);
        }
    }

    private IEnumerator Confirm()
    {
        // Above the limit the player decides: OK confirms and Cancel quits. Up to it the patcher
        // is confirmed at once.
        if (Patcher.NeedDownloadSize > MostBytesUnasked)
        {
            ShowMessageBox(
                Say("LaunchText5", Megabyte, Patcher.NeedDownloadSize),
                Patcher.ConfirmDownloadPatch,
                Quit,
                isNeedCancel: true);
        }
        else
        {
            Patcher.ConfirmDownloadPatch();
        }

        SetProgress(0.1f);
        // Stays here until the patcher has seen the confirmation. Returning earlier would make
        // WatchPatcher call Confirm again and show the box anew.
        while (Patcher.Status == EnumPatchStatus.ConfirmDownloadPatch)
        {
            yield return null;
        }
    }

    private void ShowDownload(int done, int total)
    {
        Images.OrNull()?.Active = true;
        // Sizes below one megabyte are shown in kilobytes. The bar's first tenth is already filled
        // by Confirm, so half of a download stands at 0.1 + 0.9 * 0.5 = 0.55. A total of zero
        // counts as complete, which avoids dividing by it.
        Show(
            total < Megabyte ? Say("LaunchText6", Kilobyte, done, total) : Say("LaunchText7", Megabyte, done, total),
            0.1f + (0.9f * (total < 1 ? 1 : (float)done / total)));
    }

    /// <summary>
    /// Picks the text and what OK does for a failure. When the version could not be fetched, the
    /// player's own server has a text of its own; otherwise the text depends on whether
    /// GetNetworkInfo returns 0. Results without a case get the general text and a new try.
    /// </summary>
    private void Explain(EnumPatchResult failure)
    {
        (string key, Action ok) = failure switch
        {
            EnumPatchResult.FailedDownloadRemoteVersion
                => (BackEndAddress.Chosen?.Value is { IsOwn: true } ? "LaunchText24"
                    : OutGame.NativeUtility.GetNetworkInfo() == 0 ? "LaunchText11" : "LaunchText12", (Action)CheckPatch),
            EnumPatchResult.FailedNeedReinstall => ("LaunchText10", TryDownLoadNewVersion),
            EnumPatchResult.FailedDownloadPatchList => ("LaunchText13", CheckPatch),
            EnumPatchResult.FailedParsePatchList => ("LaunchText14", CheckPatch),
            EnumPatchResult.FailedDownloadPatch => ("LaunchText15", CheckPatch),
            EnumPatchResult.NeedRelaunch => ("LaunchText1", Patcher.RestartGame),
            _ => ("LaunchText16", CheckPatch),
        };
        Ask(key, ok);
    }

    private IEnumerator WatchLauncher()
    {
        // The earlier stages have fixed places on the bar, up to 0.15, and preloading fills the
        // rest: at half of it the bar stands at 0.15 + 0.85 * 0.5 = 0.575.
        Launcher launcher = Launcher.Inst;
        Run(launcher.LaunchGameCoroutine());
        while (launcher.Status != EnumLauncherStatus.Done)
        {
            (string key, float progress) = launcher.Status switch
            {
                EnumLauncherStatus.LoadGameLauncher => ("LaunchText17", 0.02f),
                EnumLauncherStatus.LoadCommon => ("LaunchText18", 0.12f),
                EnumLauncherStatus.LoadMain => ("LaunchText19", 0.15f),
                _ => ("LaunchText19", 0.15f + (0.85f * launcher.PreloadResourceProgress)),
            };
            Show(Say(key), progress);
            yield return null;
        }

        if (launcher.Result == EnumLauncherResult.Failed)
        {
            // Unlike a failed patch this offers no new try: both buttons quit.
            Ask("LaunchText20", Quit);
            yield break;
        }

        Show(Say("LaunchText21"), 1);
        m_Root.Destroy();
        launcher.OnLaunchSucceeded();
    }

    private IEnumerator OpenNewVersion()
    {
        // Stays null when neither address gives a text without an error. ParseNewVersionURL then
        // returns false, and the player is offered another try.
        string? answer = null;
        foreach (string template in (string[])[PUBLIC_NEW_VERSION_URL_TEMPLATE, BACKUP_PUBLIC_NEW_VERSION_URL_TEMPLATE])
        {
            using WebRequest request = WebRequest.GetBrief(
                template.Replace("{0}", Patcher.GetChannelName(), StringComparison.Ordinal));
            yield return PatchMgr.Arrival(request);
            if (request is { Error: null, Text.Length: > 0 })
            {
                answer = request.Text;
                break;
            }
        }

        // The link is opened only if it could be read, and the game quits a frame later only if
        // opening it worked.
        if (ParseNewVersionURL(answer, out string url) && Engine.Current.OpenAddress(url))
        {
            yield return null;
            Quit();
        }
        else
        {
            Ask("LaunchText25", TryDownLoadNewVersion);
        }
    }
}
