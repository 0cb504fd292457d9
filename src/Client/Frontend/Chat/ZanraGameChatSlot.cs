/// <summary>A line between two friends.</summary>
public sealed class ZanraGameChatSlot : ChatLineSlot;
