using System.Globalization;
using Sideline;

namespace Zanra;

/// <summary>
/// Sends a copy of every line of the log to a developer's machine, as plain text: only the command line starts it.
/// </summary>
[Unpatchable]
public sealed class RemoteLogger : IDisposable
{
    [KeptBetweenGames]
    private static RemoteLogger? s_instant;

    private readonly RemoteLogChannel remoteLogChannel;

    public RemoteLogger(string address, int port)
    {
        remoteLogChannel = new RemoteLogChannel(address, port);
        Log.Written += LogFormat;
    }

    /// <summary>Sends the log there from now on, and nowhere else.</summary>
    public static void Init(string address, int port)
    {
        if (s_instant is null)
        {
            AppDomain.CurrentDomain.ProcessExit += static (_, _) => s_instant?.Dispose();
        }

        s_instant?.Dispose();
        s_instant = new RemoteLogger(address, port);
    }

    public void Dispose()
    {
        Log.Written -= LogFormat;
        remoteLogChannel.Dispose();
    }

    private void LogFormat(LogLevel level, string text) => remoteLogChannel.Push(string.Create(
        CultureInfo.InvariantCulture,
        $"{Sideline.Calendar.Now:yyyy-MM-dd H:mm:ss ffffff} [{(level == LogLevel.Info ? "Log" : level)}] :{text}"));
}
