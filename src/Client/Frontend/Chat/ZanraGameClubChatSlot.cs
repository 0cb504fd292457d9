/// <summary>A line in the club's chat.</summary>
public sealed class ZanraGameClubChatSlot : ChatLineSlot;
