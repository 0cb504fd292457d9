using System.Text;
using Ko;
using Sideline;
using Sideline.Platform;
using Zanra.Serving;

const string Title = "Street Court";
GameProcess? game = null;
bool hasPlayer = false;
bool hasFailed = false;
LogLevel printed = LogLevel.Error;

// Whatever is said after a failure follows from it, and would only hide the one sentence that helps.
Log.Written += (level, text) =>
{
    if (level >= printed && !hasFailed && game?.Failure is null)
    {
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
    }
};

try
{
    Options options = Options.Read(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help);
        return 0;
    }

    if (options.LogListener is { } listener)
    {
        Zanra.RemoteLogger.Init(listener.Host, listener.Port);
    }

    // Other threads do this while this one starts the engine.
    _ = Task.Run(() => Quorra.ResourceManager.Catalog);
    if (options is { Room: null, HeadlessSeconds: null })
    {
        Window.Prepare();
    }

    hasPlayer = !options.IsTrial && options.Room is null && options.Screen is null;
    printed = options.Printed;
    Log.Info($"The seed is {options.Seed}.");
    if (options.Room is { } room)
    {
        using (game = new GameProcess(options.Seed))
        {
            return Serve(game, room, options.IsTied) is { } reason ? Fail(reason) : 0;
        }
    }

    using (game = new GameProcess(options.Seed, options.DataFolder ?? (options.IsTrial || options.Screen is not null ? null : Folders.OfPlayer())))
    {
        Quorra.ResourceManager.ChosenLanguage = options.Language;
        game.ChooseBackEnd(options.Server, options.IsHost, options.SampleLines, options.UsesTcp);
        LocalUserData.language = options.Language;
        if (FindScene(game, options.Scene) is not { } scene)
        {
            return options.Scene == "?" ? 0 : 2;
        }

        if (options.IsDeveloper)
        {
            DeveloperMode.Begin();
        }

        Zanra.ZanraProfiler.IsWanted = options.IsProfiled;
        DeviceCalls.StartWith(options.Link);
        SchemeMgr.OnRuntimeMethodLoad();
        if (options.Ticket is { } ticket)
        {
            RoomHandOff.Join(RoomFile.Read(File.ReadAllText(ticket)));
        }
        else if (options.Screen is { } screen)
        {
            ScreenVisit.Open(screen, game.PlayUntil);
        }
        else
        {
            Scene.Load(scene);
            if (options.Scene == Options.Beginning)
            {
                game.ExpectBackEnd();
            }
        }

        Play(game, options);
    }

    if (game.Failure is { } failure)
    {
        return Fail(failure);
    }

    int problems = game.Problems.Count;
    return options.IsTrial && problems > 0 ? Fail($"The game met {problems} problem{(problems == 1 ? "" : "s")}.") : 0;
}
catch (Exception error) when (
    error is FormatException or IOException or InvalidOperationException or UnauthorizedAccessException)
{
    return Fail(game?.Failure ?? error.Message);
}

int Fail(string sentence)
{
    // Whoever reads the log on another machine wants to know it too.
    hasFailed = true;
    Log.Error(sentence);
    Console.Error.WriteLine(sentence);
    if (hasPlayer)
    {
        FailureNotice.Show(Title, sentence);
    }

    return 1;
}

// The path of the scene with a name. When there is none, lists those that there are.
static string? FindScene(GameProcess game, string name)
{
    const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;
    string[] scenes = [.. game.Bundles.Manifest.Assets.Where(path => path.EndsWith(".scene", AnyCase))];
    string? scene = scenes.FirstOrDefault(path => Path.GetFileNameWithoutExtension(path).Equals(name, AnyCase));
    if (scene is null)
    {
        string all = string.Join(", ", scenes.Select(Path.GetFileNameWithoutExtension).Order());
        Console.WriteLine($"{(name == "?" ? "" : $"There is no scene \"{name}\". ")}The scenes are: {all}");
    }

    return scene;
}

// Each line of the back end's names one more who comes to watch or, by his number alone, a player who has gone back to the
// lobby. When it has no more to say, it is gone.
static async Task HearBackEnd(Engine engine, ServedMatch match, string room)
{
    using StreamReader input = new(Console.OpenStandardInput());
    while (await input.ReadLineAsync() is { } line)
    {
        if (RoomFile.Seat.ReadLine(line) is { } watcher)
        {
            match.Announce(watcher);
        }
        else if (int.TryParse(line, out int uid))
        {
            match.Dismiss(uid);
        }
    }

    // Nobody is left to tidy away the keys, unless a later back end has done so already.
    if (File.Exists(room))
    {
        File.Delete(room);
    }

    engine.Quit();
}

// Runs the one match of a room, and answers why it has no result, if it has none.
static string? Serve(GameProcess game, string path, bool isTied)
{
    RoomFile room = RoomFile.Read(File.ReadAllText(path));
    File.Delete(RoomFile.ResultPath(path));
    ResultFile? result = null;
    ServedMatch match = ServedMatch.Begin(room);
    if (isTied)
    {
        _ = HearBackEnd(game.Engine, match, path);
    }

    match.Opened += port => Console.WriteLine(room.ReadyLine(port));
    match.Slept += () => Console.WriteLine(RoomFile.SleptLine);
    match.Ended += ended =>
    {
        SafeFile.Write(RoomFile.ResultPath(path), Encoding.UTF8.GetBytes(ended.Write()));
        result = ended;
    };
    game.PlayByWallClock(double.PositiveInfinity);
    return result is not null ? null : game.Failure ?? match.Failure ?? "The match has no result.";
}

static void Play(GameProcess game, Options options)
{
    // A served match and a back end wait for nobody, so a trial cannot hurry through them.
    Action<double> playFor = options is { Ticket: null, Screen: null } ? game.Play : game.PlayByWallClock;
    if (options.HeadlessSeconds is { } seconds)
    {
        playFor(seconds);
        return;
    }

    bool hasSound = options.HasSound && !options.IsTrial;
    using Window window = new(game.Engine, Title, options.Width, options.Height, game.InterfaceLook, hasSound);
    if (options.Pictures.Count == 0)
    {
        if (!options.HasSize)
        {
            window.FitDisplay();
        }

        window.Run();
        return;
    }

    double begin = game.Engine.Clock.Real;
    foreach ((string file, double second) in options.Pictures.OrderBy(picture => picture.Second))
    {
        playFor(begin + second - game.Engine.Clock.Real);
        if (game.Failure is null)
        {
            window.TakePicture(file);
        }
    }
}
