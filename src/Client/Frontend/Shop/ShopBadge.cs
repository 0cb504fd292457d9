using Sideline;

/// <summary>Says what is special about an offer.</summary>
public sealed class ShopBadge : Component
{
    public Label Words = null!;

    public void Show(ShopBaseInfo offer)
    {
        Words.Text = offer.GetLabelName(0);
        Object.Active = Words.Text.Length > 0 && !offer.IsOver;
    }
}
