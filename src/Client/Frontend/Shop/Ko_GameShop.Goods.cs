using Newtonsoft.Json.Linq;

/// <content>What the back end puts forward beside its catalogue. Scripts read it too.</content>
public sealed partial class Ko_GameShop
{
    public static readonly List<ShopData> recommendGoodsList = [];
    public static readonly List<ShopData> hotGoodsList = [];
    public static readonly List<ShopData> playerList = [];
    public static readonly List<ShopData> skinList = [];
    public static readonly List<ShopData> discountGoodsList = [];

    public static ShopData? recommendBannerData;
    public static ShopData? newPlayerData;
    public static ShopData? newSkinData;

    // What it costs to draw one rune, or five.
    public static int oneBuyCoin;
    public static int fiveBuyCoin;
    public static int oneBuyCash;
    public static int fiveBuyCash;

    /// <summary>Fetches the catalogue, and shows it on the page that is open by then.</summary>
    public void GetShopInfo() => Ask(Http.GetShopInfo(Sid, callBack: Ko_GameShopContext.ShopInfo), _ =>
    {
        GetShopRuneInfo();
        ShowShopByTabIndex(UsersDataManager.shopTabIndex);
    });

    public void GetShopRuneInfo() => Ask(Http.GetShopRuneInfo(Sid), detail =>
    {
        (oneBuyCoin, fiveBuyCoin) = (detail.Int("one_coin", oneBuyCoin), detail.Int("five_coin", fiveBuyCoin));
        (oneBuyCash, fiveBuyCash) = (detail.Int("one_cash", oneBuyCash), detail.Int("five_cash", fiveBuyCash));
    });

    /// <summary>Takes over what a reply puts forward; what it leaves out stays.</summary>
    internal static void ReadGoods(JToken detail)
    {
        recommendBannerData = ReadOne("recommend_banner") ?? recommendBannerData;
        newPlayerData = ReadOne("new_player") ?? newPlayerData;
        newSkinData = ReadOne("new_skin") ?? newSkinData;
        ReadAll("recommend", recommendGoodsList);
        ReadAll("recommend_hot", hotGoodsList);
        ReadAll("players", playerList);
        ReadAll("skins", skinList);
        ReadAll("discount", discountGoodsList);
        UsersDataManager.ShopVersion = detail.Int("shopversion", UsersDataManager.ShopVersion);

        ShopData? ReadOne(string key) => detail.Has(key) ? ShopData.Read(detail.Field(key)!) : null;

        void ReadAll(string key, List<ShopData> goods)
        {
            if (detail.Has(key))
            {
                goods.Clear();
                goods.AddRange(detail.Items(key).Select(ShopData.Read));
            }
        }
    }
}
