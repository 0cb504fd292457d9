/// <summary>A character by number and name.</summary>
public sealed class PlayerData
{
    public int id;
    public string name = "";
}
