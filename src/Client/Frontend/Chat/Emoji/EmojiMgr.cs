using System.Numerics;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Knows the emoji of the chat: their frames, and where in their pictures those lie.</summary>
public static class EmojiMgr
{
    /// <summary>Where frames lie in their pictures, by the names of the frames.</summary>
    public static readonly Dictionary<string, EmojiMetaInfo> emojiMetaInfoDict = [];

    /// <summary>The sizes in which those places are measured, by emoji.</summary>
    public static readonly Dictionary<string, Vector2> textureMetaInfoDict = [];
    public static readonly Dictionary<string, EmojiInfo> emojiDict = [];

    /// <summary>The frames that were cut out, and those that could not be.</summary>
    public static readonly Dictionary<string, EmojiFrame?> spriteDict = [];

    /// <summary>Whether a number stands for an emoji.</summary>
    public static bool HasEmoji(string id)
        => (PublicDataManager.AllEmojiIDs.Count == 0 || PublicDataManager.AllEmojiIDs.Contains(id.Replace("#", "")))
            && GetEmojiInfo(id) is not null;

    public static EmojiInfo? GetEmojiInfo(string id)
    {
        if (emojiDict.TryGetValue(id, out EmojiInfo? known))
        {
            return known;
        }

        if (AssetBundleLoader.LoadTextAsset("text", id + ".txt") is not { } description)
        {
            Log.Warning("EmojiMgr.GetEmojiInfo:textAsset == null for " + id);
            return null;
        }

        EmojiInfo emoji = new(id);
        JToken root = JsonUtil.Parse(description.Text);
        foreach (JProperty frame in root.Field("frames")?.Children<JProperty>() ?? [])
        {
            emoji.frameNames.Add(frame.Name);
            if (frame.Value.Field("frame") is { } place)
            {
                EmojiMetaInfo found = new(place.Int("x", 0), place.Int("y", 0), place.Int("w", 0), place.Int("h", 0));
                emojiMetaInfoDict[frame.Name] = found;
                emoji.size = Vector2.Max(emoji.size, new Vector2(found.w, found.h));
            }
        }

        if (root.Field("meta").Field("size") is { } size)
        {
            textureMetaInfoDict[id] = new Vector2(size.Int("w", 0), size.Int("h", 0));
        }

        if (root.Field("meta").Has("icon"))
        {
            emoji.icon = root.Field("meta").Text("icon");
        }

        return emojiDict[id] = emoji;
    }

    /// <summary>A frame of an emoji, or none.</summary>
    public static EmojiFrame? GetSprite(string id, string frameName)
    {
        if (spriteDict.TryGetValue(frameName, out EmojiFrame? known))
        {
            return known;
        }

        if (!textureMetaInfoDict.TryGetValue(id, out Vector2 size))
        {
            Log.Warning("No meta info for texture:" + id);
            return null;
        }

        if (!emojiMetaInfoDict.TryGetValue(frameName, out EmojiMetaInfo place))
        {
            Log.Warning("No meta info for emoji:" + frameName);
            return null;
        }

        Picture? picture = AssetBundleLoader.LoadTexture($"assets/zanralobby/res/images/emoji/{id}.png");
        return spriteDict[frameName] = picture is null
            ? null
            : new EmojiFrame(picture, new Box(place.x / size.X, place.y / size.Y, place.w / size.X, place.h / size.Y));
    }

    /// <summary>The first frame, for an emoji that stands still.</summary>
    public static EmojiFrame? GetDefaultSprite(string id)
    {
        EmojiFrame? first = GetEmojiInfo(id) is { frameNames: [{ } name, ..] } ? GetSprite(id, name) : null;
        if (first is null)
        {
            Log.Warning("GetDefaultSprite failed for " + id);
        }

        return first;
    }

    public static Vector2 GetSize(string id) => GetEmojiInfo(id)?.size ?? Vector2.Zero;

    /// <summary>A rectangle, counted from the upper left.</summary>
    public readonly record struct EmojiMetaInfo(int x, int y, int w, int h);

    /// <summary>The part of a picture that is one frame. The picture may be finer than its description counts.</summary>
    public sealed record EmojiFrame(Picture Picture, Box Part)
    {
        public void ShowIn(PictureView view) => (view.Picture, view.Part) = (Picture, Part);
    }

    public sealed class EmojiInfo(string id)
    {
        public readonly string id = id;

        /// <summary>In the order in which they are shown.</summary>
        public readonly List<string> frameNames = [];

        /// <summary>That of the largest frame.</summary>
        public Vector2 size;

        /// <summary>Stands for it among words that have no room for emoji.</summary>
        public string icon = "face-smile";
    }
}
