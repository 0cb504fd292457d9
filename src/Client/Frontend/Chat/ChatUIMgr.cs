public static class ChatUIMgr
{
    /// <summary>The emoji that are shown in chat texts, the newest first.</summary>
    public static readonly LinkedList<EmojiChatUI> emojiList = new();
}
