namespace Zanra;

/// <summary>Bytes in a ring: what is written at its end is read at its beginning.</summary>
[Unpatchable]
public sealed class ReadWriteBuffer(int capacity)
{
    private readonly byte[] _buffer = new byte[capacity];
    private int _startIndex;
    private int _endIndex;

    /// <summary>How many bytes are held; always fewer than the ring has room for.</summary>
    public int Count => (_endIndex - _startIndex + _buffer.Length) % _buffer.Length;

    /// <summary>What is held, from its beginning.</summary>
    public IEnumerable<byte> Bytes => Enumerable.Range(0, Count).Select(index => this[index]);

    public byte this[int index] => index >= 0 && index < Count
        ? _buffer[(_startIndex + index) % _buffer.Length]
        : throw new ArgumentOutOfRangeException(nameof(index));

    public void Write(byte[] data, int offset, int length)
    {
        if (Count + length >= _buffer.Length)
        {
            throw new InvalidOperationException("buffer overflow");
        }

        int untilEnd = Math.Min(length, _buffer.Length - _endIndex);
        data.AsSpan(offset, untilEnd).CopyTo(_buffer.AsSpan(_endIndex));
        data.AsSpan(offset + untilEnd, length - untilEnd).CopyTo(_buffer);
        _endIndex = (_endIndex + length) % _buffer.Length;
    }

    /// <summary>Takes bytes, or with <paramref name="keepData"/> only looks at them.</summary>
    public byte[] Read(int len, bool keepData)
    {
        if (Count < len)
        {
            throw new InvalidOperationException("not enough data in buffer");
        }

        byte[] data = new byte[len];
        int untilEnd = Math.Min(len, _buffer.Length - _startIndex);
        _buffer.AsSpan(_startIndex, untilEnd).CopyTo(data);
        _buffer.AsSpan(0, len - untilEnd).CopyTo(data.AsSpan(untilEnd));
        _startIndex = keepData ? _startIndex : (_startIndex + len) % _buffer.Length;
        return data;
    }
}
