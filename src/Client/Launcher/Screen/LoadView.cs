using Quorra;
using Sideline;

/// <summary>Shows how far the start, an update or a repair is. They tell it by messages.</summary>
public sealed class LoadView : View
{
    private const double Megabyte = 1 << 20;

    public Slider? slide_load;
    public Label? txt_loadInfo;

    /// <summary>The percentage.</summary>
    public Label? txt_slideProcess;

    public Label txt_loadTip = null!;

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

    private static double Total => GameManager.Instance?.fileTotal ?? 0;

    /// <inheritdoc/>
    public override void OnMessage(FacadeMessage message)
    {
        switch (message)
        {
            case { Name: NotiConst.UpdateDownload }:
                break;
            case { Name: NotiConst.UpdateProgress }:
                this.message = Words("LOAD_SIZE", Total / Megabyte, message.Body);
                break;
            case { Name: NotiConst.UpdateProgressValue or NotiConst.UnpackedProgressValue }:
                value = Convert.ToSingle(message.Body);
                break;
            case { Name: NotiConst.UpdateReady or NotiConst.UpdateSuccess }:
                txt_loadTip.Text = Localization.Localize("LOAD_DOWNLOADING");
                txt_loadTip.Object.Active = message.Name == NotiConst.UpdateReady;
                break;
            case { Name: NotiConst.LoadTotalBytes }:
                value = Share(Convert.ToDouble(message.Body));
                break;
            case { Name: NotiConst.UpdateLoadInfo, Body: LoadInfo info }:
                this.message = Words(
                    "LOAD_PROGRESS", info.currentLoadTotal / Megabyte, Total / Megabyte, info.currentLoadSpeed);
                value = Share(info.currentLoadTotal);
                break;
            case { Name: NotiConst.UpdateLoadException }:
                KoPOPWindowUI.instance.ShowOkCancel(
                    Localization.Localize("LOAD_FAILED"), Object, "ReStartHotUpdate", nameof(Quit));
                break;
            case { Name: { } name } when MessageList.Contains(name):
                this.message = $"{message.Body}";
                break;
        }
    }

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
        if (_shown != value)
        {
            _shown = value;
            slide_load?.Value = value;
            txt_slideProcess?.Text = value == 1 ? Localization.Localize("LOAD_DONE") : $"{MathF.Ceiling(value * 100)}%";
        }
    }

    private static float Share(double bytes) => Total > 0 ? (float)(bytes / Total) : 0;

    private static string Words(string key, params object?[] values)
        => string.Format(Localization.Localize(key), values);
}
