using Sideline;

/// <summary>A character or a look that pieces are exchanged for.</summary>
public sealed class ShopExchangeSlot : ScrollableCell<PieceOffer>
{
    public CharacterFigure Bust = null!;
    public Icon Position = null!;
    public Label Name = null!;
    public Label Price = null!;
    public SceneObject Exchange = null!;

    /// <summary>Stands there instead of it while nobody could wear the look, and leads to whom it fits.</summary>
    public SceneObject Link = null!;

    /// <summary>Stands there instead of both.</summary>
    public SceneObject Owned = null!;

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    /// <summary>Shows it from near.</summary>
    public void Visit() => GoTo(Item.Sold);

    /// <summary>Goes to the character whom the look needs.</summary>
    public void FindWearer() => GoTo(
        new(REWARDTYPE.CHARACTER, Catalogue.GetCharacterIDBySkinID(Item.Sold.RewardKey), 1));

    /// <summary>Asks whether so many pieces are to be given for it.</summary>
    public void Buy()
    {
        (PieceOffer offer, KoGameFragShopPanel? panel) = (Item, objects is [KoGameFragShopPanel shown] ? shown : null);
        if (!Utile.CheckBanlanceEnough(offer.Piece, offer.needFrag))
        {
            Utile.PopBanlanceNotEnoughWin(offer.Piece);
            return;
        }

        string question = offer is SkinFragShop ? "SHOP_EXCHANGE_LOOK" : "SHOP_EXCHANGE_PLAYER";
        KoPOPWindowUI.instance.ShowOkCancel(
            string.Format(Localization.Localize(question), offer.needFrag), null, "", "", () => panel?.Exchange(offer));
    }

    protected override void Show(PieceOffer offer)
    {
        if (offer.Sold.Look is not { } look)
        {
            return;
        }

        Bust.Show(look.model);
        Position.Id = $"pos-{Catalogue.GetCharacterPositionByID(look.playerID)}";
        Name.Text = offer.Sold.Name;
        Price.Text = new KoGameCurrency(offer.Piece, offer.needFrag).Text;
        Owned.Active = offer.Sold.IsOwned;
        Link.Active = !Owned.Active && offer is SkinFragShop
            && Catalogue.GetCharacterDataByID(look.playerID) is not { IsOwnerCharacter: true };
        Exchange.Active = !Owned.Active && !Link.Active;
    }

    private static void GoTo(RewardData reward)
    {
        KoPOPWINMgr.HideAllWin();
        UIContextMgr.Push(new KoShopCharacterDetailContext((int)reward.RewardType, reward.RewardKey));
    }
}
