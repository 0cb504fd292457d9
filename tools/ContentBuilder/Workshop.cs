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
        Production[] results = new Production[jobs.Length];
        string[] kept = new string[jobs.Length];
        Parallel.For(0, jobs.Length, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            kept[i] = $"{jobs[i].Job.Name}-{KeyOf(jobs[i].Producer, jobs[i].Job)}";
            results[i] = Load(kept[i]) ?? Make(jobs[i].Job, kept[i]);
        });

        foreach (string old in Directory.GetFiles(folder).Select(Path.GetFileName).OfType<string>().Except(kept))
        {
            File.Delete(Path.Combine(folder, old));
        }

        IEnumerable<SourceFile> authored = content.Files.Where(file => !producers.Any(producer => producer.Takes(file.Path)));
        IEnumerable<SourceFile> made = results.SelectMany(result => result.Assets).Select(AsFile);
        return (new ContentFolder(authored.Concat(made)), [.. results.SelectMany(result => result.Mistakes)]);
    }

    private static SourceFile AsFile(BundleItem item)
    {
        byte[] bytes = item.Bytes.ToArray();
        return new SourceFile(item.Path, bytes, Convert.ToHexString(SHA256.HashData(bytes))) { MadeKind = item.Kind };
    }

    private static string KeyOf(IProducer producer, Job job)
    {
        string all = string.Join('\n', [producer.GetType().Name, producer.Version, .. job.Inputs.Select(file => $"{file.Path} {file.Hash}")]);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(all)), 0, 12);
    }

    private Production? Load(string name)
    {
        string file = Path.Combine(folder, name);
        if (!File.Exists(file))
        {
            return null;
        }

        try
        {
            Production production = new();
            production.Assets.AddRange(BundleFile.Unpack(file));
            return production;
        }
        catch (BundleException)
        {
            return null;
        }
    }

    private Production Make(Job job, string name)
    {
        Production production = job.Make();
        foreach (string remark in production.Remarks)
        {
            Console.WriteLine(remark);
        }

        if (production.Mistakes.Count == 0)
        {
            SafeFile.Write(Path.Combine(folder, name), BundleFile.Pack(production.Assets), survivesPowerCut: false);
        }

        return production;
    }
}
