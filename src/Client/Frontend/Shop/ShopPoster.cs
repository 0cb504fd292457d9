using Sideline;

/// <summary>The large picture of the first page: a character, else a look, that the account does not have yet.</summary>
public sealed class ShopPoster : Component
{
    public CharacterFigure Figure = null!;
    public Label Title = null!;
    public Label Name = null!;
    public Label Line = null!;

    /// <summary>The price, and the way to him. Who has everybody sees his own player without it.</summary>
    public SceneObject Offer = null!;
    public KoShopSlotAcount Price = null!;

    private ShopBaseInfo? _offer;

    public void Refresh()
    {
        _offer = FindOffer(UsersDataManager.playerInfoList, Ko_GameShop.newPlayerData)
            ?? FindOffer(UsersDataManager.skinInfoList, Ko_GameShop.newSkinData);
        RewardData shown = _offer?.rewardData ?? new(REWARDTYPE.SKIN, UsersDataManager.instance.ShowLobbyCharacterID, 1);
        if (shown.Look is not { } look)
        {
            return;
        }

        bool isCharacter = look.skinIndex == SkinData.First;
        Figure.Show(look.model);
        Title.Text = Localization.Localize(_offer is null ? "SHOP_ALL_OWNED" : isCharacter ? "BUY_PLAYER" : "BUY_LOOK");
        Name.Text = Utile.GetCharacterName(look);
        Line.Text = isCharacter
            ? Localization.Localize(
                $"HEROCONTROL{CharacterDataManager.instance.GetCharacterDataByID(look.playerID)?.location}")
            : Utile.GetNickName(look);
        Offer.Active = _offer is not null;
        Price.Show(_offer);
    }

    /// <summary>The button was pressed.</summary>
    public void Visit()
    {
        if (_offer is not null)
        {
            Ko_GameShop.Visit(_offer);
        }
    }

    /// <summary>What is put forward, unless the account has got it meanwhile.</summary>
    private static ShopBaseInfo? FindOffer(List<ShopBaseInfo> offers, ShopData? featured) => offers.Find(
        offer => offer.rewardData is { IsOwned: false } sold && sold.RewardKey == featured?.rewardData.RewardKey);
}
