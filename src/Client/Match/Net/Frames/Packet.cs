using System.Buffers.Binary;
using Sideline;

namespace Zanra.Network;

/// <summary>
/// One received frame. In a stream a frame is its length (two bytes, high byte first), then the packet ID and the
/// channel (two bytes each, low byte first) and the record's encoding; a datagram carries the same without the
/// length.
/// </summary>
public sealed class Packet
{
    /// <summary>The size of the length field.</summary>
    public const int LENGTH_HEADER = 2;

    /// <summary>The size of what stands between the length field and the body, which the length counts.</summary>
    public const int ADDRESS_HEADER = 4;

    public PacketID messageID;

    public int channel;

    /// <summary>The decoded body; none when the ID has no record.</summary>
    public Message? message;

    /// <summary>The frame's length as it arrived; 0 for a packet that never left this client.</summary>
    public ushort length;

    /// <summary>When the frame was decoded, on the transport's own clock.</summary>
    public double receiveTime;

    /// <summary>
    /// The frame's bytes, valid until this thread encodes again; nothing when the record is too long for a frame.
    /// </summary>
    public static ReadOnlySpan<byte> Encode(PacketID messageID, uint channel, Message message, bool leaveOutLength)
    {
        WireWriter writer = WireWriter.Begin();
        Span<byte> header = stackalloc byte[LENGTH_HEADER + ADDRESS_HEADER];
        BinaryPrimitives.WriteUInt16LittleEndian(header[LENGTH_HEADER..], (ushort)messageID);
        BinaryPrimitives.WriteUInt16LittleEndian(header[(LENGTH_HEADER + 2)..], (ushort)channel);
        writer.WriteRaw(header);
        message.Write(writer);

        Span<byte> frame = writer.Written;
        int length = frame.Length - LENGTH_HEADER;
        if (length > ushort.MaxValue)
        {
            Log.Error($"A {messageID} of {length} bytes is too long for a frame and is not sent.");
            return default;
        }

        BinaryPrimitives.WriteUInt16BigEndian(frame, (ushort)length);
        return leaveOutLength ? frame[LENGTH_HEADER..] : frame;
    }

    /// <summary>The packet in a datagram, or none when the bytes are no frame.</summary>
    public static Packet? Decode(ReadOnlySpan<byte> frame, bool leaveOutLength)
    {
        if (!leaveOutLength)
        {
            frame = frame.Length < LENGTH_HEADER ? default : frame[LENGTH_HEADER..];
        }

        if (frame.Length is < ADDRESS_HEADER or > ushort.MaxValue)
        {
            return null;
        }

        var packet = new Packet
        {
            messageID = (PacketID)BinaryPrimitives.ReadUInt16LittleEndian(frame),
            channel = BinaryPrimitives.ReadUInt16LittleEndian(frame[2..]),
            length = (ushort)frame.Length,
        };
        if (DecodeMessage(packet.messageID, frame[ADDRESS_HEADER..], out packet.message))
        {
            return packet;
        }

        Log.Warning(
            $"A {packet.messageID} of {frame.Length} bytes on channel {packet.channel} can't be read and is dropped.");
        return null;
    }

    /// <summary>The packet at the front of a stream's bytes, or none when they are no frame.</summary>
    public static Packet? DecodeForTCP(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < LENGTH_HEADER + ADDRESS_HEADER)
        {
            return null;
        }

        int size = LENGTH_HEADER + BinaryPrimitives.ReadUInt16BigEndian(bytes);
        return size > bytes.Length ? null : Decode(bytes[..size], leaveOutLength: false);
    }

    /// <summary>
    /// The record that a body of this ID holds: none, and true all the same, for an ID without one; false when the
    /// body is no encoding of it.
    /// </summary>
    public static bool DecodeMessage(PacketID messageID, ReadOnlySpan<byte> body, out Message? message)
    {
        message = ReceivedRecords.New(messageID);
        if (message == null || WireForm.TryDecode(body, message))
        {
            return true;
        }

        message = null;
        return false;
    }
}
