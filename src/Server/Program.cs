using BackEnd;

// Whoever started the back end reads its first line of output, and ends it by closing its input.
try
{
    ServerOptions options = ServerOptions.Read(args);
    using SharedFolder folder = await SharedFolder.Enter(options.Folder);
    Task ended = Console.OpenStandardInput().CopyToAsync(Stream.Null);
    if (folder.Ready is { } ready)
    {
        if (options.WebPort != 0 && !ready.StartsWith($"ready {options.WebPort} ", StringComparison.Ordinal))
        {
            throw new IOException("Another game of yours is running without --host: close it first.");
        }

        Console.WriteLine(ready);
        await ended;
        return 0;
    }

    await using BackEndServer server = await BackEndServer.Start(options);
    ready = $"ready {server.WebPort} {server.FunctionPort} {server.ChatPort} {server.PublicKey}";
    folder.Tell(ready);
    Console.WriteLine(ready);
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
