using Sideline;

/// <summary>Something that medals buy.</summary>
public sealed class DuelWareSlot : ScrollableCell<StrongestShopData>
{
    public NewRewardItem Reward = null!;

    /// <summary>For how long somebody is lent.</summary>
    public Label Term = null!;
    public Label Price = null!;
    public SceneObject BuyButton = null!;

    /// <summary>Stands there instead of the price.</summary>
    public SceneObject Owned = null!;

    /// <summary>Asks whether so many medals are to be given for it.</summary>
    public void Buy()
    {
        (StrongestShopData ware, DuelContest? contest) = (Item, objects is [DuelContest shown] ? shown : null);
        if (UsersDataManager.instance.CountInBag(global::Reward.DuelMedal) < ware.price)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("DUELS_TOO_FEW"));
            return;
        }

        KoPOPWindowUI.instance.ShowOkCancel(
            string.Format(Localization.Localize("DUELS_BUY"), ware.price, ware.name), null, "", "",
            () => contest?.Buy(ware));
    }

    protected override void Show(StrongestShopData ware)
    {
        Reward.SetData(ware.rewardData, NewRewardItem.EnumRewardType.ShowType, 1, ShowEffect: false);
        Term.Text = ware.rewardData.RewardType == REWARDTYPE.CHARACTER ? ware.desc : "";
        Price.Text = DuelContest.Medals(ware.price);
        (BuyButton.Active, Owned.Active) = (!ware.rewardData.IsOwned, ware.rewardData.IsOwned);
    }
}
