using System.Diagnostics;
using System.Net.Sockets;

namespace Sideline;

public static partial class Network
{
    /// <summary>
    /// The seconds in which a host accepts a connection, which is one way there and back; all of the patience when it
    /// does not. It is measured beside the game, so that slow frames do not count.
    /// </summary>
    public static Task<double> MeasureRoundTrip(string host, int port, double patience) => Task.Run(async () =>
    {
        using CancellationTokenSource end = new(TimeSpan.FromSeconds(patience));
        using TcpClient line = new();
        long start = Stopwatch.GetTimestamp();
        try
        {
            await line.ConnectAsync(host, port, end.Token);
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        }
        catch (Exception error) when (error is SocketException or OperationCanceledException or ArgumentException)
        {
            return patience;
        }
    });
}
