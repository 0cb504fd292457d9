using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Zanra.Network;

/// <summary>
/// Encodes records into a buffer that grows once and is used again. A key is a field's tag with its kind of encoding.
/// </summary>
public sealed class WireWriter
{
    private const int LongestVarint = 10;
    private const int ShortestWithTwoBytes = 0x80;

    [ThreadStatic] private static WireWriter? s_writer;

    private byte[] _bytes = new byte[1024];
    private int _length;

    public Span<byte> Written => _bytes.AsSpan(0, _length);

    /// <summary>This thread's writer, empty; what it wrote before is gone.</summary>
    public static WireWriter Begin()
    {
        WireWriter writer = s_writer ??= new WireWriter();
        writer._length = 0;
        return writer;
    }

    public void Write(uint key, uint value)
    {
        MakeRoom(2 * LongestVarint);
        WriteVarint(key);
        WriteVarint(value);
    }

    /// <summary>A negative number travels as its 64-bit form, in ten bytes.</summary>
    public void Write(uint key, int value)
    {
        MakeRoom(2 * LongestVarint);
        WriteVarint(key);
        WriteVarint((ulong)(long)value);
    }

    public void Write(uint key, bool value) => Write(key, value ? 1u : 0u);

    public void Write(uint key, float value)
    {
        MakeRoom(LongestVarint + sizeof(float));
        WriteVarint(key);
        BinaryPrimitives.WriteSingleLittleEndian(_bytes.AsSpan(_length), value);
        _length += sizeof(float);
    }

    public void Write(uint key, string? value)
    {
        if (value == null)
        {
            return;
        }

        int size = Encoding.UTF8.GetByteCount(value);
        MakeRoom((2 * LongestVarint) + size);
        WriteVarint(key);
        WriteVarint((uint)size);
        _length += Encoding.UTF8.GetBytes(value, _bytes.AsSpan(_length));
    }

    /// <summary>
    /// The length stands before an embedded record and is known after it. Nearly all are short enough for one byte of
    /// length: that is left free, and the record is moved when it needs more.
    /// </summary>
    public void Write(uint key, Message? value)
    {
        if (value == null)
        {
            return;
        }

        MakeRoom(2 * LongestVarint);
        WriteVarint(key);
        int lengthAt = _length++;
        value.Write(this);

        int size = _length - lengthAt - 1;
        for (int rest = size; rest >= ShortestWithTwoBytes; rest >>= 7)
        {
            MakeRoom(1);
            _bytes.AsSpan(_length - size, size).CopyTo(_bytes.AsSpan(_length - size + 1));
            _length++;
        }

        int end = _length;
        _length = lengthAt;
        WriteVarint((uint)size);
        _length = end;
    }

    /// <summary>Appends bytes as they are.</summary>
    public void WriteRaw(ReadOnlySpan<byte> bytes)
    {
        MakeRoom(bytes.Length);
        bytes.CopyTo(_bytes.AsSpan(_length));
        _length += bytes.Length;
    }

    private void MakeRoom(int size)
    {
        if (_bytes.Length - _length < size)
        {
            Array.Resize(ref _bytes, Math.Max(_bytes.Length * 2, _length + size));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void WriteVarint(ulong value)
    {
        byte[] bytes = _bytes;
        int at = _length;
        while (value >= ShortestWithTwoBytes)
        {
            bytes[at++] = (byte)(value | 0x80);
            value >>= 7;
        }

        bytes[at++] = (byte)value;
        _length = at;
    }
}
