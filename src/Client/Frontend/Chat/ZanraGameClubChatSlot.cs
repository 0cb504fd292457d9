using Sideline;

/// <summary>Marks a line of a club's chat for scripts. There are no clubs.</summary>
public sealed class ZanraGameClubChatSlot : Component;
