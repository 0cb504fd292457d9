namespace Config;

/// <summary>Something that can be said with one press. Its content is a key of the language table.</summary>
public sealed record QuickMessage(int id, string name, string designName, string content)
    : Table<QuickMessage>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int
            msg1 = 1, msg2 = 2, msg3 = 3, msg4 = 4, msg5 = 5, msg6 = 6, msg7 = 7, msg8 = 8, msg9 = 9, msg10 = 10;
    }
}
