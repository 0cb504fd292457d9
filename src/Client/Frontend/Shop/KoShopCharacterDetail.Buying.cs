using Sideline;

/// <content>What can be done to get it.</content>
public sealed partial class KoShopCharacterDetail
{
    public SceneObject obj_buyButton = null!;
    public Label txt_buy = null!;
    public SceneObject obj_GoWay = null!;
    public Label txt_GoWay = null!;

    /// <summary>Stands there instead while the account has nobody who could wear it.</summary>
    public SceneObject txt_gowayTip = null!;

    /// <summary>Stands there instead of all for who has it.</summary>
    public SceneObject Owned = null!;

    /// <summary>Whether the account has the character, be it on trial.</summary>
    private bool HasCharacter => character_data?.IsOwnerCharacter == true;

    private bool HasSkin => skin_data is { } look && new RewardData(REWARDTYPE.SKIN, look.id, 1).IsOwned;

    public void OnClickBuy()
    {
        if (wcontext?.shopData is { } offer)
        {
            Ko_GameShop.Sell(offer, Refresh);
        }
        else
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("PLAYERS_NOT_SOLD"));
        }
    }

    /// <summary>Goes to where it can be had.</summary>
    public void OnClickGoWay()
    {
        switch (wcontext?.shopData?.gowaytab.path)
        {
            case ShopBaseInfo.ForPieces:
                int type = IsCharacter ? KoGameFragShopPanel.Characters : KoGameFragShopPanel.Looks;
                if (Ko_GameShop.instance is { } shop && UIContextMgr.Holds(shop))
                {
                    Back();
                    shop.ShowShopByTabIndex((int)Ko_GameShop.ShopTab.Frag);
                    shop.FrageShop.Open(type);
                }
                else
                {
                    KoPOPWINMgr.ShowPOPWin(new Ko_GamePieceShopContext(type));
                }

                break;
            case ShopBaseInfo.ByStory:
                Utile.OpenStory();
                break;
            case ShopBaseInfo.ByLogin:
                GameProfitLoginCtrl.ProfitLogin();
                break;
        }
    }

    private void SetButtonState()
    {
        // Who has him on trial can buy him.
        bool isHeld = IsCharacter
            ? character_data is { } shown && Account.IfHasThisHeroCompletely(shown.characterID)
            : HasSkin;
        bool lacksWearer = !IsCharacter && !HasCharacter;
        string? way = wcontext?.shopData?.Way;
        Owned.Active = isHeld;
        obj_buyButton.Active = !isHeld && !lacksWearer && way is null;
        obj_GoWay.Active = !isHeld && way is not null;
        txt_gowayTip.Active = !isHeld && lacksWearer;
        txt_buy.Text = Localization.Localize(IsCharacter ? "PLAYERS_BUY" : "PLAYERS_BUY_LOOK");
        txt_GoWay.Text = way ?? "";
    }
}
