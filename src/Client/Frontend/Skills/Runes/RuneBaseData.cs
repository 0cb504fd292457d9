/// <summary>A rune that exists.</summary>
public sealed class RuneBaseData
{
    public int id;

    /// <summary>The keys of its texts.</summary>
    public string name = "";
    public string desc = "";

    /// <summary>1 attack, 2 defence, 3 health.</summary>
    public int type;

    /// <summary>The rating that it raises, from 1 to 12, and by how much.</summary>
    public int rating;
    public int value;

    /// <summary>The account's level that brings it, or from which on it is sold.</summary>
    public int level;

    /// <summary>What it costs in coins; 0 for one that comes with a level.</summary>
    public int price;
}
