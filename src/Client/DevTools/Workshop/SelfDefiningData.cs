/// <summary>What a custom room is set to.</summary>
public sealed class SelfDefiningData
{
    public int type;
    public string str = "";
    public PlayerData[] players = [];
}
