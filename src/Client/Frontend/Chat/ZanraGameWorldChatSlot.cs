/// <summary>A line that everybody reads.</summary>
public sealed class ZanraGameWorldChatSlot : ChatLineSlot;
