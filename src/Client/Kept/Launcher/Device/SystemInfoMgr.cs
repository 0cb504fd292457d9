using Sideline;

/// <summary>What the lobby asks of the device. Only the clipboard is real; the battery is always full.</summary>
public sealed class SystemInfoMgr : SingletonNoMono<SystemInfoMgr>
{
    /// <summary>In per cent.</summary>
    public int GetBattery() => 100;

    /// <summary>1 while it charges.</summary>
    public int GetInchargeState() => 0;

    public long GetAvaliableDiskSpace() => 0;

    public void CopyTextToClipboard(string text) => Engine.Current.Clipboard.Text = text;

    public string CopyTextFromClipboard() => Engine.Current.Clipboard.Text;

    /// <summary>Nothing.</summary>
    public void CommonFunc()
    {
    }
}
