/*
 * Fills the open shop page from the catalogue lists in UsersDataManager, and sends a chosen offer
 * on to the screen or window that sells it. Refresh is the way in: it sets the tabs and panels
 * from tabIndex, then hands over to the update method of that page. Characters and looks pass
 * through ShowCards, which filters, sorts and remembers their order in _order; items and
 * recommendations go straight to Fill. Whoever changes the tab or the position must empty _order
 * first, or the old order may survive.
 */
using Sideline;

/// <content>The lists of the pages, and their order.</content>
public sealed partial class Ko_GameShop
{
    /// <summary>Chooses by position among characters and looks.</summary>
    public SceneObject obj_characterOrSkinTab = null!;
    public TabDatas sortTabs = new();

    public ScrollableAreaController scrollarea_recomend = null!;
    public ScrollableAreaController scrollarea_characterskin = null!;

    /// <summary>Stands beside the shorter lists.</summary>
    public ShopPoster Poster = null!;

    /// <summary>What the list shows, from its top: whoever buys one after the other finds the next where he has seen it.</summary>
    private List<int> _order = [];

    public HeroSortType sortType => (HeroSortType)Picked;

    /// <summary>Shows what the open page sells now.</summary>
    public override void Refresh()
    {
        ShopTab tab = (ShopTab)tabIndex;
        // Kept outside the screen because GetShopInfo reads it once the catalogue has arrived.
        UsersDataManager.shopTabIndex = (int)tab;
        SetFunTag();
        SetTab((int)tab);
        // Asks the context and not tab, because tabIndex turns a wish for Recharge (5) into
        // Recommend or another open page and so never equals 5.
        GemNote.Active = wcontext?.tab_index == (int)ShopTab.Recharge;
        obj_characterOrSkinTab.Active = tab is ShopTab.Player or ShopTab.Skin;
        sortTabs.SetContents(Picked);
        TabData.RestChosen(sortTabs.obj_tab, Picked);
        (obj_NormalPanel.Active, obj_FragPanel.Active) = (tab != ShopTab.Frag, tab == ShopTab.Frag);
        // With all pages closed tab is -1, which matches no case, so the lists keep what they
        // held.
        switch (tab)
        {
            case ShopTab.Player or ShopTab.Skin:
                UpdateShopPanel();
                break;
            case ShopTab.Tools:
                UpdateShopTool();
                break;
            case ShopTab.Recommend:
                UpdateShopRecommend();
                break;
            // If the panel already shows the wanted kind of pieces it is refreshed in place;
            // otherwise it is opened anew for that kind.
            case ShopTab.Frag when FrageShop.type == PiecesFor && FrageShop.tabindex >= 0:
                FrageShop.Refresh();
                break;
            case ShopTab.Frag:
                FrageShop.Open(PiecesFor);
                break;
        }
    }

    public void OnClickTab1_All() => ChooseSort(HeroSortType.All);

    public void OnClickTab1_C() => ChooseSort(HeroSortType.Center);

    public void OnClickTab1_F() => ChooseSort(HeroSortType.Forward);

    public void OnClickTab1_G() => ChooseSort(HeroSortType.Guard);

    public void UpdateShopPanel()
    {
        if (tabIndex == (int)ShopTab.Skin)
        {
            UpdateShopSkin();
        }
        else if (tabIndex == (int)ShopTab.Player)
        {
            UpdateShopPlayer();
        }
    }

    public void UpdateShopPlayer() => ShowCards(UsersDataManager.playerInfoList, SortPlayer);

    public void UpdateShopSkin() => ShowCards(UsersDataManager.skinInfoList, SortSkin);

    public void UpdateShopTool() => Fill(scrollarea_recomend, UsersDataManager.toolInfoList);

    public void UpdateShopRecommend() => Fill(scrollarea_recomend, UsersDataManager.recommendInfoList);

    /// <summary>Picks those of the chosen position.</summary>
    public void GetPositionSort(List<ShopBaseInfo> offers, out List<ShopBaseInfo> picked)
    {
        string[] positions = sortType switch
        {
            HeroSortType.Center => ["C"],
            HeroSortType.Forward => ["SF", "PF"],
            HeroSortType.Guard => ["SG", "PG"],
            _ => [],
        };
        // FindAll makes a new list, so ShowCards can sort it without reordering the catalogue.
        picked = offers.FindAll(offer => positions.Length == 0 || positions.Contains(offer.position));
    }

    /// <summary>Whom the account has comes last; of the others those with a label first, and then the cheapest.</summary>
    public static int SortPlayer(ShopBaseInfo a, ShopBaseInfo b)
    {
        // Tuples compare from the left and false comes before true, so owned characters go last.
        // Negated numbers put the higher first: label 3 becomes -3 and precedes no label, 0.
        // Prices are compared only within one currency, Coin (1) before Cash (2). The key at the
        // end settles ties, since List.Sort does not keep equal entries in order.
        return PlaceOf(a).CompareTo(PlaceOf(b));

        static (bool, int, int, int, float, int) PlaceOf(ShopBaseInfo offer) => offer is ShopPlayerInfo { IsOwner: true }
            ? (true, 0, 0, 0, 0, KeyOf(offer))
            : (false, -offer.lable_list.FirstOrDefault(), -offer.gowaytab.path, (int)offer.GetDefaultPriceType(),
                offer.GetDefaultPrice(), KeyOf(offer));
    }

    /// <summary>The same of looks, but those come first that one of the account's characters can wear.</summary>
    public static int SortSkin(ShopBaseInfo a, ShopBaseInfo b)
    {
        // The label still outranks whether a look can be worn; after these come higher quality,
        // the lower path and the lower price.
        return PlaceOf(a).CompareTo(PlaceOf(b));

        static (bool, int, bool, int, int, float, int) PlaceOf(ShopBaseInfo offer) => offer is ShopSkinInfo { IsOwner: true }
            ? (true, 0, false, 0, 0, 0, KeyOf(offer))
            : (false, -offer.lable_list.FirstOrDefault(), offer is not ShopSkinInfo { IsCharacterOwner: true },
                -offer.quality, offer.gowaytab.path, offer.GetDefaultPrice(), KeyOf(offer));
    }

    /// <summary>Leads to where something is sold.</summary>
    internal static void Visit(ShopBaseInfo offer)
    {
        if (offer.rewardData is { RewardType: REWARDTYPE.CHARACTER or REWARDTYPE.SKIN } sold)
        {
            UIContextMgr.Push(new KoShopCharacterDetailContext((int)sold.RewardType, sold.RewardKey, offer));
        }
        else
        {
            KoPOPWINMgr.ShowPOPWin(new KoShopItemBugWinContext(offer, Ko_GameShopContext.GetReward));
        }
    }

    /// <summary>Sells a character or a look at once. What is to be had elsewhere is shown with the way there.</summary>
    internal static void Sell(ShopBaseInfo offer, Action? bought = null)
    {
        // The callback bought goes only to the purchase window; on the way through Visit it is
        // dropped.
        if (offer.Way is null && offer.rewardData is { } sold)
        {
            KoPOPWINMgr.ShowPOPWin(new KoShopCharacterBuyPOPWinContext(
                (int)sold.RewardType, offer, Ko_GameShopContext.GetReward, bought));
        }
        else
        {
            Visit(offer);
        }
    }

    private static int KeyOf(ShopBaseInfo offer) => offer.rewardData?.RewardKey ?? 0;

    private void ChooseSort(HeroSortType sort)
    {
        Picked = (int)sort;
        // Going from all positions to one leaves only known keys, so without this ShowCards would
        // keep the old order instead of sorting afresh.
        _order = [];
        scrollarea_characterskin.Clear();
        Refresh();
    }

    private void ShowCards(List<ShopBaseInfo> offers, Comparison<ShopBaseInfo> order)
    {
        GetPositionSort(offers, out List<ShopBaseInfo> picked);
        picked.Sort(order);
        // If 7, 9, 4 were shown and 7 has just been bought, sorting gives 9, 4, 7; as all three
        // keys are known, the old places are restored. One unknown key, or an empty _order, lets
        // the fresh sorting stand.
        if (picked.TrueForAll(offer => _order.Contains(KeyOf(offer))))
        {
            picked.Sort((a, b) => _order.IndexOf(KeyOf(a)).CompareTo(_order.IndexOf(KeyOf(b))));
        }

        _order = picked.ConvertAll(KeyOf);
        Fill(scrollarea_characterskin, picked);
    }

    private void Fill(ScrollableAreaController list, List<ShopBaseInfo> offers)
    {
        scrollarea_recomend.Object.Active = Poster.Object.Active = list == scrollarea_recomend;
        scrollarea_characterskin.Object.Active = list == scrollarea_characterskin;
        Poster.Refresh();
        list.Refill(offers);
    }
}
