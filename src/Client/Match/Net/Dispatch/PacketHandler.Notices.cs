namespace Zanra;

/// <content>What the match server counts for the characters: gauges, cooldowns, buffs and modifiers.</content>
public sealed partial class PacketHandler
{
    /// <summary>Told of card effects that have just taken effect.</summary>
    public static Action<CardEffect_Enable>? cardEffect_EnableAction;
}
