using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace LogListening;

/// <summary>
/// Gives each game that connects a number, by which it is known when it comes back, and hands on the lines of its log.
/// </summary>
public sealed class Listener : IDisposable
{
    private readonly TcpListener _door;
    private readonly Action<int, string> _heard;
    private int _games;

    public Listener(int port, Action<int, string> heard)
    {
        _heard = heard;
        _door = new TcpListener(IPAddress.Any, port);
        _door.Start();
        _ = Receive();
    }

    /// <summary>Where it listens, also if it was left to the system.</summary>
    public int Port => ((IPEndPoint)_door.LocalEndpoint).Port;

    public void Dispose() => _door.Dispose();

    private static async Task<string> ReadFrame(NetworkStream stream)
    {
        byte[] length = new byte[2];
        await stream.ReadExactlyAsync(length);
        byte[] words = new byte[BinaryPrimitives.ReadUInt16BigEndian(length)];
        await stream.ReadExactlyAsync(words);
        return Encoding.UTF8.GetString(words);
    }

    private async Task Receive()
    {
        try
        {
            while (true)
            {
                _ = Hear(await _door.AcceptTcpClientAsync());
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The door was closed.
        }
    }

    private async Task Hear(TcpClient game)
    {
        using (game)
        {
            try
            {
                NetworkStream stream = game.GetStream();
                int known = int.Parse(await ReadFrame(stream));
                int number = known >= 0 ? known : Interlocked.Increment(ref _games);
                for (int last = _games; last < number; last = _games)
                {
                    // It had its number before this listener was started again.
                    Interlocked.CompareExchange(ref _games, number, last);
                }

                byte[] words = Encoding.UTF8.GetBytes($"{number}");
                await stream.WriteAsync((byte[])[0, (byte)words.Length, .. words]);
                while (true)
                {
                    _heard(number, await ReadFrame(stream));
                }
            }
            catch (Exception error) when (error is IOException or FormatException)
            {
                // The game has ended, or it was none.
            }
        }
    }
}
