using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace BackEnd;

/// <summary>The bytes on the sockets, seen from the back end.</summary>
internal static class Frames
{
    public const int LongestPayload = ushort.MaxValue - Wire.FrameOverhead;

    /// <summary>
    /// Takes a client's next message from the bytes, if all of it is there: a big-endian length, then UTF-8.
    /// </summary>
    /// <exception cref="InvalidDataException">No message can be that long.</exception>
    public static string? Take(ref ReadOnlySequence<byte> bytes)
    {
        SequenceReader<byte> reader = new(bytes);
        if (!reader.TryReadBigEndian(out int length))
        {
            return null;
        }

        if (length is < 0 or > Wire.LongestMessage)
        {
            throw new InvalidDataException("A message has an impossible length.");
        }

        if (!reader.TryReadExact(length, out ReadOnlySequence<byte> body))
        {
            return null;
        }

        bytes = reader.UnreadSequence;
        return Encoding.UTF8.GetString(body);
    }

    /// <summary>
    /// A text as the function port carries it: gzip, then base64, then scrambled. One byte a character.
    /// </summary>
    public static string Pack(string text) => Wire.Scramble(Convert.ToBase64String(Gzip(text)));

    public static byte[] Gzip(string text)
    {
        using MemoryStream packed = new();
        using (GZipStream packer = new(packed, CompressionLevel.Optimal))
        {
            packer.Write(Encoding.UTF8.GetBytes(text));
        }

        return packed.ToArray();
    }

    public static string Unzip(byte[] packed)
    {
        using StreamReader text = new(new GZipStream(new MemoryStream(packed), CompressionMode.Decompress));
        return text.ReadToEnd();
    }

    public static byte[] Of(ushort key, string payload)
    {
        byte[] frame = new byte[Encoding.UTF8.GetByteCount(payload) + Wire.FrameOverhead];
        BinaryPrimitives.WriteUInt16LittleEndian(frame, Wire.FrameStart);
        BinaryPrimitives.WriteUInt16LittleEndian(frame.AsSpan(2), checked((ushort)frame.Length));
        BinaryPrimitives.WriteUInt16LittleEndian(frame.AsSpan(4), key);
        Encoding.UTF8.GetBytes(payload, frame.AsSpan(6));
        BinaryPrimitives.WriteUInt16LittleEndian(frame.AsSpan(^2), Wire.FrameEnd);
        return frame;
    }
}
