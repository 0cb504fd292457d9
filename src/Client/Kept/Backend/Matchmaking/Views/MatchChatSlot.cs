/// <summary>A line of the chat before a match.</summary>
public sealed class MatchChatSlot : ScrollableCell;
