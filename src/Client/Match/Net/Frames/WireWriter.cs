using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Zanra.Network;

/// <summary>Encodes records into one growing buffer. A key is a field's tag with its kind of encoding.</summary>
public sealed class WireWriter
{
    private const int LongestVarint = 10;

    private byte[] _bytes = new byte[1024];
    private int _length;

    public ReadOnlySpan<byte> Written => _bytes.AsSpan(0, _length);

    /// <summary>Begins again; what was written before is gone.</summary>
    public void Clear() => _length = 0;

    public void Write(uint key, uint value)
    {
        MakeRoom(2 * LongestVarint);
        Varint(key);
        Varint(value);
    }

    /// <summary>A negative number travels as its 64-bit form, in ten bytes.</summary>
    public void Write(uint key, int value)
    {
        MakeRoom(2 * LongestVarint);
        Varint(key);
        Varint((ulong)(long)value);
    }

    public void Write(uint key, bool value) => Write(key, value ? 1u : 0u);

    public void Write(uint key, float value)
    {
        MakeRoom(LongestVarint + sizeof(float));
        Varint(key);
        BinaryPrimitives.WriteSingleLittleEndian(_bytes.AsSpan(_length), value);
        _length += sizeof(float);
    }

    public void Write(uint key, string? value)
    {
        if (value == null)
            return;
        int size = Encoding.UTF8.GetByteCount(value);
        MakeRoom(2 * LongestVarint + size);
        Varint(key);
        Varint((uint)size);
        _length += Encoding.UTF8.GetBytes(value, _bytes.AsSpan(_length));
    }

    public void Write(uint key, Message? value)
    {
        if (value == null)
            return;
        MakeRoom(2 * LongestVarint);
        Varint(key);

        // Nearly every embedded record is shorter than 128 bytes: leave one byte for its length, and move it if not.
        int start = ++_length;
        value.Write(this);
        int size = _length - start;
        _length = start - 1;
        if (size > 0x7F)
        {
            int shift = VarintSize((uint)size) - 1;
            _length += size;
            MakeRoom(LongestVarint);
            _length -= size;
            _bytes.AsSpan(start, size).CopyTo(_bytes.AsSpan(start + shift));
        }
        Varint((uint)size);
        _length += size;
    }

    /// <summary>Appends bytes that are encoded already.</summary>
    public void WriteRaw(ReadOnlySpan<byte> bytes)
    {
        MakeRoom(bytes.Length);
        bytes.CopyTo(_bytes.AsSpan(_length));
        _length += bytes.Length;
    }

    private static int VarintSize(uint value)
    {
        int size = 1;
        while ((value >>= 7) != 0)
            size++;
        return size;
    }

    private void MakeRoom(int size)
    {
        if (_bytes.Length - _length < size)
            Array.Resize(ref _bytes, Math.Max(_bytes.Length * 2, _length + size));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Varint(ulong value)
    {
        byte[] bytes = _bytes;
        int at = _length;
        while (value > 0x7F)
        {
            bytes[at++] = (byte)(value | 0x80);
            value >>= 7;
        }
        bytes[at++] = (byte)value;
        _length = at;
    }
}
