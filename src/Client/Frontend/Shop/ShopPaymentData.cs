/// <summary>A way to pay for an offer.</summary>
public sealed class ShopPaymentData
{
    public int value;
    public int limited;

    /// <summary>The <see cref="PaymentType"/>.</summary>
    public int type;
}
