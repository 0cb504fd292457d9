/*
 * Lists the offers whose Show is 1 and leads to the place of the one pressed. The list is read as
 * GamePromotionCtrl holds it, with no request from here.
 */
using Sideline;

/// <summary>Says what is special today, and leads there.</summary>
public sealed class GamePromotion : KoWINUIBehaviour
{
    public Place Rows = null!;
    public PromotionRow Row = null!;

    public GamePromotionContext? baseContext { get; private set; }

    public override void Open()
    {
        baseContext = context as GamePromotionContext;
        base.Open();
    }

    public override void Refresh() => Utile.AddChild(
        Rows.Transform, Row, GamePromotionCtrl.promotionDtoList.FindAll(offer => offer.Show == 1),
        (GamePromotionDto offer, PromotionRow row) => row.Show(offer, Go));

    public void OnCloseWindow() => Back();

    private void Go(FunTag place)
    {
        // Comes before the switch, so the window is left first, and also for a place that has no
        // case below.
        Back();
        switch (place)
        {
            case FunTag.Function_Shop:
                Utile.OpenShop(Ko_GameShop.ShopTab.Tools, 0);
                break;
            case FunTag.Function_Qualifying:
                Utile.OpenLadder();
                break;
            case FunTag.Function_Club:
                Utile.OpenGameClub();
                break;
        }
    }
}
