/// <summary>An offer of the shop.</summary>
[StandIn("There is no shop: an offer has no list of ways to pay.")]
public sealed class ShopData
{
    public int id;
    public RewardData rewardData = new();
    public int cash;
    public int coin;
    public string iconName = "";
}
