namespace Sideline.ContentBuilder;

/// <summary>
/// The result of one job in a folder: the assets in one file and the list of them in another. A build that changes
/// nothing reads only the lists.
/// </summary>
internal sealed class KeptWork(string folder, Job job, string key)
{
    private const char Separator = '|';

    private readonly string _file = Path.Combine(folder, $"{job.Name}-{key}");
    private readonly Lock _lock = new();
    private Dictionary<string, byte[]>? _contents;

    /// <summary>Whose result this is.</summary>
    public Job Job => job;

    /// <summary>What the job made.</summary>
    public IReadOnlyList<SourceFile> Assets { get; private set; } = [];

    /// <summary>What is wrong with its inputs.</summary>
    public IReadOnlyList<Mistake> Mistakes { get; private set; } = [];

    private string ListFile => _file + ".list";

    /// <summary>Takes the result from the folder. False when no build has made it yet.</summary>
    public bool TryTakeKept()
    {
        FileInfo list = new(ListFile);
        if (!list.Exists || !File.Exists(_file))
        {
            return false;
        }

        // The date says when a result was last used, to the day.
        if (list.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-1))
        {
            File.SetLastWriteTimeUtc(_file, DateTime.UtcNow);
            File.SetLastWriteTimeUtc(ListFile, DateTime.UtcNow);
        }

        Assets =
            [.. File.ReadLines(ListFile).Select(line => line.Split(Separator))
                .Select(parts => AsFile(parts[0], parts[1]))];
        return true;
    }

    /// <summary>Does the job, or waits for another build that is doing it just now.</summary>
    public void Make()
    {
        using Mutex turn = new($"made-{job.Name}-{key}", new NamedWaitHandleOptions { CurrentSessionOnly = false });
        try
        {
            turn.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // The other build was ended, and the job is ours.
        }

        try
        {
            if (!TryTakeKept())
            {
                Do();
                TryTakeKept();
            }
        }
        finally
        {
            turn.ReleaseMutex();
        }
    }

    private SourceFile AsFile(string kind, string path)
        => new(path, $"{key} {path}", () => ContentOf(path)) { MadeKind = kind };

    private void Do()
    {
        Production production = job.Make();
        foreach (string remark in production.Remarks)
        {
            Console.WriteLine(remark);
        }

        Mistakes = production.Mistakes;
        if (Mistakes.Count == 0)
        {
            SafeFile.Write(_file, BundleFile.Pack(production.Assets), survivesPowerCut: false);
            string list = string.Concat(production.Assets.Select(asset => $"{asset.Kind}{Separator}{asset.Path}\n"));
            SafeFile.Write(ListFile, System.Text.Encoding.UTF8.GetBytes(list), survivesPowerCut: false);
        }
    }

    private byte[] ContentOf(string path)
    {
        lock (_lock)
        {
            return (_contents ??= Read())[path];
        }
    }

    private Dictionary<string, byte[]> Read()
    {
        try
        {
            return BundleFile.Unpack(_file).ToDictionary(item => item.Path, item => item.Bytes.ToArray());
        }
        catch (BundleException)
        {
            // A damaged result is made again.
            Do();
            return BundleFile.Unpack(_file).ToDictionary(item => item.Path, item => item.Bytes.ToArray());
        }
    }
}
