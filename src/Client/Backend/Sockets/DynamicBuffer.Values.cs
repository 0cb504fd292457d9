/*
 * Turns numbers, flags and texts into bytes of the buffer and back. Writing goes through Put to
 * Append, which makes room if it can. Peek goes through Look and leaves ReadPosition alone, while
 * Read moves it past the value. Values carry no type, so they must be read in the order and with
 * the types they were written in.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <content>Numbers, flags and texts. A value for which there is no room is lost.</content>
public sealed partial class DynamicBuffer
{
    /// <summary>
    /// Looked up at every call, so ConvertNetOrder must be the same for writing a value and reading
    /// it. When it is set, the int 1 is stored as 00 00 00 01.
    /// </summary>
    private bool TurnsWholeNumbers => ConvertNetOrder && BitConverter.IsLittleEndian;

    public void Write(bool value) => Write((byte)(value ? 1 : 0));

    public void Write(byte value) => Put(value, TurnsWholeNumbers);

    public void Write(sbyte value) => Put(value, TurnsWholeNumbers);

    public void Write(short value) => Put(value, TurnsWholeNumbers);

    public void Write(ushort value) => Put(value, TurnsWholeNumbers);

    public void Write(int value) => Put(value, TurnsWholeNumbers);

    public void Write(uint value) => Put(value, TurnsWholeNumbers);

    public void Write(long value) => Put(value, TurnsWholeNumbers);

    public void Write(ulong value) => Put(value, TurnsWholeNumbers);

    /// <summary>
    /// Fractions keep the machine's byte order, whatever ConvertNetOrder says; Peek and Read rely
    /// on the same.
    /// </summary>
    public void Write(float value) => Put(value, isTurned: false);

    public void Write(double value) => Put(value, isTurned: false);

    /// <summary>Writes the number of UTF-16 units, then the text in <see cref="CharSet"/>.</summary>
    public void Write(string value)
    {
        // With the default CharSet "ab" becomes 00 00 00 02, then 61 00 62 00: only the count is
        // turned.
        Write(value.Length);
        Write(CharSet.GetBytes(value));
    }

    public void Peek(out bool value) => value = Look<byte>(isTurned: false) != 0;

    public void Peek(out byte value) => value = Look<byte>(TurnsWholeNumbers);

    public void Peek(out sbyte value) => value = Look<sbyte>(TurnsWholeNumbers);

    public void Peek(out short value) => value = Look<short>(TurnsWholeNumbers);

    public void Peek(out ushort value) => value = Look<ushort>(TurnsWholeNumbers);

    public void Peek(out int value) => value = Look<int>(TurnsWholeNumbers);

    public void Peek(out uint value) => value = Look<uint>(TurnsWholeNumbers);

    public void Peek(out long value) => value = Look<long>(TurnsWholeNumbers);

    public void Peek(out ulong value) => value = Look<ulong>(TurnsWholeNumbers);

    public void Peek(out float value) => value = Look<float>(isTurned: false);

    public void Peek(out double value) => value = Look<double>(isTurned: false);

    public void Peek(out string value) => value = CharSet.GetString(TextBytes());

    public void Read(out bool value) => value = Take<byte>(isTurned: false) != 0;

    public void Read(out byte value) => value = Take<byte>(TurnsWholeNumbers);

    public void Read(out sbyte value) => value = Take<sbyte>(TurnsWholeNumbers);

    public void Read(out short value) => value = Take<short>(TurnsWholeNumbers);

    public void Read(out ushort value) => value = Take<ushort>(TurnsWholeNumbers);

    public void Read(out int value) => value = Take<int>(TurnsWholeNumbers);

    public void Read(out uint value) => value = Take<uint>(TurnsWholeNumbers);

    public void Read(out long value) => value = Take<long>(TurnsWholeNumbers);

    public void Read(out ulong value) => value = Take<ulong>(TurnsWholeNumbers);

    public void Read(out float value) => value = Take<float>(isTurned: false);

    public void Read(out double value) => value = Take<double>(isTurned: false);

    public void Read(out string value)
    {
        // Must come before the move, since TextBytes finds the count at ReadPosition. For "ab" the
        // position moves by 4 + 4 bytes.
        Peek(out value);
        ReadPosition += sizeof(int) + TextBytes().Length;
    }

    private ReadOnlySpan<byte> TextBytes()
    {
        // Two bytes are taken for each unit, as in UTF-16. The long product cannot overflow, so
        // too large a count ends in Unread's exception; a count of 0 gives an empty text.
        Peek(out uint units);
        return Unread(sizeof(int) + (2L * units))[sizeof(int)..];
    }

    private void Put<T>(T value, bool isTurned)
        where T : unmanaged
    {
        // The span covers the parameter's own copy, so turning it leaves the caller's value as it
        // was.
        Span<byte> bytes = MemoryMarshal.AsBytes(new Span<T>(ref value));
        if (isTurned)
        {
            bytes.Reverse();
        }

        Append(bytes);
    }

    private T Look<T>(bool isTurned)
        where T : unmanaged
    {
        // Read copies the value out of the storage, so the turning below does not change the
        // stored bytes and a second look gives the same result.
        T value = MemoryMarshal.Read<T>(Unread(Unsafe.SizeOf<T>()));
        if (isTurned)
        {
            MemoryMarshal.AsBytes(new Span<T>(ref value)).Reverse();
        }

        return value;
    }

    private T Take<T>(bool isTurned)
        where T : unmanaged
    {
        // Throws if too few bytes are unread, before the position moves; the same read can be
        // tried again when more have come.
        T value = Look<T>(isTurned);
        ReadPosition += Unsafe.SizeOf<T>();
        return value;
    }
}
