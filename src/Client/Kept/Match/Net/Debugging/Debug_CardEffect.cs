namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class Debug_CardEffect : Message
{
    [Repeated(1)] public partial List<CardEffect> card_effects { get; }
}
