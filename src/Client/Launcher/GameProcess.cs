using Sideline;

/// <summary>One running game with its engine and assets, with or without a window: the program, a test, a training run.</summary>
public sealed class GameProcess : IDisposable
{
    private const string BundleFolderSetting = "GAME_BUNDLES";

    /// <summary>Starts an engine on the built content. The same seed gives the same match.</summary>
    public GameProcess(ulong seed = 1)
    {
        Engine = new Engine();
        Engine.PlayChance.Seed(seed);
        Engine.ProblemFound += Report;
        Bundles = new BundleLibrary(new ComponentCatalog(typeof(GameProcess).Assembly), FindBundles());
        Engine.Assets = Bundles;
        if (Bundles.Load<TextAsset>("Assets/Game/input.txt") is { } map)
        {
            Engine.Input.Map = InputMap.Read(map.Text, "input.txt");
        }
    }

    /// <summary>What moves everything.</summary>
    public Engine Engine { get; }

    /// <summary>Where every asset comes from.</summary>
    public BundleLibrary Bundles { get; }

    /// <summary>Problems that were reported so far, for whoever wants none.</summary>
    public List<Problem> Problems { get; } = [];

    /// <summary>Plays so many seconds of headless frames.</summary>
    public void Play(double seconds)
    {
        for (int left = (int)Math.Round(seconds * 60); left > 0 && !Engine.IsQuitting; left--)
        {
            Engine.Step();
        }
    }

    /// <inheritdoc/>
    public void Dispose() => Engine.Dispose();

    /// <summary>The folder that the content build fills: named by a setting, or found above the program.</summary>
    private static string FindBundles()
    {
        if (Environment.GetEnvironmentVariable(BundleFolderSetting) is { Length: > 0 } named)
        {
            return named;
        }

        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string bundles = Path.Combine(folder.FullName, "build", "bundles");
            if (File.Exists(Path.Combine(bundles, Manifest.FileName)))
            {
                return bundles;
            }
        }

        throw new DirectoryNotFoundException(
            $"The game's content is not built: run ./play, or name its folder in {BundleFolderSetting}.");
    }

    private void Report(Problem problem)
    {
        Problems.Add(problem);
        Log.Error(problem.Error is null ? problem.Text : $"{problem.Text}\n{problem.Error}");
    }
}
