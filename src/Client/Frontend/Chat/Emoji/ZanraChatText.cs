using System.Numerics;
using System.Text.RegularExpressions;
using Sideline;

/// <summary>A chat line's words, with a moving emoji in place of each code such as "#7". It must begin at the top left.</summary>
[Patchable]
public sealed class ZanraChatText : ZanraText
{
    private const int RoomSide = 32;
    private const float LeastHeight = 50;

    public static readonly Regex regex = new("#(1[0-9][0-9]|[1-9][0-9]|[0-9])");

    /// <summary>The emoji that are seen.</summary>
    public readonly List<EmojiChatUI> drawEmojiList = [];

    /// <summary>The numbers of those that the text has, in its order.</summary>
    public readonly List<string> emojisInfo = [];

    /// <summary>The emoji of this text have been asked for.</summary>
    public bool hasDrawnEmoji;

    /// <summary>Counts the texts, since an emoji may arrive when there is another.</summary>
    private int _number;

    /// <summary>The words. What a player has typed goes through <see cref="Markup.Plain"/> first.</summary>
    public string text
    {
        get => Text;
        set
        {
            _number++;
            hasDrawnEmoji = false;
            ClearEmoji();
            emojisInfo.Clear();
            Text = regex.Replace(value, code =>
            {
                string id = code.Groups[1].Value;
                if (!EmojiMgr.HasEmoji(id))
                {
                    return code.Value;
                }

                emojisInfo.Add(id);
                return Markup.Room(RoomSide);
            });
            RealWidth = WidthOf(Text);
            RealHeight = MathF.Max(PlaceRect.Of(Object).PreferredSize.Y, LeastHeight);
            Get<Place>()?.Height = new Extent(0, RealHeight);
        }
    }

    /// <summary>The same words where emoji cannot stand: an icon for each.</summary>
    public static string WithIcons(string words) => regex.Replace(
        words,
        code => code.Groups[1].Value is var id && EmojiMgr.HasEmoji(id) ? $"[:{EmojiMgr.GetEmojiInfo(id)!.icon}]" : code.Value);

    public void ClearEmoji()
    {
        while (drawEmojiList is [.., { } last])
        {
            Remove(last);
        }
    }

    public void DrawEmojiToScreen()
    {
        foreach ((string id, Vector2 room) in emojisInfo.Zip(FindRooms()))
        {
            SetEmoji(room, id);
        }
    }

    /// <param name="position">Its middle, from the text's top left.</param>
    /// <param name="emojiID">Its number.</param>
    public void SetEmoji(Vector2 position, string emojiID)
    {
        int asked = _number;
        EmojiChatUI.AddEmoji(emojiID, Object, emoji =>
        {
            drawEmojiList.Add(emoji);
            if (asked != _number)
            {
                Remove(emoji);
                return;
            }

            Place place = emoji.selfObj.GetOrAdd<Place>();
            Vector2 corner = position - (emoji.eInfo.size / 2);
            (place.X, place.Y) = (new Extent(0, corner.X), new Extent(0, corner.Y));
        });
    }

    /// <summary>Once for each text, as soon as it is laid out.</summary>
    protected override void OnFrame()
    {
        if (!hasDrawnEmoji)
        {
            hasDrawnEmoji = true;
            DrawEmojiToScreen();
        }
    }

    protected override void OnDestroyed() => ClearEmoji();

    private void Remove(EmojiChatUI emoji)
    {
        drawEmojiList.Remove(emoji);
        ChatUIMgr.emojiList.Remove(emoji);
        emoji.selfObj.OrNull()?.Destroy();
    }
}
