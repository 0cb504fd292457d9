using Newtonsoft.Json.Linq;

/// <summary>Something that medals from duels buy.</summary>
public sealed class StrongestShopData
{
    public int id;
    public string name = "";
    public string desc = "";
    public int price_type = (int)REWARDTYPE.CHALLENGECOIN;
    public int price;
    public RewardData rewardData = new();

    public static StrongestShopData Read(JToken entry)
    {
        RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
        return new()
        {
            id = entry.Int("id"),
            name = rewards[0].Name,
            desc = rewards[0].Des,
            price = entry.Int("price"),
            rewardData = rewards[0],
        };
    }
}
