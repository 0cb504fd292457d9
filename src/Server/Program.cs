using BackEnd;

// Whoever started the back end reads its output until it is ready, and ends it by closing its input.
try
{
    ServerOptions options = ServerOptions.Read(args);

    // A check of many accounts takes minutes when the system has yet to read them all from the disk.
    await using Timer checking = new(
        _ => Console.WriteLine("checking"), null, TimeSpan.FromSeconds(2), TimeSpan.FromSeconds(5));
    using SharedFolder folder = await SharedFolder.Enter(options.Folder);
    BackEndServer? serving = null;
    Task ended = HearGame(() => serving is null || folder.HasOthers()
        ? []
        : serving.World.Act(() => serving.World.Players.All.Select(player => player.Uid).ToArray()));
    if (folder.Ready is { } other)
    {
        string[] ports = other.Split(' ');
        if (options.WebPort != 0 && ports[1] != $"{options.WebPort}")
        {
            throw new IOException("Another game of yours is running without --host: close it first.");
        }

        await checking.DisposeAsync();
        Console.WriteLine(other);
        while (!folder.TryTakeOver())
        {
            if (await Task.WhenAny(ended, Task.Delay(TimeSpan.FromSeconds(0.5))) == ended)
            {
                return 0;
            }
        }

        // That one was stopped while its players here play on: they connect again to the ports that they know.
        options = options with
        {
            WebPort = int.Parse(ports[1]),
            FunctionPort = int.Parse(ports[2]),
            ChatPort = int.Parse(ports[3]),
        };
    }

    await using BackEndServer server = serving = await BackEndServer.Start(options);
    await checking.DisposeAsync();
    string ready = $"ready {server.WebPort} {server.FunctionPort} {server.ChatPort} {server.PublicKey}";
    folder.Tell(ready);
    if (folder.Ready is null)
    {
        Console.WriteLine(ready);
    }

    await Task.WhenAny(ended, Task.Delay(-1, server.Stopping));
    if (!server.Stopping.IsCancellationRequested && !folder.TryClose())
    {
        Console.WriteLine("shared");
        while (!server.Stopping.IsCancellationRequested && !folder.TryClose())
        {
            await Task.Delay(TimeSpan.FromSeconds(1));
        }
    }

    return 0;
}
catch (Exception error) when (
    error is FormatException or IOException or InvalidDataException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

// The game asks with any line who would be left without a server if it ended, and gets their accounts.
static async Task HearGame(Func<int[]> players)
{
    using StreamReader input = new(Console.OpenStandardInput());
    while (await input.ReadLineAsync() is not null)
    {
        Console.WriteLine(string.Join(' ', players()));
    }
}
