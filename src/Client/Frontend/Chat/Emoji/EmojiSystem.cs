using Sideline;

/// <summary>Moves the emoji in the text beside it, all at once.</summary>
public sealed class EmojiSystem : Component
{
    private const int FramesBetweenSteps = 16;

    /// <summary>The frames since the last step.</summary>
    public int count;

    private ZanraChatText? chatText;

    protected override void OnCreated() => chatText = Get<ZanraChatText>();

    protected override void OnFrame()
    {
        if (chatText is { hasDrawnEmoji: true } text && ++count >= FramesBetweenSteps)
        {
            count = 0;
            text.drawEmojiList.ForEach(static emoji => emoji.ShowNextFrame());
        }
    }
}
