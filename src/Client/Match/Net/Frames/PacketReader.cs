using Sideline;

namespace Zanra.Network;

/// <summary>
/// Receives packets for one connection. A stream is read beside the game, on threads of the platform; datagrams are
/// pushed in as they come. Either way the main thread takes the packets when it wants them.
/// </summary>
public sealed class PacketReader
{
    /// <summary>The most that one read takes from a stream.</summary>
    public const int MAX_BUFFER_SIZE = 8192;

    /// <summary>The server has accepted this connection's login text.</summary>
    public static volatile bool loginSuccess;

    private readonly Stream? istream;
    private readonly ThreadSafeStopwatch watch;
    private readonly PacketPool pool = new();
    private readonly byte[] buffer = new byte[MAX_BUFFER_SIZE];
    private readonly PacketParser parser = new();
    private readonly Action? endCB;

    /// <summary>Reads a stream until it ends, fails or makes no sense; then closes it and says so.</summary>
    public PacketReader(Stream stream, ThreadSafeStopwatch watch, Action endCB)
    {
        istream = stream;
        this.watch = watch;
        this.endCB = endCB;
        loginSuccess = false;
        Task.Run(ReadOn);
    }

    /// <summary>Reads what <see cref="PushData"/> brings.</summary>
    public PacketReader(ThreadSafeStopwatch watch)
    {
        this.watch = watch;
    }

    /// <inheritdoc cref="PacketParser.isRefused"/>
    public bool isRefused => parser.isRefused;

    /// <summary>The datagrams, or the reads that brought something.</summary>
    public int totalPackets { get; private set; }

    public long totalBytes { get; private set; }

    /// <summary>Takes one datagram.</summary>
    public void PushData(ReadOnlySpan<byte> datagram)
    {
        totalPackets++;
        totalBytes += datagram.Length;
        if (Packet.Decode(datagram, leaveOutLength: true) is { } packet)
        {
            packet.receiveTime = watch.ElapsedSeconds;
            pool.AddLast(packet);
        }
    }

    /// <summary>Takes the earliest packet with this ID on the channel, if there is one.</summary>
    public Packet? Read(uint channel, PacketID messageID) => pool.PopFirst(channel, messageID);

    /// <summary>Takes the message of the earliest packet with this ID on the channel, if there is one.</summary>
    public T? Read<T>(uint channel, PacketID messageID)
        where T : Message
        => pool.PopFirst(channel, messageID)?.message as T;

    public void PopAll(List<Packet> packets) => pool.PopAll(packets);

    private async Task ReadOn()
    {
        try
        {
            int count;
            while ((count = await istream!.ReadAsync(buffer).ConfigureAwait(false)) > 0)
            {
                totalPackets++;
                totalBytes += count;
                if (!parser.Parse(buffer.AsSpan(0, count), pool, watch))
                {
                    Log.Warning("The match server's stream makes no sense any more and is closed.");
                    break;
                }
            }
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException)
        {
            Log.Warning($"The match server's stream broke: {error.Message}");
        }

        istream!.Close();
        endCB!();
    }
}
