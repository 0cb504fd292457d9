namespace Zanra.Network;

/// <summary>One received frame.</summary>
public sealed class Packet
{
    /// <summary>The size of the length field that begins a frame in a stream.</summary>
    public const int LENGTH_HEADER = 2;

    /// <summary>The <see cref="PacketID"/>.</summary>
    public ushort messageID;

    public int channel;

    /// <summary>The decoded body; none when the ID has no record.</summary>
    public Message? message;

    /// <summary>The frame's length as it arrived; 0 for a packet that never left this client.</summary>
    public ushort length;

    /// <summary>When the frame was decoded, on the transport's own clock.</summary>
    public double receiveTime;
}
