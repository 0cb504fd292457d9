/// <content>What it costs, and what the label on it says.</content>
public partial class ShopBaseInfo
{
    // What a label says: that the sale ends, that it costs less, that it is new, that only some are sold each day.
    private const int SaleEnds = 1;
    private const int Discount = 2;
    private const int New = 3;
    private const int DailyLimit = 7;

    // Where something can be had that the shop does not sell for coins or gems.
    internal const int ByActivity = 1;
    internal const int ForPieces = 2;
    internal const int ByStory = 3;
    internal const int ByLogin = 5;

    private const long Hour = 3600;
    private const long Day = 24 * Hour;

    /// <summary>What is sold, and how many at once.</summary>
    public string Title => rewardData is { RewardValue: > 1 } many
        ? $"{many.Name} x {many.RewardValue}"
        : rewardData?.Name ?? "";

    /// <summary>The words for where else it can be had; none for what is sold here.</summary>
    public string? Way => gowaytab.path switch
    {
        ByActivity => Localization.Localize("TipInfo33"),
        ForPieces => Localization.Localize("ActivityInfo24"),
        ByStory => Localization.Localize("GetFromStory"),
        ByLogin => Localization.Localize("ActivityInfo22"),
        _ => null,
    };

    /// <summary>Whether its sale has ended while the player looked at it.</summary>
    public bool IsOver => lable == SaleEnds && (long)lable_value <= UsersDataManager.now_dt;

    /// <summary>The share of a price that is asked.</summary>
    public float PriceFactor => lable == Discount ? lable_value / 100 : 1;

    /// <summary>How many more can be bought today.</summary>
    public int LeftToday => lable == DailyLimit ? Math.Max((int)lable_value - limited_time, 0) : int.MaxValue;

    /// <summary>Lists every price with its currency, after the prices have been set.</summary>
    public void InitShopPriceList()
    {
        (PaymentType Currency, int Usual, List<int> All)[] prices =
        [
            (PaymentType.Coin, sell_coin, sell_coins),
            (PaymentType.Cash, sell_cash, sell_cashs),
            (PaymentType.gameCoin, sell_diomond, sell_diamonds),
        ];
        (PaymentType Currency, int Price)[] asked = [.. prices
            .Where(each => each.Usual != 0)
            .SelectMany(each => each.All.Select(price => (each.Currency, price)))];
        paymentTypeList = [.. asked.Select(each => each.Currency)];
        playmentList = [.. asked.Select(each => each.Price)];
    }

    public PaymentType GetDefaultPriceType() => paymentTypeList is [PaymentType first, ..] ? first : PaymentType.Coin;

    /// <summary>The first price, less its discount.</summary>
    public float GetDefaultPrice()
    {
        float price = playmentList.FirstOrDefault();
        return lable_list.FirstOrDefault() == Discount ? price * lable_value_list.FirstOrDefault() / 100 : price;
    }

    /// <summary>A price less the discount.</summary>
    public int SetCountPrice(int price) => lable == Discount ? (int)(price * lable_value / 100) : price;

    /// <summary>What one of its labels says; empty for none.</summary>
    public string GetLabelName(int index) => lable_list.ElementAtOrDefault(index) switch
    {
        SaleEnds => TimeLeft((long)ValueOf(index) - UsersDataManager.now_dt),
        Discount => string.Format(Localization.Localize("SHOP_OFF"), 100 - ValueOf(index), ValueOf(index) / 10),
        New => Localization.Localize("SHOP_NEW"),
        DailyLimit => string.Format(Localization.Localize("SHOP_TODAY"), LeftToday, ValueOf(index)),
        _ => "",
    };

    private static string TimeLeft(long seconds) => seconds < 1
        ? Localization.Localize("BUYSKILLINFO4")
        : string.Format(Localization.Localize("SHOP_ENDS"), seconds < Day
            ? $"{Math.Max(seconds / Hour, 1)}{Localization.Localize("TIME2")}"
            : string.Format(Localization.Localize("SHOPBUYINFO03"), seconds / Day));

    private float ValueOf(int label) => lable_value_list.ElementAtOrDefault(label);
}
