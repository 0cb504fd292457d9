using System.IO.Compression;
using System.Text;

/// <summary>Puts frames together from the pieces in which they arrive, on the thread that receives them.</summary>
public sealed class HqPacketParser(HqSocket socket)
{
    private readonly MemoryStream remain = new(HqSocketReader.MAX_BUFFER_SIZE);
    private readonly HqSocket _baseSocket = socket;
    private readonly bool ifcompress = socket.ifCompress;

    private int _frames;

    /// <summary>The complete frames that the connection has been handed.</summary>
    public int Frames => Volatile.Read(ref _frames);

    /// <summary>The UTF-8 text within a gzip stream.</summary>
    /// <exception cref="InvalidDataException">It is no gzip stream.</exception>
    public static string UnGzipString(byte[] bytes)
    {
        using GZipStream packed = new(new MemoryStream(bytes), CompressionMode.Decompress);
        using MemoryStream text = new();
        packed.CopyTo(text, 4096);
        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }

    /// <summary>Whether a buffer is too short for what is said to be in it.</summary>
    public static bool ErrorDetected(byte[] buffer, int offset, int count) => buffer.Length < offset + count;

    /// <summary>The bytes that can still be kept without growing.</summary>
    public int RemainBytes() => remain.Capacity - (int)remain.Position;

    /// <summary>Takes new bytes and hands every complete frame to the connection.</summary>
    /// <returns>The bytes that those frames took up.</returns>
    public int Parse(byte[] buffer, int offset, int count)
    {
        remain.Write(buffer, offset, count);
        byte[] bytes = remain.GetBuffer();
        int end = (int)remain.Length;
        int position = 0;
        while (HqMatchReceiveMsg.Decode(bytes, position, end - position, ifcompress) is { } frame)
        {
            position += frame.length;
            _baseSocket.Receive(frame);
            Interlocked.Increment(ref _frames);
        }

        bytes.AsSpan(position..end).CopyTo(bytes);
        remain.SetLength(end - position);
        return position;
    }
}
