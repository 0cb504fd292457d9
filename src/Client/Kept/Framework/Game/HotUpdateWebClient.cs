using Sideline;

/// <summary>Downloads files and gives up those that make no progress for a while.</summary>
public sealed class HotUpdateWebClient
{
    private const int Patience = 10;

    private WebRequest? _download;
    private int _timeout = Patience;

    /// <summary>Seconds without progress that are borne; a value below 1 means 10.</summary>
    public int Timeout
    {
        get => _timeout;
        set => _timeout = value < 1 ? Patience : value;
    }

    /// <summary>Begins a download into a file, which is only touched once all has arrived.</summary>
    public WebRequest DownloadFileAsyncWithTimeout(Uri address, string fileName, object? userToken = null)
        => _download = WebRequest.Download(address.ToString(), fileName, patience: Timeout);

    /// <summary>Gives up the last download.</summary>
    public void CancelAsync() => _download?.Cancel();
}
