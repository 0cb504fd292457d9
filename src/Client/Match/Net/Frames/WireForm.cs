namespace Zanra.Network;

/// <summary>Records to bytes and back.</summary>
public static class WireForm
{
    /// <summary>One writer a thread, so that encoding takes no memory once the buffer has grown.</summary>
    [ThreadStatic] private static WireWriter? s_writer;

    /// <summary>The encoding; valid until this thread encodes the next record.</summary>
    public static ReadOnlySpan<byte> Encode(Message record)
    {
        WireWriter writer = s_writer ??= new WireWriter();
        writer.Clear();
        record.Write(writer);
        return writer.Written;
    }

    /// <summary>Fills a record; false when the bytes are no encoding of it.</summary>
    public static bool TryDecode(ReadOnlySpan<byte> bytes, Message record)
    {
        var reader = new WireReader(bytes);
        record.Read(ref reader);
        return !reader.HasFailed;
    }

    /// <summary>What a receiver of the record would get.</summary>
    public static T Copy<T>(T record)
        where T : Message, new()
    {
        var copy = new T();
        TryDecode(Encode(record), copy);
        return copy;
    }
}
