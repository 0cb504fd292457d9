/// <summary>A line in the party's chat.</summary>
public sealed class ZanraGameTeamChatSlot : ChatLineSlot;
