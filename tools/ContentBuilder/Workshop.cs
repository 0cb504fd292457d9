using System.Security.Cryptography;
using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>Runs the producers' jobs and keeps their results in a folder, so that a job runs once for the same inputs.</summary>
internal sealed class Workshop(string folder)
{
    /// <summary>Replaces the producers' files by what they made.</summary>
    public (ContentFolder Content, IReadOnlyList<Mistake> Mistakes) Run(ContentFolder content, IReadOnlyList<IProducer> producers)
    {
        (IProducer Producer, Job Job)[] jobs =
        [
            .. producers.SelectMany(producer => producer
                .Plan([.. content.Files.Where(file => producer.Takes(file.Path))])
                .Select(job => (producer, job))),
        ];
        Directory.CreateDirectory(folder);
        KeptWork[] works = [.. jobs.Select(job => new KeptWork(folder, job.Job, KeyOf(job.Producer, job.Job)))];
        Parallel.ForEach(works, work => work.DoIfNeeded());
        foreach (string old in Directory.GetFiles(folder).Except(works.SelectMany(work => work.Files)))
        {
            File.Delete(old);
        }

        IEnumerable<SourceFile> authored = content.Files.Where(file => !producers.Any(producer => producer.Takes(file.Path)));
        IEnumerable<SourceFile> made = works.SelectMany(work => work.Assets);
        return (new ContentFolder(authored.Concat(made)), [.. works.SelectMany(work => work.Mistakes)]);
    }

    private static string KeyOf(IProducer producer, Job job)
    {
        string all = string.Join('\n', [producer.GetType().Name, producer.Version, .. job.Inputs.Select(file => $"{file.Path} {file.Hash}")]);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(all)), 0, 12);
    }
}
