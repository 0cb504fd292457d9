using Sideline;

/// <summary>Somebody with whom the user can talk alone.</summary>
public sealed class ChatPersonSlot : ScrollableCell<FriendData>
{
    public PersonView Person = null!;

    /// <summary>Says that he is there.</summary>
    public SceneObject Here = null!;

    /// <summary>Says that he has written something new.</summary>
    public SceneObject Mark = null!;

    private ZanraGameChatWindow Window => (ZanraGameChatWindow)Objects![0]!;

    public override bool IsSelected => Window.Talk.Friend == Item.uid;

    public void Choose() => Window.Choose(Conversation.With(Item.uid));

    protected override void Show(FriendData friend)
    {
        Person.Show(friend);
        Here.Active = friend.status > 0;
        Mark.Active = ChatLog.Unread.Contains(friend.uid);
    }
}
