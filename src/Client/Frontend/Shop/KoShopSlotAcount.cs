using Sideline;

/// <summary>A price. Beside one that is reduced stands the full one.</summary>
public sealed class KoShopSlotAcount : Component
{
    /// <summary>Holds the full price.</summary>
    public SceneObject obj_acount = null!;
    public DrawingView img_playment = null!;
    public Label txt_cost_price = null!;
    public Label txt_acount_price = null!;

    /// <summary>What it costs in another currency.</summary>
    public Label Other = null!;

    /// <summary>Shows the price of an offer, in both currencies if it can be had for either.</summary>
    public void Show(ShopBaseInfo? offer)
    {
        PaymentType first = offer?.GetDefaultPriceType() ?? default;
        SetData(first, offer?.playmentList.FirstOrDefault() ?? 0, offer?.PriceFactor ?? 1);
        int other = offer?.paymentTypeList.FindIndex(each => each != first) ?? -1;
        Other.Object.Active = other >= 0;
        if (other >= 0)
        {
            KoGameCurrency price = new(offer!.paymentTypeList[other], offer.SetCountPrice(offer.playmentList[other]));
            Other.Text = string.Format(Localization.Localize("SHOP_OR"), price.Text);

            // Two prices leave no room for a third. The badge says how much is off.
            obj_acount.Active = false;
        }
    }

    /// <summary>Shows a price.</summary>
    /// <param name="payment">Its currency.</param>
    /// <param name="cost_price">The full price.</param>
    /// <param name="acount">The share of it that is asked: 0.8 for a fifth less.</param>
    public void SetData(PaymentType payment, int cost_price, float acount)
    {
        Utile.SetPaymentIcon(payment, img_playment);
        ShowAcount(acount);
        txt_acount_price.Text = $"{cost_price:N0}";
        txt_cost_price.Text = $"{(acount < 1 ? (int)(cost_price * acount) : cost_price):N0}";
    }

    public void ShowAcount(float acount) => obj_acount.Active = acount < 1;
}
