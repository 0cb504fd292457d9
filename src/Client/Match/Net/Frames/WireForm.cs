namespace Zanra.Network;

/// <summary>Records to bytes and back.</summary>
public static class WireForm
{
    /// <summary>The encoding; valid until this thread encodes again.</summary>
    public static ReadOnlySpan<byte> Encode(Message record)
    {
        WireWriter writer = WireWriter.Begin();
        record.Write(writer);
        return writer.Written;
    }

    /// <summary>Fills a record; false when the bytes are no encoding of it.</summary>
    /// <param name="bytes">The encoding.</param>
    /// <param name="record">What is filled.</param>
    /// <param name="dropsUnknown">Whether fields that the record does not know are lost.</param>
    public static bool TryDecode(ReadOnlySpan<byte> bytes, Message record, bool dropsUnknown = false)
    {
        var reader = new WireReader(bytes) { DropsUnknown = dropsUnknown };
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
