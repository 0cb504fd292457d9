/// <summary>How many fragments a character costs.</summary>
public sealed class PlayerFragShop
{
    public int playerID;
    public int needFrag;
}
