using Newtonsoft.Json.Linq;
using Request = HqSocket.HqSocketMsg;

/// <summary>What pieces are exchanged for, as the back end last told it.</summary>
public sealed class GameShopTool
{
    public static readonly List<PlayerFragShop> playerFragShopList = [];
    public static readonly List<SkinFragShop> skinFragShopList = [];

    public static GameShopTool Instance { get; } = new();

    /// <summary>For how many pieces a character or a look is exchanged, or none.</summary>
    internal static PieceOffer? Find(RewardData? sold) => playerFragShopList.Concat<PieceOffer>(skinFragShopList)
        .FirstOrDefault(offer => offer.Sold.RewardType == sold?.RewardType && offer.Sold.RewardKey == sold.RewardKey);

    /// <summary>Fetches it.</summary>
    /// <param name="opens">Whether the shop is then opened on that page.</param>
    /// <param name="type">Whether with characters (1) or looks (2).</param>
    public Request? GetFragShopInfo(bool opens, int type) => HttpModule.instance.GetFragShopInfo(
        callBack: OnSuccessGetFragShopInfo,
        callAfter: opens ? () => Utile.OpenShop(Ko_GameShop.ShopTab.Frag, type - 1) : null);

    public void OnSuccessGetFragShopInfo(string reply)
    {
        JToken detail = Reply.Detail(reply);
        UsersDataManager.instance.ReadPurses(detail);
        playerFragShopList.Clear();
        playerFragShopList.AddRange(detail.Items("player_shop").Select(
            offer => new PlayerFragShop { playerID = offer.Int("playerid", 0), needFrag = offer.Int("need_frag", 0) }));
        skinFragShopList.Clear();
        skinFragShopList.AddRange(detail.Items("skin_shop").Select(
            offer => new SkinFragShop { skinID = offer.Int("skinid", 0), needFrag = offer.Int("need_frag", 0) }));
    }

    public bool IsCanExchangeHero(int id) => GetPlayerNeedFrag(id) > 0;

    public bool IsCanExchangeSkin(int id) => GetSkinNeedFrag(id) > 0;

    /// <summary>How many pieces a character costs; 0 if he is not exchanged for any.</summary>
    public int GetPlayerNeedFrag(int id) => playerFragShopList.Find(offer => offer.playerID == id)?.needFrag ?? 0;

    /// <summary>The same of a look.</summary>
    public int GetSkinNeedFrag(int id) => skinFragShopList.Find(offer => offer.skinID == id)?.needFrag ?? 0;
}
