using Sideline;

/// <summary>Somebody's words in the chat. Its height is theirs.</summary>
public abstract class ChatLineSlot : ScrollableCell
{
    private const float Above = 26;
    private const float Least = 54;
    private const float Below = 6;

    public DrawingView Head = null!;
    public DrawingView Frame = null!;
    public Label Name = null!;
    public ZanraChatText Words = null!;

    /// <summary>Marks what the user has said himself.</summary>
    public SceneObject Own = null!;

    private int _uid;

    public void Show(ZanraGameChatData line)
    {
        _uid = line.uid;
        Own.Active = line.uid == UsersDataManager.instance.playUserData.uid;
        Head.Object.Active = line.uid != 0;
        Head.Get<Touchable>()?.Enabled = !Own.Active;
        if (line.uid != 0)
        {
            AssetBundleLoader.LoadSprite(Friends.HeadPath(line.head_id), Head);
            CommonFunc.LoadHeadFrame(Frame, line.frame);
        }

        Name.Text = Markup.Plain(line.name);
        Words.text = Markup.Plain(line.msg);
        Get<Place>()?.Height
            = new Extent(0, MathF.Max(Least, Above + PlaceRect.Of(Words.Object).PreferredSize.Y + Below));
    }

    /// <summary>Opens the card of whoever has said it.</summary>
    public void OpenCard() => MyUserInfo.ShowOf(_uid);
}
