using System.Buffers.Binary;

namespace Zanra.Network;

/// <summary>
/// Puts a stream's reads together into frames. The first frame is the server's answer to the login, as text.
/// </summary>
public sealed class PacketParser
{
    private byte[] remain = new byte[PacketReader.MAX_BUFFER_SIZE];
    private int _pending;
    private bool rawDecode = true;
    private volatile bool _isRefused;

    /// <summary>The server has answered the login with a refusal.</summary>
    public bool isRefused => _isRefused;

    /// <summary>
    /// Takes newly read bytes and hands over the frames that they complete. A frame whose body can't be read is passed
    /// over; false when a length can't be one, after which nothing in the stream can be trusted.
    /// </summary>
    public bool Parse(ReadOnlySpan<byte> bytes, PacketPool pool, ThreadSafeStopwatch watch)
    {
        Append(bytes);
        int at = 0;
        bool makesSense = true;
        while (makesSense && NextFrame(at) is { Length: > 0 } frame)
        {
            at += frame.Length;
            if (rawDecode)
            {
                rawDecode = false;
                TakeLoginAnswer(frame[Packet.LENGTH_HEADER..]);
            }
            else if (frame.Length < Packet.LENGTH_HEADER + Packet.ADDRESS_HEADER)
            {
                makesSense = false;
            }
            else if (Packet.DecodeForTCP(frame) is { } packet)
            {
                packet.receiveTime = watch.ElapsedSeconds;
                pool.AddLast(packet);
            }
        }

        _pending -= at;
        remain.AsSpan(at, _pending).CopyTo(remain);
        return makesSense;
    }

    private void TakeLoginAnswer(ReadOnlySpan<byte> text)
    {
        _isRefused = text.SequenceEqual(LoginText.Malformed) || text.SequenceEqual(LoginText.Refused);
        if (text.SequenceEqual(LoginText.Accepted))
        {
            PacketReader.loginSuccess = true;
        }
    }

    private void Append(ReadOnlySpan<byte> bytes)
    {
        if (_pending + bytes.Length > remain.Length)
        {
            Array.Resize(ref remain, Math.Max(remain.Length * 2, _pending + bytes.Length));
        }

        bytes.CopyTo(remain.AsSpan(_pending));
        _pending += bytes.Length;
    }

    /// <summary>
    /// The whole frame at a place in the pending bytes, its length field included; empty when it isn't there yet.
    /// </summary>
    private ReadOnlySpan<byte> NextFrame(int at)
    {
        ReadOnlySpan<byte> pending = remain.AsSpan(at, _pending - at);
        if (pending.Length < Packet.LENGTH_HEADER)
        {
            return default;
        }

        int size = Packet.LENGTH_HEADER + BinaryPrimitives.ReadUInt16BigEndian(pending);
        return size > pending.Length ? default : pending[..size];
    }
}
