/// <summary>An entry of the shop's catalogue.</summary>
[StandIn("There is no shop: an entry has no prices, limits or labels.")]
public sealed class ShopBaseInfo
{
    public int ID;
    public string name = "";
    public string des = "";
    public RewardData rewardData = new();
}
