namespace Config;

/// <summary>A level of a character, and the experience at which it begins.</summary>
public sealed record CharacterExp(int id, string name, string designName, int exp) : Table<CharacterExp>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int l1 = 1;
    }
}
