using System.Buffers;
using System.Net;
using System.Threading.Channels;
using Microsoft.AspNetCore.Connections;

namespace BackEnd;

/// <summary>One client's socket. Sending never waits: a client that stops reading loses its connection.</summary>
public sealed class Connection
{
    private const int MostUnsentFrames = 512;

    private readonly ConnectionContext _socket;
    private readonly Channel<(ushort Key, string Text)> _unsent = Channel.CreateBounded<(ushort, string)>(
        new BoundedChannelOptions(MostUnsentFrames) { SingleReader = true });

    private readonly TaskCompletionSource _written = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private volatile bool _isFinished;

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

    internal static IPAddress AddressOf(EndPoint? end) => (end as IPEndPoint)?.Address ?? IPAddress.None;

    internal void Send(ushort key, string text)
    {
        if (!_unsent.Writer.TryWrite((key, text)) && !_isFinished)
        {
            _socket.Abort();
        }
    }

    /// <summary>Sends nothing more, and returns when all that was sent is on its way, or the connection has ended.</summary>
    internal Task Finish()
    {
        _isFinished = true;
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
            }
        }
        finally
        {
            _written.TrySetResult();
        }
    }
}
