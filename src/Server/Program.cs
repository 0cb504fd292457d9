using BackEnd;

// Whoever started the back end reads its one line of output, and ends it by closing its input.
try
{
    await using BackEndServer server = await BackEndServer.Start(ServerOptions.Read(args));
    Console.WriteLine($"ready {server.WebPort} {server.FunctionPort} {server.ChatPort} {server.PublicKey}");
    await Task.WhenAny(Console.OpenStandardInput().CopyToAsync(Stream.Null), Task.Delay(-1, server.Stopping));
    return 0;
}
catch (Exception error) when (
    error is FormatException or IOException or InvalidDataException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
