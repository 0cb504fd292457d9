namespace Zanra;

/// <summary>Card effects that have just taken effect.</summary>
public sealed partial class CardEffect_Enable : Message
{
    [Repeated(1)] public partial List<CardEffect> card_effects { get; }
}
