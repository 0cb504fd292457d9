using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>
/// Runs the producers' jobs and keeps their results in a folder, so that a job runs once for the same inputs. Any
/// number of checkouts may use one folder at the same time: a result is named after all that decided it, and never
/// changes.
/// </summary>
internal sealed class Workshop(string folder, Action<int, int, Job>? progress)
{
    private static readonly TimeSpan s_keptUnused = TimeSpan.FromDays(7);

    /// <summary>Replaces the producers' files by what they made.</summary>
    public (ContentFolder Content, IReadOnlyList<Mistake> Mistakes) Run(
        ContentFolder content, IReadOnlyList<IProducer> producers)
    {
        KeptWork[] works = [.. producers.SelectMany(producer => Plan(producer, content))];
        Directory.CreateDirectory(folder);
        KeptWork[] missing = [.. works.Where(work => !work.TryTakeKept())];
        if (missing.Length > 0)
        {
            Make(missing);
            ThrowOutUnused();
        }

        IEnumerable<SourceFile> authored =
            content.Files.Where(file => !producers.Any(producer => producer.Takes(file.Path)));
        IEnumerable<SourceFile> made = works.SelectMany(work => work.Assets);
        return (new ContentFolder(authored.Concat(made)), [.. works.SelectMany(work => work.Mistakes)]);
    }

    private static string KeyOf(string code, Job job)
    {
        string all = string.Join('\n', [code, .. job.Inputs.Select(file => $"{file.Path} {file.Hash}")]);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(all)), 0, 12);
    }

    private IEnumerable<KeptWork> Plan(IProducer producer, ContentFolder content)
    {
        string code = $"{ReachedCode.StateOf(producer.GetType())} {producer.Version}";
        return producer.Plan([.. content.Files.Where(file => producer.Reads(file.Path))])
            .Select(job => new KeptWork(folder, job, KeyOf(code, job)));
    }

    private void Make(KeptWork[] works)
    {
        int done = 0;
        Lock counting = new();
        ParallelOptions cores = new() { MaxDegreeOfParallelism = Environment.ProcessorCount };

        // One at a time: jobs take from milliseconds to half a minute.
        Parallel.ForEach(Partitioner.Create(works, EnumerablePartitionerOptions.NoBuffering), cores, work =>
        {
            work.Make();
            lock (counting)
            {
                progress?.Invoke(++done, works.Length, work.Job);
            }
        });
    }

    private void ThrowOutUnused()
    {
        DateTime limit = DateTime.UtcNow - s_keptUnused;
        foreach (FileInfo file in new DirectoryInfo(folder).EnumerateFiles()
            .Where(file => file.LastWriteTimeUtc < limit))
        {
            file.Delete();
        }
    }
}
