using Sideline;

public sealed class ChatTextTests : IDisposable
{
    private readonly GameProcess _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("hello #1", "hello <quad size=32/>", "1")]
    [InlineData("#10 #1", "#10 <quad size=32/>", "1")]
    [InlineData("#300 #05", "#300 <quad size=32/>5", "0")]
    [InlineData("# 7 ##7", "# 7 #<quad size=32/>", "7")]
    [InlineData("", "", "")]
    public void Codes_of_known_emoji_become_rooms(string words, string shown, string emoji)
    {
        PublicDataManager.AllEmojiIDs.AddRange(["0", "1", "7"]);
        foreach (string id in PublicDataManager.AllEmojiIDs)
        {
            EmojiMgr.emojiDict[id] = new EmojiMgr.EmojiInfo(id);
        }

        ZanraChatText text = new SceneObject("Text").Add<ZanraChatText>();
        text.text = words;
        Assert.Equal((shown, emoji), (text.text, string.Join(' ', text.emojisInfo)));
        Assert.Equal(50, text.RealHeight);
    }
}
