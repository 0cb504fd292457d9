namespace Zanra.Network;

/// <summary>Sends frames over a stream, on the thread that asks for it.</summary>
public sealed class PacketWriter(Stream stream)
{
    public int totalPackets { get; private set; }

    public long totalBytes { get; private set; }

    public void Write(PacketID messageID, uint channel, Message message)
    {
        ReadOnlySpan<byte> frame = Packet.Encode(messageID, channel, message, leaveOutLength: false);
        if (!frame.IsEmpty)
        {
            stream.Write(frame);
            Count(frame.Length);
        }
    }

    /// <summary>Begins to send bytes as they are and waits for nothing.</summary>
    public void RawWrite(byte[] bytes)
    {
        _ = stream.WriteAsync(bytes, 0, bytes.Length);
        Count(bytes.Length);
    }

    private void Count(int size)
    {
        totalPackets++;
        totalBytes += size;
    }
}
