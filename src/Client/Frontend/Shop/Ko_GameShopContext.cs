using Newtonsoft.Json.Linq;

/// <summary>The shop. Its catalogue is read here, because other screens sell out of it too.</summary>
/// <param name="tabIndex">The page that it begins with.</param>
/// <param name="tabInnerIndex">For the page of fragments: 0 characters, 1 looks.</param>
public sealed class Ko_GameShopContext(int tabIndex = (int)Ko_GameShop.ShopTab.Recommend, int tabInnerIndex = 0)
    : UIContext(
    41, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/ko_gameshop.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>Kept for scripts.</summary>
    public static int experienceTime = -1;

    public int tab_index = tabIndex;
    public int tab_inner_index = tabInnerIndex;

    /// <summary>Takes over the catalogue. At a fault it stops, and keeps what it has read.</summary>
    public static void ShopInfo(string info)
    {
        ClearCharacterAndSkinList();
        UsersDataManager.recommendInfoList.Clear();
        UsersDataManager.toolInfoList.Clear();
        JToken detail = Reply.Detail(info);
        Ko_GameShop.ReadGoods(detail);
        try
        {
            foreach (JToken entry in detail.Items("shop_list"))
            {
                Add(entry);
            }
        }
        catch (FormatException error)
        {
            Log.Warning($"The shop's catalogue is wrong: {error.Message}");
        }
    }

    /// <summary>Takes over how much the account has bought today of what is sold so many times a day.</summary>
    internal static void ReadPurchases(string reply)
    {
        Dictionary<int, int> bought = Reply.Detail(reply).Items("bought_list")
            .ToDictionary(offer => offer.Int("id"), offer => offer.Int("num"));
        foreach (ShopBaseInfo item in UsersDataManager.recommendInfoList.Concat(UsersDataManager.toolInfoList))
        {
            item.limited_time = bought.GetValueOrDefault(item.ID);
        }
    }

    public static void ClearCharacterAndSkinList()
    {
        UsersDataManager.playerInfoList.Clear();
        UsersDataManager.skinInfoList.Clear();
    }

    /// <summary>Has the scripts take up the reply to a purchase.</summary>
    public static void GetReward(string text) => LuaScriptMgr.Instance?.CallLuaFunction("ShopGlobal.GetReward", text);

    /// <summary>
    /// Gives the account what a purchase has brought, and shows it. The catalogue counts what is bought in a day.
    /// </summary>
    public static void TakePurchase(string text)
    {
        JToken detail = Reply.Detail(text);
        RewardData.ParseRewardJsonList(detail.Field("rewards"), out List<RewardData> rewards);
        RewardData.GetRewardDataList(rewards);
        UsersDataManager.instance.ReadPurses(detail);
        HttpModule.instance.GetShopInfo(
            UsersDataManager.instance.playUserData.sid,
            callBack: ShopInfo,
            callAfter: UIContextMgr.NotifyCurrentUIUpdate);
        Utile.ShowReward(
            rewards, Localization.Localize("TipInfo36"), null, GetRewardType.Buying, StoryPartState.None);
    }

    private static void Add(JToken entry)
    {
        (ShopBaseInfo Offer, List<ShopBaseInfo> Page)? place = entry.Int("shop_page", 0) switch
        {
            1 => (new ShopRecommendingInfo(), UsersDataManager.recommendInfoList),
            2 => (new ShopPlayerInfo(), UsersDataManager.playerInfoList),
            3 => (new ShopSkinInfo(), UsersDataManager.skinInfoList),
            4 => (new ShopToolInfo(), UsersDataManager.toolInfoList),
            _ => null,
        };
        if (place is not { Offer: { } offer, Page: { } page })
        {
            return;
        }

        offer.Read(entry);
        int key = offer.rewardData?.RewardKey ?? 0;
        CharacterDataManager catalogue = CharacterDataManager.instance;
        if (offer is ShopSkinInfo && catalogue.GetSkinDataByID(key) is null)
        {
            Log.Warning($"The shop sells the look {key}, which does not exist.");
        }

        offer.position = offer switch
        {
            ShopPlayerInfo => catalogue.GetCharacterPositionByID(key),
            ShopSkinInfo => catalogue.GetCharacterPositionByID(catalogue.GetCharacterIDBySkinID(key)),
            _ => "",
        };
        page.Add(offer);
    }
}
