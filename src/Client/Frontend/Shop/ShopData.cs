using Newtonsoft.Json.Linq;

/// <summary>An offer that the shop puts forward.</summary>
public sealed class ShopData
{
    public int id;
    public RewardData rewardData = new();
    public int cash;
    public int coin;
    public string iconName = "";
    public List<ShopPaymentData> shopPaymentData = [];

    internal static ShopData Read(JToken entry) => new()
    {
        iconName = entry.Text("img"),
        id = entry.Int("id", 0),
        rewardData = new(entry.Int("type", 0), entry.Int("key", 0), entry.Int("param", 0), entry.Int("value", -1)),
        coin = entry.Int("coin", 0),
        cash = entry.Int("cash", 0),
        shopPaymentData =
        [
            .. entry.Items("payment").Select(payment => new ShopPaymentData
            {
                value = payment.Int("pay", 0),
                type = payment.Int("type", 0),
                limited = payment.Int("finished", 0),
            }),
        ],
    };
}
