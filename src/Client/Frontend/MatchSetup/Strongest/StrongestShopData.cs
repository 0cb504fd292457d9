/// <summary>Something that coins from duels buy.</summary>
public sealed class StrongestShopData
{
    public int id;
    public string name = "";
    public string desc = "";
    public int price_type;
    public int price;
    public RewardData rewardData = new();
}
