using System.Buffers;
using System.Net;
using System.Threading.Channels;
using Microsoft.AspNetCore.Connections;

namespace BackEnd;

/// <summary>
/// One client's socket. Sending never waits: a client who has too much kept for him, because he doesn't read or asks for
/// too much, loses his connection.
/// </summary>
public sealed class Connection
{
    /// <summary>Bytes that may be kept for a client. Who reads what he asks for never comes near it.</summary>
    private const int MostKept = 4 << 20;

    private readonly ConnectionContext _socket;
    private readonly Channel<(ushort Key, string Text)> _unsent
        = Channel.CreateUnbounded<(ushort, string)>(new UnboundedChannelOptions { SingleReader = true });

    private readonly TaskCompletionSource _written = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private int _kept;
    private int _heard;
    private int _told;

    internal Connection(ConnectionContext socket)
    {
        _socket = socket;
        Address = AddressOf(socket.RemoteEndPoint);
        CalledAddress = (socket.LocalEndPoint as IPEndPoint)?.Address ?? IPAddress.Loopback;
    }

    public IPAddress Address { get; }

    /// <summary>The one of this machine's addresses that the client is known to reach.</summary>
    public IPAddress CalledAddress { get; }

    /// <summary>Who is logged in over this connection, if it is one of the function port.</summary>
    public Player? Player { get; internal set; }

    /// <summary>The client reads Chinese, as its last request said.</summary>
    public bool ReadsChinese { get; internal set; }

    /// <summary>The bytes of his messages that are dealt with.</summary>
    public int Heard => Volatile.Read(ref _heard);

    /// <summary>How many messages he was sent, or will be at once.</summary>
    public int Told => Volatile.Read(ref _told);

    internal static IPAddress AddressOf(EndPoint? end) => (end as IPEndPoint)?.Address ?? IPAddress.None;

    internal void Send(ushort key, string text)
    {
        Keep(SizeOf(text));
        if (_unsent.Writer.TryWrite((key, text)))
        {
            Interlocked.Increment(ref _told);
        }
        else
        {
            // It has been told that this is the end.
            Keep(-SizeOf(text));
        }
    }

    /// <summary>A message of so many bytes is dealt with.</summary>
    internal void Hear(int bytes) => Interlocked.Add(ref _heard, bytes);

    /// <summary>Counts bytes that are kept for this client, or with a minus sign that are no more.</summary>
    internal void Keep(int bytes)
    {
        if (Interlocked.Add(ref _kept, bytes) > MostKept)
        {
            _socket.Abort();
        }
    }

    /// <summary>Sends nothing more, and returns when all that was sent is on its way, or the connection has ended.</summary>
    internal Task Finish()
    {
        _unsent.Writer.TryComplete();
        return _written.Task;
    }

    /// <summary>
    /// Writes what is sent until the connection ends. Packing is done here, where it keeps nobody waiting.
    /// </summary>
    internal async Task WriteFrames(Func<ushort, string, byte[]> frame, CancellationToken end)
    {
        try
        {
            await foreach ((ushort key, string text) in _unsent.Reader.ReadAllAsync(end))
            {
                _socket.Transport.Output.Write(frame(key, text));
                await _socket.Transport.Output.FlushAsync(end);
                Keep(-SizeOf(text));
            }

            // A flush only hands it over. The socket closes when it has sent all.
            await _socket.Transport.Output.CompleteAsync();
            using CancellationTokenSource over
                = CancellationTokenSource.CreateLinkedTokenSource(end, _socket.ConnectionClosed);
            await Task.Delay(Timeout.Infinite, over.Token);
        }
        finally
        {
            _written.TrySetResult();
        }
    }

    /// <summary>Even an empty text takes its place in a list.</summary>
    private static int SizeOf(string text) => 64 + (sizeof(char) * text.Length);
}
