/// <summary>A price.</summary>
public sealed class KoGameCurrency(PaymentType paymentType, int value)
{
    public PaymentType paymentType = paymentType;
    public int value = value;

    public KoGameCurrency(int type, int value)
        : this((PaymentType)type, value)
    {
    }
}
