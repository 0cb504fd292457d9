/// <summary>A potion that gives a character experience.</summary>
public sealed class ExpPotion
{
    public int key;
    public string name = "";
    public int addEXP;
    public string des = "";

    /// <summary>The lowest level that may drink it.</summary>
    public int needLevel;
}
