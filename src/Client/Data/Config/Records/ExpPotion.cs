namespace Config;

/// <summary>A potion that gives a character experience.</summary>
public sealed record ExpPotion(int id, string name, string designName, int exp, int minLevel, string description)
    : Table<ExpPotion>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int normal = 1, big = 2, super = 3;
    }
}
