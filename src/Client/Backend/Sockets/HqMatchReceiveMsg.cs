using System.Buffers.Binary;
using System.Text;

/// <summary>
/// A frame from the back end, on any of its sockets: start signature, length of the whole, key, payload, end signature.
/// Its numbers have 16 bits, the low byte first.
/// </summary>
public sealed class HqMatchReceiveMsg(ushort key, string msg)
{
    public const ushort SIGNATURE_START = Wire.FrameStart;
    public const ushort SIGNATURE_END = Wire.FrameEnd;

    private const int PayloadOffset = 6;

    /// <summary>The bytes of the whole frame.</summary>
    public ushort length;

    /// <summary>The tag of the request that the frame answers, or the key of a push.</summary>
    public ushort key = key;

    public string msg = msg;

    public HqMatchReceiveMsg()
        : this(0, "")
    {
    }

    public static ReadOnlySpan<uint> xor_table => Wire.ScrambleWords;

    /// <summary>The frame that starts at an offset; none while it is incomplete, or if a signature is wrong.</summary>
    /// <exception cref="InvalidDataException">The length or the payload cannot be right.</exception>
    public static HqMatchReceiveMsg? Decode(byte[] buffer, int offset, int count, bool ifcompress)
    {
        if (count < Wire.FrameOverhead || LittleEndianBytesToUshort(buffer, offset) != SIGNATURE_START)
        {
            return null;
        }

        ushort length = LittleEndianBytesToUshort(buffer, offset + 2);
        if (count < length)
        {
            return null;
        }

        if (length < Wire.FrameOverhead)
        {
            throw new InvalidDataException($"A frame cannot be {length} bytes long.");
        }

        string text = LittleEndianBytesToString(
            buffer, offset + PayloadOffset, length - Wire.FrameOverhead, ifcompress);
        return LittleEndianBytesToUshort(buffer, offset + length - 2) == SIGNATURE_END
            ? new HqMatchReceiveMsg(LittleEndianBytesToUshort(buffer, offset + 4), text) { length = length }
            : null;
    }

    /// <summary>The text of a payload, which is plain UTF-8 or scrambled base64 of gzip.</summary>
    public static string LittleEndianBytesToString(byte[] buffer, int start, int len, bool ifcompress) => ifcompress
        ? HqPacketParser.UnGzipString(DecodeMessage(buffer[start..(start + len)]))
        : Encoding.UTF8.GetString(buffer, start, len);

    /// <summary>The gzip stream within a scrambled payload.</summary>
    public static byte[] DecodeMessage(byte[] bytes)
    {
        try
        {
            return Convert.FromBase64String(Wire.Scramble(Encoding.UTF8.GetString(bytes)));
        }
        catch (FormatException error)
        {
            throw new InvalidDataException("A frame's payload is no base64.", error);
        }
    }

    /// <summary>The scrambled body of a message to the back end.</summary>
    public static byte[] EncodeMessage(string text) => Encoding.UTF8.GetBytes(Wire.Scramble(text));

    public static ushort LittleEndianBytesToUshort(byte[] buffer, int start)
        => BinaryPrimitives.ReadUInt16LittleEndian(buffer.AsSpan(start));

    public static int LittleEndianBytesToInt(byte[] buffer, int start)
        => BinaryPrimitives.ReadInt32LittleEndian(buffer.AsSpan(start));

    public static byte[] UshortToLittleEndianBytes(ushort value) => [(byte)value, (byte)(value >> 8)];

    public static byte[] intToLittleEndianBytes(int value)
        => [(byte)value, (byte)(value >> 8), (byte)(value >> 16), (byte)(value >> 24)];
}
