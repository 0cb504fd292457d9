namespace BackEnd;

/// <summary>What is for sale. Characters and looks are bought by the requests of their own.</summary>
public static class ShopRequests
{
    private const int CharacterPage = 2;
    private const int LookPage = 3;

    private static readonly object[] s_offers =
    [
        .. Offers("characters", CharacterPage, RewardKind.Character),
        .. Offers("looks", LookPage, RewardKind.Skin),
    ];

    /// <summary>One of its two readers stops at the first list that it doesn't know, so "shop_list" is the last.</summary>
    [Request]
    public static object GetShopInfo(Call call) => new { shopversion = 1, shop_list = s_offers };

    private static IEnumerable<object> Offers(string table, int page, RewardKind kind) => Table.Of(table).Rows.Select(
        row => new
        {
            shop_page = page,
            id = row.Number("id"),
            type = (int)kind,
            key = row.Number("id"),
            value = 1,
            param = "0",
            sell_coin = $"{PriceIn(row, RewardKind.Coin)}",
            sell_cash = $"{PriceIn(row, RewardKind.Cash)}",
        });

    private static int PriceIn(Table.Row row, RewardKind currency)
        => row.Rewards("price").Find(price => price.Kind == currency).Value;
}
