using Sideline;

/// <summary>Somebody in one of the lists of the friends' screen, with the buttons of that list.</summary>
public sealed class FriendSlot : ScrollableCell<FriendData>
{
    public PersonView Person = null!;

    /// <summary>What a friend is doing, or for how long he has been away.</summary>
    public Label State = null!;
    public SceneObject Lamp = null!;

    /// <summary>The buttons of a friend.</summary>
    public SceneObject Friend = null!;

    /// <summary>He has written something that the user has not read.</summary>
    public SceneObject TalkMark = null!;
    public ApplyFriendSlot Apply = null!;
    public PushFriendSlot Push = null!;

    private ZanraGameFriend? Screen => objects?.FirstOrDefault() as ZanraGameFriend;

    /// <summary>Opens his card.</summary>
    public void ShowCard()
    {
        if (Item.friendType == EnumFriendType.GameFriend)
        {
            Screen?.Card.ShowFriendInfo(Item);
        }
        else
        {
            MyUserInfo.ShowOf(Item.uid);
        }
    }

    /// <summary>Talks to him alone.</summary>
    public void Talk()
        => KoPOPWINMgr.ShowPOPWin(new ZanraGameChatWindowContext { isFriend = true, friendData = Item });

    public void ShowMark() => TalkMark.Active = Item is not null && ChatLog.Unread.Contains(Item.uid);

    public void WriteNote() => Screen?.Writer.ShowPaperInfo(Item);

    /// <summary>Ends the friendship, of which the back end tells both alike.</summary>
    public void Delete()
    {
        int uid = Item.uid;
        KoPOPWindowUI.instance.ShowOkCancel(
            string.Format(Localization.Localize("FRIENDS_DELETE"), Markup.Plain(Item.name)), null, "", "",
            () => Screen?.Ask(Http.DeleteFriend(Sid, uid)));
    }

    protected override void Show(FriendData person)
    {
        Person.Show(person);
        bool isFriend = person.friendType == EnumFriendType.GameFriend;
        Lamp.Active = isFriend && person.status > 0;
        State.Text = isFriend ? Friends.StateOf(person) : "";
        Friend.Active = isFriend;
        ShowMark();
        Apply.Object.Active = person.friendType == EnumFriendType.ApplyFriend;
        Push.Object.Active = person.friendType == EnumFriendType.PushFriend;
        Apply.SetData(person);
        Push.SetData(person);
    }
}
