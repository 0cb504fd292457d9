namespace BackEnd;

/// <summary>
/// Two back ends on the same accounts would know nothing of each other's players. So the first serves all games that
/// this user starts: the others' processes only tell its ports, and it goes on until the last of them has ended. If it
/// is stopped before, one of them takes its ports.
/// </summary>
internal sealed class SharedFolder : IDisposable
{
    /// <summary>The system's number for a lock that somebody else holds. Any other error is one.</summary>
    private const int IsTaken = 11;

    private static readonly TimeSpan s_pause = TimeSpan.FromSeconds(0.2);

    private readonly string _folder;

    /// <summary>Held alone by the one that serves.</summary>
    private FileStream? _serving;

    /// <summary>Held together by those that are served.</summary>
    private FileStream? _served;

    private SharedFolder(string folder) => _folder = folder;

    /// <summary>What the one that serves has said when it was ready; none if that is for this process to do.</summary>
    public string? Ready { get; private set; }

    private string ReadyFile => Path.Combine(_folder, "ready.txt");

    /// <summary>Finds out who serves. That takes a moment while another begins or ends.</summary>
    public static async Task<SharedFolder> Enter(string folder)
    {
        Directory.CreateDirectory(folder);
        SharedFolder entered = new(folder);
        while (!entered.TryEnter())
        {
            await Task.Delay(s_pause);
        }

        return entered;
    }

    /// <summary>Lets the others in.</summary>
    public void Tell(string ready)
    {
        string draft = ReadyFile + ".new";
        File.WriteAllText(draft, ready);
        File.Move(draft, ReadyFile, overwrite: true);
    }

    /// <summary>Whether the one that served has ended before those that it served, and this one is to take its place.</summary>
    public bool TryTakeOver()
    {
        _serving ??= Lock("serving", FileAccess.ReadWrite, FileShare.None);
        if (_serving is null)
        {
            return false;
        }

        _served?.Dispose();
        _served = null;
        return true;
    }

    /// <summary>Whether other games of this user would keep the one that serves alive without the game that has started it.</summary>
    public bool HasOthers()
    {
        bool isAlone = TryClose();
        if (isAlone)
        {
            _served?.Dispose();
            _served = null;
        }

        return !isAlone;
    }

    /// <summary>Whether nobody is served any more. Then nobody is let in either.</summary>
    public bool TryClose() => (_served ??= Lock("served", FileAccess.ReadWrite, FileShare.None)) is not null;

    public void Dispose()
    {
        if (_serving is not null)
        {
            File.Delete(ReadyFile);
        }

        _serving?.Dispose();
        _served?.Dispose();
    }

    private bool TryEnter()
    {
        _served = Lock("served", FileAccess.Read, FileShare.Read);
        if (_served is null)
        {
            return false;
        }

        _serving = Lock("serving", FileAccess.ReadWrite, FileShare.None);
        if (_serving is null && File.Exists(ReadyFile))
        {
            Ready = File.ReadAllText(ReadyFile);
            return true;
        }

        _served.Dispose();
        _served = null;
        if (_serving is not null)
        {
            // One that was killed has left it.
            File.Delete(ReadyFile);
        }

        return _serving is not null;
    }

    /// <summary>The system frees a lock when its process ends, however that happens.</summary>
    private FileStream? Lock(string name, FileAccess access, FileShare share)
    {
        try
        {
            return new FileStream(Path.Combine(_folder, name + ".lock"), FileMode.OpenOrCreate, access, share);
        }
        catch (IOException error) when (error.HResult == IsTaken)
        {
            return null;
        }
    }
}
