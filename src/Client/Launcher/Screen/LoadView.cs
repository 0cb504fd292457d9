/*
 * Collects the launch's progress from messages and shows it once a frame. The view registers for
 * its message list when it is created and takes itself off when destroyed; in between, OnMessage
 * picks one handler by the message's name. Most handlers only store a text in message or a share
 * in value, and OnFrame copies these two to the controls, so several messages in one frame leave
 * only the last state visible. The download tip and the question after a failed download bypass
 * this and act at once. Sizes and shares are measured against the total that GameManager holds.
 */
using Quorra;
using Sideline;

/// <summary>Shows how far the start, an update or a repair is. They tell it by messages.</summary>
public sealed class LoadView : View
{
    /// <summary>
    /// 1 &lt;&lt; 20 is 1048576. As a double it keeps the fraction when byte counts are divided by
    /// it: 1572864 bytes give 1.5.
    /// </summary>
    private const double Megabyte = 1 << 20;

    /// <summary>
    /// The nullable controls may be missing from a layout, and OnFrame then passes over them.
    /// txt_loadTip has no such check and must be set before a tip message comes.
    /// </summary>
    public Slider? slide_load;
    public Label? txt_loadInfo;

    /// <summary>The percentage.</summary>
    public Label? txt_slideProcess;

    public Label txt_loadTip = null!;

    /// <summary>
    /// The value that the bar shows now. -1 lies outside 0 to 1, so the first frame writes the bar
    /// and the percentage even if no message has come.
    /// </summary>
    private float _shown = -1;

    /// <summary>The messages that it hears.</summary>
    public static List<string> MessageList { get; } =
    [
        NotiConst.UpdateLoadException, NotiConst.UpdateLoadInfo, NotiConst.ReadyGoIntoGame, NotiConst.CheckVersionStart,
        NotiConst.CheckingVersion, NotiConst.CheckVersionEnd, NotiConst.LoadTotalBytes, NotiConst.UpdateSuccess,
        NotiConst.UpdateReady, NotiConst.UpdateMessage, NotiConst.UpdateExtract, NotiConst.UpdateDownload,
        NotiConst.UpdateProgress, NotiConst.UpdateProgressValue, NotiConst.UnpackedNeed, NotiConst.UnpackedProgress,
        NotiConst.UnpackedSuccess, NotiConst.UnpackedProgressValue,
    ];

    /// <summary>What is going on.</summary>
    public string message { get; set; } = "";

    /// <summary>How far it is, from 0 to 1.</summary>
    public float value { get; set; } = 1;

    /// <summary>
    /// 0 while there is no GameManager; Share relies on this to avoid a division by zero.
    /// </summary>
    private static double Total => GameManager.Instance?.fileTotal ?? 0;

    /// <inheritdoc/>
    public override void OnMessage(FacadeMessage message)
    {
        // A body of null becomes an empty text here, so the text handlers get no null.
        string text = $"{message.Body}";
        // The switch only chooses; the work waits in a lambda. A body is therefore converted to a
        // number only for the messages that carry one, and a text body such as a file name cannot
        // fail in Convert. An UpdateLoadInfo whose body is no LoadInfo falls through to null and
        // is ignored, as is an unknown name.
        Action? show = message.Name switch
        {
            NotiConst.UpdateMessage => () => UpdateMessage(text),
            NotiConst.UpdateExtract => () => UpdateExtract(text),
            NotiConst.UnpackedNeed => () => UnPackNeed(text),
            NotiConst.UnpackedProgress => () => UnpackedProgress(text),
            NotiConst.UnpackedSuccess => () => UnpackedSuccess(text),
            NotiConst.CheckVersionStart => () => CheckVersionStart(text),
            NotiConst.CheckingVersion => () => CheckingVersion(text),
            NotiConst.CheckVersionEnd => () => CheckVersionEnd(text),
            NotiConst.ReadyGoIntoGame => () => ReadyGoIntoGame(text),
            NotiConst.UpdateDownload => () => UpdateDownload(text),
            NotiConst.UpdateProgress => () => UpdateProgress(text),
            NotiConst.UpdateProgressValue => () => UpdateProgressVlue(Convert.ToSingle(message.Body)),
            NotiConst.UnpackedProgressValue => () => UnpackedProgressValue(Convert.ToSingle(message.Body)),
            NotiConst.UpdateReady => () => UpdateTipShow(text),
            NotiConst.UpdateSuccess => () => UpdateTipHide(text),
            NotiConst.LoadTotalBytes => () => UpdateLoadTotal(Convert.ToUInt32(message.Body)),
            NotiConst.UpdateLoadInfo when message.Body is LoadInfo info => () => UpdateLoadInfo(info),
            NotiConst.UpdateLoadException => UpdateLoadException,
            _ => null,
        };
        show?.Invoke();
    }

    public void UpdateMessage(string text) => message = text;

    public void UpdateExtract(string text) => message = text;

    public void UnPackNeed(string text) => message = text;

    public void UnpackedProgress(string text) => message = text;

    public void UnpackedSuccess(string text) => message = text;

    public void CheckVersionStart(string text) => message = text;

    public void CheckingVersion(string text) => message = text;

    public void CheckVersionEnd(string text) => message = text;

    public void ReadyGoIntoGame(string text) => message = text;

    /// <summary>Nothing: the names of single files would only flicker.</summary>
    public void UpdateDownload(string text)
    {
    }

    /// <summary>Shows the download's size and its speed.</summary>
    public void UpdateProgress(string speed) => message = Words("LOAD_SIZE", Total / Megabyte, speed);

    /// <summary>
    /// Expects a finished share from 0 to 1, unlike UpdateLoadTotal, which gets bytes and divides
    /// them itself.
    /// </summary>
    public void UpdateProgressVlue(float progress) => value = progress;

    public void UnpackedProgressValue(float progress) => value = progress;

    /// <summary>Says that an update is being downloaded, whatever text is given.</summary>
    public void UpdateTipShow(string text)
    {
        txt_loadTip.Text = Localization.Localize("LOAD_DOWNLOADING");
        txt_loadTip.Object.Active = true;
    }

    public void UpdateTipHide(string text) => txt_loadTip.Object.Active = false;

    /// <summary>Shows how many bytes of the update have come.</summary>
    public void UpdateLoadTotal(uint bytes) => value = Share(bytes);

    public void UpdateLoadInfo(LoadInfo info)
    {
        // The order of the values must fit the placeholders in the localized text: loaded
        // megabytes, total megabytes, speed. With 52428800 of 104857600 bytes they are 50 and 100,
        // and the bar goes to 0.5.
        message = Words("LOAD_PROGRESS", info.currentLoadTotal / Megabyte, Total / Megabyte, info.currentLoadSpeed);
        value = Share(info.currentLoadTotal);
    }

    /// <summary>A download has failed: asks whether to try again or to quit.</summary>
    public void UpdateLoadException() => KoPOPWindowUI.instance.ShowOkCancel(
        Localization.Localize("LOAD_FAILED"), Object, nameof(ReStartHotUpdate), nameof(Quit));

    /// <summary>Begins again with the launcher, which fetches what is missing.</summary>
    public void ReStartHotUpdate() => KoPOPWindowUI.ReturnToLauncher();

    /// <summary>Quits the game.</summary>
    public void Quit() => Engine.Current.Quit();

    /// <inheritdoc/>
    protected override void OnCreated() => RegisterMessage(this, MessageList);

    /// <inheritdoc/>
    protected override void OnDestroyed() => RemoveMessage(this, MessageList);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        txt_loadInfo?.Text = message;
        // The bar and the percentage are written only on a change, while the text above is set in
        // each frame.
        if (_shown != value)
        {
            _shown = value;
            slide_load?.Value = value;
            // Rounding up shows 1% as soon as anything has come: 0.421 gives 43%. The text for the
            // end needs a value of exactly 1, so 0.995 still reads 100%.
            txt_slideProcess?.Text = value == 1 ? Localization.Localize("LOAD_DONE") : $"{MathF.Ceiling(value * 100)}%";
        }
    }

    /// <summary>
    /// Without a known total the share is 0, which keeps infinity and NaN away from the bar.
    /// </summary>
    private static float Share(double bytes) => Total > 0 ? (float)(bytes / Total) : 0;

    /// <summary>
    /// The localized text serves as a format string. A placeholder with a number beyond the given
    /// values makes string.Format throw.
    /// </summary>
    private static string Words(string key, params object?[] values)
        => string.Format(Localization.Localize(key), values);
}
