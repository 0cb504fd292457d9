using Sideline;
using Sideline.Platform;

/// <summary>
/// One running game with its engine and assets, with or without a window: the program, a test, a training run.
/// </summary>
public sealed class GameProcess : IDisposable
{
    private const string BundleFolderSetting = "GAME_BUNDLES";

    private readonly CancellationTokenSource _leaving = new();
    private OwnBackEnd? _backEnd;

    /// <summary>
    /// Starts an engine on the built content. The same seed gives the same match. Without a folder, nothing that the
    /// game writes outlives it.
    /// </summary>
    public GameProcess(ulong seed = 1, string? dataFolder = null)
    {
        Engine = StartEngine();
        if (dataFolder is not null)
        {
            Engine.DataFolder = dataFolder;
        }

        Engine.PlayChance.Seed(seed);
        Engine.ShowChance.Seed(seed + 1);
        Engine.ProblemFound += Report;
        if (Environment.GetEnvironmentVariable(BundleFolderSetting) is { Length: > 0 } named)
        {
            Engine.ContentFolder = named;
        }

        AppFacade.Instance.StartUp();
        Engine.Words = Localization.Localize;
        Bundles = Engine.Assets as BundleLibrary ?? throw new IOException(Failure ??
            $"The game's content is not built: run ./play, or name its folder in {BundleFolderSetting}.");
        if (Bundles.Load<TextAsset>("Assets/Game/input.txt") is { } map)
        {
            Engine.Input.Map = InputMap.Read(map.Text, "input.txt");
        }

        JoypadManager.Setup();
    }

    /// <summary>What moves everything.</summary>
    public Engine Engine { get; }

    /// <summary>Where every asset comes from.</summary>
    public BundleLibrary Bundles { get; }

    /// <summary>How the interface looks, for a window.</summary>
    public InterfaceData InterfaceLook => new(Text("Interface/style.txt"), Text("Interface/icons.txt"));

    /// <summary>Problems that were reported so far, for whoever wants none.</summary>
    public List<Problem> Problems { get; } = [];

    /// <summary>
    /// The sentence that names a file which the game cannot do without and cannot read, or none. The engine quits then.
    /// </summary>
    public string? Failure { get; private set; }

    /// <summary>An engine for a new game, in which nothing is left of the games that this process ran before.</summary>
    public static Engine StartEngine()
    {
        ResetStatics();
        return new Engine();
    }

    /// <summary>Puts every static field of the game and of the engine back to how the process began.</summary>
    public static void ResetStatics()
    {
        StaticState.Reset();
        Sideline.Log.ForgetWarnings();
        Sideline.Log.IsOn = true;
        Calendar.Source = TimeProvider.System;
        Network.Reset();
    }

    /// <summary>
    /// Says which back end the game talks to. Without another's it starts its own: now if others are to join, else only when
    /// somebody asks for its address.
    /// </summary>
    public void ChooseBackEnd(BackEndAddress? other, bool isHost = false, int? sampleLines = null, bool usesTcp = false)
    {
        BackEndAddress.Chosen = new Lazy<BackEndAddress?>(() => other ?? StartBackEnd(isHost, sampleLines, usesTcp));
        if (isHost)
        {
            ExpectBackEnd();
        }
    }

    /// <summary>Has the back end start while the game does something else, for whoever will soon ask for it.</summary>
    public void ExpectBackEnd() => BackEndAddress.Coming = Task.Run(() => BackEndAddress.Chosen?.Value);

    /// <summary>Plays so many seconds of headless frames.</summary>
    public void Play(double seconds)
    {
        for (int left = (int)Math.Round(seconds * 60); left > 0 && !Engine.IsQuitting; left--)
        {
            Engine.Step();
        }
    }

    /// <summary>Plays headless frames until something holds that the back end has a share in.</summary>
    /// <exception cref="InvalidOperationException">It did not come, or a problem did.</exception>
    public void PlayUntil(Func<bool> holds, string what)
    {
        const int QuickFrames = 4 * 60;
        const int MostFrames = 40 * 60;
        for (int frame = 0; !holds(); frame++)
        {
            if (frame == MostFrames || Problems.Count > 0 || Engine.IsQuitting)
            {
                throw new InvalidOperationException($"The game did not get to {what}.");
            }

            if (frame > QuickFrames)
            {
                Engine.AwaitAnswer();
            }

            Engine.Step();
        }
    }

    /// <summary>
    /// Plays headless frames as fast as time passes for everybody else, for so many seconds or until the game quits.
    /// </summary>
    public void PlayByWallClock(double seconds)
    {
        const double Frame = 1.0 / 60;
        const double LongestCatchUp = 0.25;
        Engine.KeepsToWallClock = false;
        double begin = MachineClock.Seconds;
        for (double due = begin; MachineClock.Seconds - begin < seconds && !Engine.IsQuitting;)
        {
            Engine.Step(Frame);
            due += Frame;
            double missed = Math.Max(0, MachineClock.Seconds - LongestCatchUp - due);
            Engine.Clock.Miss(missed);
            due += missed;
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, due - MachineClock.Seconds)));
        }
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        _leaving.Cancel();

        // If it fails, whoever asked for its address was told why.
        Task.WaitAny(BackEndAddress.Coming);
        _backEnd?.Dispose();
        Zanra.AIDataCollector.AwaitZipping();
        Engine.Dispose();
    }

    private BackEndAddress? StartBackEnd(bool isHost, int? sampleLines, bool usesTcp)
    {
        try
        {
            OwnBackEnd server = _backEnd = new(
                Path.Combine(Engine.DataFolder, "server"), isHost, sampleLines, usesTcp, _leaving.Token);
            Engine.MayEnd = () => HostsFarewell.MayEnd(server);
            if (isHost)
            {
                Console.WriteLine($"Others can join you with: ./play --server {OwnBackEnd.AddressOnNetwork()}");
            }

            return _backEnd.Address;
        }
        catch (IOException error)
        {
            Failure ??= _leaving.IsCancellationRequested ? null : error.Message;
            Engine.Quit();
            return null;
        }
    }

    private TextAsset Text(string path)
        => Bundles.Load<TextAsset>(path) ?? throw new FileNotFoundException($"The content lacks \"{path}\".");

    private void Report(Problem problem)
    {
        Problems.Add(problem);
        if (problem.Error is BundleException broken && !HoldsOnlySounds(broken.File))
        {
            Failure ??= broken.Message;
            Engine.Quit();
        }

        // Whatever goes wrong after a failure follows from it, and would only hide it.
        if (Failure is not null)
        {
            return;
        }

        if (problem.Error is null or BundleException)
        {
            Log.Error(problem.Text);
        }
        else
        {
            Sideline.Log.Exception($"{problem.Text}\n{problem.Error}");
        }
    }

    /// <summary>Sound is the one thing that the game can go on without.</summary>
    private bool HoldsOnlySounds(string bundleFile) => Engine.Assets is BundleLibrary library
        && library.Manifest.Bundles.Any(bundle => bundleFile.EndsWith(bundle.Name, StringComparison.Ordinal)
            && bundle.Assets.All(asset => Path.GetExtension(asset) is ".wav" or ".ogg"));
}
