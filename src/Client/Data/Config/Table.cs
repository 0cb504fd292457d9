namespace Config;

/// <summary>A row of a table of records, and through its static members that table.</summary>
/// <typeparam name="T">The record's own class.</typeparam>
public abstract record Table<T>(int id, string name) : Fields<T>
    where T : Table<T>
{
    /// <summary>The rows in the order of their file. It is always this same list, however often it is loaded.</summary>
    public static List<T> configs { get; } = [];

    public static T? GetConfigByID(int id) => configs.Find(row => row.id == id);

    public static T? GetConfigByName(string? name) => configs.Find(row => row.name == name);

    public static void Load(BinaryReader reader)
    {
        configs.Clear();
        for (int left = reader.ReadUInt16(); left > 0; left--)
        {
            configs.Add(Read(reader));
        }
    }

    public static void Unload() => configs.Clear();
}
