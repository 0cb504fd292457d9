/// <summary>A price.</summary>
public sealed class KoGameCurrency(PaymentType paymentType, int value)
{
    /// <summary>
    /// Outside initialisers this field hides the constructor parameter of the same name, so Text
    /// follows later changes to it.
    /// </summary>
    public PaymentType paymentType = paymentType;
    public int value = value;

    /// <summary>
    /// The cast rejects no number; Text shows an undefined one as gems.
    /// </summary>
    public KoGameCurrency(int type, int value)
        : this((PaymentType)type, value)
    {
    }

    /// <summary>As a label shows it.</summary>
    public string Text => paymentType switch
    {
        PaymentType.Coin => "[:coin]",
        PaymentType.CharacterFrag => "[:cards]",
        PaymentType.SkinFrag => "[:shoe]",
        _ => "[:gem]",
    } + $" {value:N0}";
}
