namespace BackEnd;

/// <summary>Something that the shop sells.</summary>
/// <param name="Page">Where it stands.</param>
/// <param name="Id">Its number on that page.</param>
/// <param name="Sold">What is sold.</param>
/// <param name="Price">What it costs, in the currencies to choose from.</param>
/// <param name="Label">What is special about it.</param>
/// <param name="Value">
/// What the label says: the percentage to pay, how many are sold in a day, or the second at which the sale ends.
/// </param>
internal sealed record Offer(
    ShopPage Page, int Id, Reward Sold, IReadOnlyList<Reward> Price, OfferLabel Label = OfferLabel.None, long Value = 0)
{
    /// <summary>The account's first days still give it.</summary>
    public bool IsOfFirstDays { get; init; }

    /// <summary>What one costs at present.</summary>
    public IEnumerable<Reward> PriceNow => Label == OfferLabel.Discount
        ? Price.Select(price => price with { Value = (int)(price.Value * Value / 100) })
        : Price;

    /// <summary>What has no price is a gift of the story.</summary>
    public OfferWay Way => IsOfFirstDays ? OfferWay.FirstDays
        : Price.Count == 0 ? OfferWay.Story
        : Price.All(price => price.Kind == RewardKind.Item) ? OfferWay.Pieces
        : OfferWay.Shop;

    /// <summary>As the catalogue lists it.</summary>
    /// <param name="page">On which page.</param>
    /// <param name="bought">How many of each item the account has bought today.</param>
    public object Describe(ShopPage page, Dictionary<int, int> bought) => new
    {
        shop_page = (int)page,
        id = Id,
        type = (int)Sold.Kind,
        key = Sold.Key,
        value = Sold.Value,
        param = $"{Sold.Param}",
        sell_coin = $"{PriceIn(RewardKind.Coin)}",
        sell_cash = $"{PriceIn(RewardKind.Cash)}",
        goway = $"{(int)Way}",
        label = $"{(int)Label}",
        label_value = $"{Value}",
        limit_time = Label == OfferLabel.DailyLimit ? bought.GetValueOrDefault(Id) : 0,
    };

    /// <summary>As the first page shows it large.</summary>
    public object Feature() => new
    {
        id = Id,
        type = (int)Sold.Kind,
        key = Sold.Key,
        value = Sold.Value,
        coin = PriceIn(RewardKind.Coin),
        cash = PriceIn(RewardKind.Cash),
    };

    /// <summary>How much of a currency it costs without its discount; 0 if it is not sold for that.</summary>
    private int PriceIn(RewardKind currency) => Price.FirstOrDefault(price => price.Kind == currency).Value;
}
