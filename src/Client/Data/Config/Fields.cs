namespace Config;

/// <summary>A record whose fields lie in a file one after the other, in the order of its constructor.</summary>
/// <typeparam name="T">The record's own class.</typeparam>
public abstract record Fields<T>
    where T : Fields<T>
{
    public static T Read(BinaryReader reader) => (T)RecordFile.Read(typeof(T), reader);
}
