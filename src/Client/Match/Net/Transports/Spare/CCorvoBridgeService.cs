using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Threading.Channels;
using Sideline;
using Zanra;
using Zanra.Network;

namespace CorvoBridge;

/// <summary>
/// A socket that is read and written beside the game. What arrives begins with its whole length, low byte first, which
/// is not how the frames that leave are measured.
/// </summary>
public sealed class CCorvoBridgeService : Component
{
    /// <summary>Length, packet ID and channel.</summary>
    public const int HEADERSIZE = 6;

    /// <summary>A longer message closes the link.</summary>
    public const int LongestMessage = 1024;

    private readonly ConcurrentQueue<Action> _news = [];
    private Peer? _peer;

    /// <summary>Told on the game's thread when the link has come up (true) or gone (false).</summary>
    public event Action<bool>? StatusChanged;

    /// <summary>Told on the game's thread of every message, which stays for <see cref="Read"/>.</summary>
    public event Action? MessageArrived;

    public bool is_connected => _peer is { IsOpen: true };

    /// <summary>Begins to connect, in place of whatever link there is.</summary>
    public void connect(string host, int port)
    {
        Disconnect();
        _peer = new Peer(this);
        _ = _peer.Run(host, port);
    }

    /// <summary>Queues a frame.</summary>
    public void send(ReadOnlySpan<byte> frame) => _peer?.Outgoing.Writer.TryWrite(frame.ToArray());

    /// <summary>Takes the earliest packet with this ID on the channel, if there is one.</summary>
    public Packet? Read(uint channel, PacketID messageID) => _peer?.Pool.PopFirst(channel, messageID);

    /// <summary>Ends the link and forgets what it has brought; false if there was none.</summary>
    public bool Disconnect()
    {
        bool wasConnected = is_connected;
        _peer?.Close();
        _peer = null;
        return wasConnected;
    }

    protected override void OnFrame()
    {
        while (_news.TryDequeue(out Action? tell))
        {
            tell();
        }
    }

    protected override void OnDestroyed() => Disconnect();

    /// <summary>One attempt and the link that comes of it.</summary>
    private sealed class Peer(CCorvoBridgeService service)
    {
        private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp)
        {
            NoDelay = true,
        };

        private volatile bool _isOpen;

        public bool IsOpen => _isOpen;

        public Channel<byte[]> Outgoing { get; } = Channel.CreateUnbounded<byte[]>();

        public PacketPool Pool { get; } = new();

        public void Close()
        {
            Outgoing.Writer.TryComplete();
            _socket.Dispose();
        }

        public async Task Run(string host, int port)
        {
            try
            {
                await _socket.ConnectAsync(host, port).ConfigureAwait(false);
                NetworkStream stream = new(_socket);
                SetOpen(true);
                await await Task.WhenAny(ReadOn(stream), WriteOn(stream)).ConfigureAwait(false);
            }
            catch (Exception error) when (
                error is SocketException or IOException or ArgumentException or ObjectDisposedException)
            {
                // The link has ended, or never began.
            }

            Close();
            SetOpen(false);
        }

        private void SetOpen(bool isOpen)
        {
            if (_isOpen != isOpen)
            {
                _isOpen = isOpen;
                service._news.Enqueue(() => service.StatusChanged?.Invoke(isOpen));
            }
        }

        private async Task WriteOn(Stream stream)
        {
            await foreach (byte[] frame in Outgoing.Reader.ReadAllAsync().ConfigureAwait(false))
            {
                await stream.WriteAsync(frame).ConfigureAwait(false);
            }
        }

        private async Task ReadOn(Stream stream)
        {
            byte[] message = new byte[LongestMessage];
            while (true)
            {
                await stream.ReadExactlyAsync(message, 0, HEADERSIZE).ConfigureAwait(false);
                int length = BinaryPrimitives.ReadUInt16LittleEndian(message);
                if (length is < HEADERSIZE or > LongestMessage)
                {
                    return;
                }

                await stream.ReadExactlyAsync(message, HEADERSIZE, length - HEADERSIZE).ConfigureAwait(false);
                if (Packet.Decode(message.AsSpan(0, length), leaveOutLength: false) is { } packet)
                {
                    Pool.AddLast(packet);
                    service._news.Enqueue(() => service.MessageArrived?.Invoke());
                }
            }
        }
    }
}
