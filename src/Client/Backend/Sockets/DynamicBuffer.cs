using System.Text;

/// <summary>Bytes that are written at one end and read at the other, in storage that grows up to a limit.</summary>
public sealed partial class DynamicBuffer
{
    private const int _defaultMinSize = 1024;
    private const int _defualtMaxSzie = 8096;
    private const int NoMark = -1;

    private int m_markReadPosition;
    private int m_bufferLimit;

    public DynamicBuffer(int initSize = _defaultMinSize, int maxSize = _defualtMaxSzie) => init(initSize, maxSize);

    /// <summary>The storage; its length is the capacity.</summary>
    public byte[] Buffer { get; set; } = [];

    public int WritePosition { get; set; }

    public int ReadPosition { get; set; }

    /// <summary>Whole numbers are stored with the high byte first.</summary>
    public bool ConvertNetOrder { get; set; }

    public Encoding CharSet { get; set; } = Encoding.Unicode;

    /// <summary>Begins anew with empty storage.</summary>
    public void init(int initSize, int maxSize)
    {
        Buffer = new byte[initSize];
        m_bufferLimit = maxSize;
        ConvertNetOrder = true;
        CharSet = Encoding.Unicode;
        CleanALL();
    }

    public void GetWriteRemainBuffer(out int offset, out int length)
        => (offset, length) = (WritePosition, GetWriteRemainBufferLength());

    public int GetWriteRemainBufferLength() => Buffer.Length - WritePosition;

    public int GetReadRemainBufferLength() => WritePosition - ReadPosition;

    public bool HasReadRemainBuffer(int length) => GetReadRemainBufferLength() >= length;

    /// <summary>Counts bytes as written that the caller has put into the storage himself.</summary>
    public bool AddWritePosition(int length)
    {
        WritePosition += length;
        if (GetWriteRemainBufferLength() < Buffer.Length / 4)
        {
            ExpandCapacity(0);
        }

        return true;
    }

    public bool AddReadPosition(int length)
    {
        ReadPosition += length;
        return true;
    }

    /// <summary>
    /// Doubles the storage, or grows it to the limit. True doesn't promise the room that was asked for.
    /// </summary>
    public bool ExpandCapacity(int needSize)
    {
        if (Buffer.Length == m_bufferLimit || m_bufferLimit - Buffer.Length + WritePosition < needSize)
        {
            return false;
        }

        int doubled = Math.Min(Buffer.Length * 2, m_bufferLimit);
        byte[] grown = new byte[doubled - WritePosition < needSize ? m_bufferLimit : doubled];
        Buffer.AsSpan(0, WritePosition).CopyTo(grown);
        Buffer = grown;
        return true;
    }

    public void MarkReadPostion() => m_markReadPosition = ReadPosition;

    public void CleanMarkReadPostion() => m_markReadPosition = NoMark;

    /// <summary>Goes back to the mark, if there is one.</summary>
    public void RestReadPostion()
    {
        if (m_markReadPosition != NoMark)
        {
            ReadPosition = m_markReadPosition;
        }
    }

    /// <summary>Moves what is unread to the start.</summary>
    public void Clean()
    {
        if (ReadPosition == WritePosition)
        {
            CleanMarkReadPostion();
        }

        Buffer.AsSpan(ReadPosition..WritePosition).CopyTo(Buffer);
        WritePosition -= ReadPosition;
        ReadPosition = 0;
    }

    /// <summary>Forgets all content; the storage stays.</summary>
    public void CleanALL() => (m_markReadPosition, ReadPosition, WritePosition) = (NoMark, 0, 0);

    /// <summary>Writes all of the bytes or, if there is no room for them, none.</summary>
    public bool Write(byte[] buffer, int offset, int length) => Append(buffer.AsSpan(offset, length));

    public void Write(byte[] bytes) => Append(bytes);

    /// <summary>Writes all that the other holds, also what it has read already.</summary>
    public void Write(DynamicBuffer other) => Append(other.Buffer.AsSpan(0, other.WritePosition));

    /// <summary>Reads bytes into a new array.</summary>
    public void Read(int length, out byte[] bytes)
    {
        bytes = Unread(length).ToArray();
        ReadPosition += length;
    }

    /// <summary>Reads bytes without copying: they lie in the storage itself, at the offset.</summary>
    public void Read(int length, out byte[] bytes, out int offset)
    {
        (bytes, offset) = (Buffer, ReadPosition);
        ReadPosition += Unread(length).Length;
    }

    private bool Append(ReadOnlySpan<byte> bytes)
    {
        if (GetWriteRemainBufferLength() < bytes.Length)
        {
            Clean();
        }

        if (GetWriteRemainBufferLength() < bytes.Length)
        {
            ExpandCapacity(bytes.Length);
        }

        if (!bytes.TryCopyTo(Buffer.AsSpan(WritePosition)))
        {
            return false;
        }

        WritePosition += bytes.Length;
        return true;
    }

    private ReadOnlySpan<byte> Unread(long length) => length >= 0 && length <= GetReadRemainBufferLength()
        ? Buffer.AsSpan(ReadPosition, (int)length)
        : throw new IndexOutOfRangeException($"{length} bytes are wanted, {GetReadRemainBufferLength()} are unread.");
}
