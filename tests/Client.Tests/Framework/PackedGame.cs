using System.Text;
using Sideline;

/// <summary>The client's services on bundles that a test packs itself.</summary>
public sealed class PackedGame : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("bundles").FullName;
    private readonly List<BundleEntry> _entries = [];

    public PackedGame()
    {
        Engine = GameProcess.StartEngine();
        Engine.ContentFolder = _folder;
        Log.Written += Hear;
    }

    public Engine Engine { get; }

    /// <summary>What was written to the log.</summary>
    public List<string> Lines { get; } = [];

    public string FileOf(string bundle) => Path.Combine(_folder, bundle);

    /// <summary>Packs texts into the bundle at a path.</summary>
    public PackedGame Texts(string path, params (string Path, string Text)[] texts)
        => Pack(path, [],
            [.. texts.Select(text => new BundleItem(text.Path, AssetKinds.Text, Encoding.UTF8.GetBytes(text.Text)))]);

    /// <summary>Packs a text into a bundle of its own, which may need others.</summary>
    public PackedGame Text(string path, string text, params string[] needs)
        => Pack(path, needs, [new BundleItem(path, AssetKinds.Text, Encoding.UTF8.GetBytes(text))]);

    /// <summary>Packs a silent sound into a bundle of its own.</summary>
    public PackedGame Sound(string path, double seconds)
        => Pack(path, [], [new BundleItem(path, SoundClip.AssetKind, SoundClip.Pack(".wav", seconds, []))]);

    /// <summary>Starts the services.</summary>
    public PackedGame Start()
    {
        File.WriteAllBytes(FileOf(Manifest.FileName), new Manifest(_entries).ToFile());
        AppFacade.Instance.StartUp();
        return this;
    }

    /// <summary>Plays so many seconds of the game.</summary>
    public void Run(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--)
        {
            Engine.Step();
        }
    }

    /// <summary>Plays until something has happened that takes real time.</summary>
    public void RunUntil(Func<bool> condition)
    {
        for (int i = 0; i < 60_000 && !condition(); i++)
        {
            Engine.Step();
            Thread.Sleep(1);
        }

        Assert.True(condition(), string.Join('\n', Lines));
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        Engine.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private PackedGame Pack(string path, string[] needs, BundleItem[] items)
    {
        string name = path.ToLowerInvariant() + ".bd";
        Directory.CreateDirectory(Path.GetDirectoryName(FileOf(name))!);
        File.WriteAllBytes(FileOf(name), BundleFile.Pack(items));
        _entries.Add(new BundleEntry(name, "", needs, [.. items.Select(item => item.Path)]));
        return this;
    }

    private void Hear(LogLevel level, string text)
    {
        lock (Lines)
        {
            Lines.Add(text);
        }
    }
}
