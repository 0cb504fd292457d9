using Sideline;

/// <summary>Exchanges pieces for characters and looks: a page of the shop, and a window of its own.</summary>
public sealed class KoGameFragShopPanel : View
{
    public const int Characters = 1;
    public const int Looks = 2;

    public List<TabData> fragtabs = [];
    public ScrollableAreaController scrollableAreaController = null!;

    /// <summary>How many pieces the account has.</summary>
    public Label fragNum = null!;
    public DrawingView img_fragIcon = null!;
    public LongPressOrClickRewardTrigger press_reward = null!;

    public int tabindex { get; private set; } = -1;

    /// <summary>What the open tab shows: <see cref="Characters"/> or <see cref="Looks"/>.</summary>
    public int type { get; private set; } = Characters;

    /// <summary>Shows one of its tabs, and asks what there is now.</summary>
    public void Open(int type)
    {
        this.type = type;
        Object.Active = true;
        ShowTabPanel();
        Ask(GameShopTool.Instance.GetFragShopInfo(opens: false, type), _ => Refresh());
    }

    /// <summary>Chooses the tab of its type anew.</summary>
    public void ShowTabPanel()
    {
        tabindex = -1;
        if (type == Looks)
        {
            OnClickTab2();
        }
        else
        {
            OnClickTab1();
        }
    }

    public void OnClickTab1() => TurnTo(0);

    public void OnClickTab2() => TurnTo(1);

    /// <summary>Shows what can be exchanged, and for how many pieces.</summary>
    public void Refresh()
    {
        press_reward.m_rewardData = new(
            REWARDTYPE.ITEM, type == Looks ? Reward.SkinFragment : Reward.CharacterFragment, 1);
        if (type == Looks)
        {
            Utile.SetSkinFrag(img_fragIcon);
            scrollableAreaController.Refill(GameShopTool.skinFragShopList, this);
        }
        else
        {
            Utile.SetCharacterFrag(img_fragIcon);
            scrollableAreaController.Refill(GameShopTool.playerFragShopList, this);
        }

        UpdateFragNum();
    }

    public void UpdateFragNum()
    {
        UserData user = UsersDataManager.instance.playUserData;
        fragNum.Text = $"{(type == Looks ? user.skinFrag : user.playerFrag):N0}";
    }

    public void BuyPlayer(int id)
        => Ask(Http.BuyPlayerUseFrag(id, callBack: Ko_GameShopContext.GetReward), _ => Refresh());

    public void BuySkin(int id) => Ask(Http.BuySkinUseFrag(id, callBack: Ko_GameShopContext.GetReward), _ => Refresh());

    internal void Exchange(PieceOffer offer)
    {
        if (offer is SkinFragShop)
        {
            BuySkin(offer.Sold.RewardKey);
        }
        else
        {
            BuyPlayer(offer.Sold.RewardKey);
        }
    }

    private void TurnTo(int tab)
    {
        if (tab == tabindex)
        {
            return;
        }

        (tabindex, type) = (tab, tab + 1);
        facade.SendMessageCommand(NotiConst.Shop_SetShopInnerTabIndex, tab);
        TabData.Choose(fragtabs, tab);
        TabData.RestChosen(fragtabs, tab);
        scrollableAreaController.Clear();
        Refresh();
    }
}
