/// <summary>A rune that exists.</summary>
public sealed class RuneBaseData
{
    public int id;
    public string name = "";
    public string desc = "";

    /// <summary>1 attack, 2 defence, 3 health.</summary>
    public int type;
}
