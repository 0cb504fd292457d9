using Sideline;

/// <summary>Shows the titles of the offers.</summary>
public sealed class GamePromotion : KoWINUIBehaviour
{
    public Label Offers = null!;

    public GamePromotionContext? baseContext { get; private set; }

    public override void Open()
    {
        baseContext = context as GamePromotionContext;
        base.Open();
    }

    public override void Refresh() => Offers.Text = string.Join(
        '\n', GamePromotionCtrl.promotionDtoList.Where(offer => offer.Show == 1).Select(offer => offer.Title));

    public void OnCloseWindow() => Back();
}
