using Sideline;

/// <summary>An emoji that stands in a text.</summary>
public sealed class EmojiChatUI(SceneObject selfObj, PictureView emoji_image, EmojiMgr.EmojiInfo eInfo)
{
    private const string TemplatePath = "Assets/ZanraLobby/Prefabs/GameChat/Emoji.prefab";

    public readonly SceneObject selfObj = selfObj;
    public readonly PictureView emoji_image = emoji_image;
    public readonly EmojiMgr.EmojiInfo eInfo = eInfo;

    /// <summary>The frame that is shown.</summary>
    public int frameTicker;

    /// <summary>Hands over an emoji once its template is there.</summary>
    public static void AddEmoji(string id, SceneObject parent, Action<EmojiChatUI> done)
        => AssetBundleLoader.LoadPrefab(TemplatePath, loaded =>
        {
            if (parent != null && loaded.FirstOrDefault() is { } template
                && EmojiMgr.GetEmojiInfo(id) is { frameNames.Count: > 0 } info)
            {
                PictureView picture = template.Copy<PictureView>(parent);
                EmojiChatUI emoji = new(picture.Object, picture, info);
                emoji.ShowFrame(0);
                PlaceRect.Of(picture.Object).Size = info.size;
                ChatUIMgr.emojiList.AddFirst(emoji);
                done(emoji);
            }
        });

    public void ShowNextFrame() => ShowFrame((frameTicker + 1) % eInfo.frameNames.Count);

    private void ShowFrame(int frame)
    {
        frameTicker = frame;
        EmojiMgr.GetSprite(eInfo.id, eInfo.frameNames[frame])?.ShowIn(emoji_image);
    }
}
