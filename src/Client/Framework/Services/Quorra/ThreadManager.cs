using Sideline;

namespace Quorra;

/// <summary>
/// Does queued downloads one after the other beside the game, and reports them to whoever queued them and as
/// messages of the facade, at the beginning of a frame.
/// </summary>
public sealed class ThreadManager : Manager
{
    private static readonly Lock m_lockObj = new();
    private static readonly Queue<ThreadEvent> events = new();

    private Action<NotiData>? func;
    private WebRequest? _download;
    private string currDownFile = "";
    private double _startedAt;
    private long _reported;
    private long _received;

    /// <summary>Bytes of the downloads that this update has completed.</summary>
    public static double ReceivdData { get; set; }

    /// <summary>Bytes of this update so far.</summary>
    public double CurrentReceivedData { get; private set; }

    /// <summary>Queues work and says who is told of it. Any thread may call this.</summary>
    public void AddEvent(ThreadEvent ev, Action<NotiData> func)
    {
        lock (m_lockObj)
        {
            this.func = func;
            events.Enqueue(ev);
        }
    }

    /// <summary>Gives up whatever is being done and waits.</summary>
    public void StopThread()
    {
        lock (m_lockObj)
        {
            events.Clear();
        }

        _download?.Dispose();
        _download = null;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (PublicGameData.FLAG_LOAD_FAILE == "FAILE")
        {
            PublicGameData.FLAG_LOAD_FAILE = "FAILE_DONE";
            Log.Info(PublicGameData.FLAG_LOAD_FAILE);
        }

        if (_download is not null)
        {
            Follow(_download);
        }
        else if (TryTake(out ThreadEvent? next))
        {
            Begin(next);
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => StopThread();

    private static bool TryTake([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ThreadEvent? next)
    {
        lock (m_lockObj)
        {
            return events.TryDequeue(out next);
        }
    }

    private void Begin(ThreadEvent work)
    {
        switch (work.Key)
        {
            case NotiConst.UpdateExtract:
                Log.Warning($"Thread evParams: >>{work.evParams.Count}");
                Report(NotiConst.UpdateDownload, null);
                break;
            case NotiConst.UpdateDownload:
                currDownFile = (string)work.evParams[1];
                _startedAt = Time.Real;
                _received = 0;
                _reported = 0;
                _download = WebRequest.Download(
                    (string)work.evParams[0], currDownFile, (bytes, _) => Volatile.Write(ref _received, bytes));
                break;
        }
    }

    private void Follow(WebRequest download)
    {
        // Asked first, because the last bytes may come between the two questions.
        bool isDone = download.IsDone;
        long received = Volatile.Read(ref _received);
        if (received != _reported)
        {
            _reported = received;
            CurrentReceivedData = ReceivdData + received;
            Report(NotiConst.UpdateLoadInfo,
                new LoadInfo(CurrentReceivedData, received / 1024.0 / Math.Max(Time.Real - _startedAt, 1e-3)));
        }

        if (!isDone)
        {
            return;
        }

        _download = null;
        if (download.Error is null)
        {
            ReceivdData += received;
            Report(NotiConst.UpdateDownload, currDownFile);
        }
        else
        {
            Log.Error(download.Error);
            if (PublicGameData.FLAG_LOAD_FAILE.Length == 0)
            {
                PublicGameData.FLAG_LOAD_FAILE = "FAILE";
            }
        }
    }

    private void Report(string name, object? parameter)
    {
        func?.Invoke(new NotiData(name, parameter));
        facade.SendMessageCommand(name, parameter);
    }
}
