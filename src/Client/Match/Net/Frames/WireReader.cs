using System.Buffers.Binary;
using System.Text;

namespace Zanra.Network;

/// <summary>
/// Decodes records from bytes that nobody vouches for. After the first fault every further read gives nothing, so
/// that the record's reading ends by itself; <see cref="HasFailed"/> then says that what was read is worthless.
/// </summary>
public ref struct WireReader(ReadOnlySpan<byte> bytes)
{
    private const int DeepestGroup = 16;
    private const int BitsOfLongestVarint = 70;

    private readonly ReadOnlySpan<byte> _bytes = bytes;
    private int _at;
    private int _end = bytes.Length;
    private int _keyAt;

    public bool HasFailed { get; private set; }

    /// <summary>What a record does not know is passed over, instead of travelling on with it.</summary>
    public bool DropsUnknown { get; init; }

    /// <summary>Moves to the next field; false at the end of the record.</summary>
    public bool ReadKey(out uint key)
    {
        key = 0;
        if (_at >= _end)
        {
            return false;
        }

        _keyAt = _at;
        ulong value = ReadVarint();
        key = (uint)value;
        if (value is < 8 or > uint.MaxValue)
        {
            Fail();
        }

        return !HasFailed;
    }

    public uint ReadUInt32() => (uint)ReadVarint();

    public int ReadInt32() => (int)ReadVarint();

    public bool ReadBoolean() => ReadVarint() != 0;

    public float ReadSingle()
    {
        ReadOnlySpan<byte> value = Take(sizeof(float));
        return value.IsEmpty ? 0 : BinaryPrimitives.ReadSingleLittleEndian(value);
    }

    public string ReadString() => Encoding.UTF8.GetString(Take(ReadVarint()));

    /// <summary>Fills an embedded record from the bytes that belong to it and no others.</summary>
    public T ReadRecord<T>(T record)
        where T : Message
    {
        ulong size = ReadVarint();
        if (size > (ulong)(_end - _at))
        {
            Fail();
            return record;
        }

        int outerEnd = _end;
        _end = _at + (int)size;
        record.Read(ref this);
        if (!HasFailed)
        {
            _end = outerEnd;
        }

        return record;
    }

    /// <summary>Passes over a field that the record does not know and gives all its bytes, the key included.</summary>
    public ReadOnlySpan<byte> SkipField(uint key)
    {
        int start = _keyAt;
        SkipValue(key, 0);
        return _bytes[start.._at];
    }

    private void SkipValue(uint key, int depth)
    {
        switch (key & 7)
        {
            case 0:
                ReadVarint();
                break;
            case 1:
                Take(sizeof(double));
                break;
            case 2:
                Take(ReadVarint());
                break;
            case 3 when depth < DeepestGroup:
                SkipGroup(key, depth);
                break;
            case 5:
                Take(sizeof(float));
                break;
            default:
                Fail();
                break;
        }
    }

    private void SkipGroup(uint key, int depth)
    {
        uint end = key + 1;
        while (ReadKey(out uint inner))
        {
            if (inner == end)
            {
                return;
            }

            SkipValue(inner, depth + 1);
        }

        Fail();
    }

    private ulong ReadVarint()
    {
        ulong value = 0;
        for (int shift = 0; shift < BitsOfLongestVarint && _at < _end; shift += 7)
        {
            byte next = _bytes[_at++];
            value |= (ulong)(next & 0x7F) << shift;
            if (next < 0x80)
            {
                return value;
            }
        }

        Fail();
        return 0;
    }

    private ReadOnlySpan<byte> Take(ulong size)
    {
        if (size > (ulong)(_end - _at))
        {
            Fail();
            return default;
        }

        ReadOnlySpan<byte> taken = _bytes.Slice(_at, (int)size);
        _at += (int)size;
        return taken;
    }

    private void Fail()
    {
        HasFailed = true;
        _end = _at;
    }
}
