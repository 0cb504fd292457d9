using Newtonsoft.Json.Linq;
using Sideline;

/// <content>Asking others for their friendship, and answering those who ask.</content>
public sealed partial class ZanraGameFriend
{
    private const int Yes = 1;
    private const int No = 2;

    /// <summary>Looks for players by the beginning of their names, and shows them in place of the suggested ones.</summary>
    public void OnClickSearch()
    {
        string name = searchInput.Text.Trim();
        if (searchInput.Text.Length == 0)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("InputError1"), Object);
            return;
        }

        searchInput.Text = name;
        if (name.Length == 0)
        {
            KoGameMainUIStart.Toast("checkillChar");
            return;
        }

        Turn(PushTab);
        Ask(Http.SearchUser(name), list =>
        {
            searchInput.Text = "";
            Suggest(list);
            EmptyLabel.Text = Localization.Localize("FRIENDS_UNKNOWN");
        });
    }

    /// <summary>Has others suggested.</summary>
    public void OnChangeFriendGroup()
    {
        dataController.Clear();
        Fetch();
    }

    /// <summary>Asks all who are suggested.</summary>
    public void OnAddAll()
    {
        List<FriendData> others = pushFriendList.FindAll(each => each.isGrayAdd);
        if (Account.friendList.Count >= UsersDataManager.friendMaxCount)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("好友列表已满"));
        }
        else if (others is [])
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize(pushFriendList is [] ? "FRIENDS_NOBODY" : "TipInfo43"));
        }
        else
        {
            HandleApply(others, btnGroup2.Find("AddAll")?.Get<Touchable>());
        }
    }

    public void OnRefuseAll() => HandleReplyFriendApply(applyFriendList, No, btnGroup1.Find("RefuseAll")?.Get<Touchable>());

    /// <summary>The friends may be more than when the screen opened, so they are counted anew.</summary>
    public void OnReceiveAll()
    {
        if (applyFriendList is [])
        {
            return;
        }

        Touchable? button = btnGroup1.Find("ReceiveAll")?.Get<Touchable>();
        Ask(Http.GetFriendList(Sid, callBack: Account.ParseFriendList), asker: button, show: _ =>
        {
            if (UsersDataManager.friendMaxCount < applyFriendList.Count + Account.friendList.Count)
            {
                KoPOPWindowUI.instance.ShowOk(Localization.Localize("添加成功会超过上限，请逐个添加"));
            }
            else
            {
                HandleReplyFriendApply(applyFriendList, Yes, button);
            }
        });
    }

    /// <summary>Asks some for their friendship.</summary>
    internal void HandleApply(IReadOnlyCollection<FriendData> others, Component? asker)
        => Ask(Http.ApplyFriend(Sid, Name(others)), _ => Note(others), asker);

    /// <summary>Answers some who have asked. Who could not be answered goes on waiting.</summary>
    internal void HandleReplyFriendApply(IReadOnlyCollection<FriendData> askers, int reply, Component? asker)
    {
        if (askers.Count > 0)
        {
            Ask(Http.ReplyFriendApply(Sid, Name(askers), reply), (JToken _) => Fetch(), asker);
        }
    }

    private static string Name(IEnumerable<FriendData> people)
        => string.Concat(people.Select(each => $"&fuid={each.uid}"));

    private void Note(IReadOnlyCollection<FriendData> others)
    {
        foreach (FriendData other in others)
        {
            other.isGrayAdd = false;
        }

        // To somebody who has asked first it was a yes.
        bool areFriends = others.All(other => Account.IsFriend(other.uid));
        KoGameMainUIStart.Toast(areFriends ? "FRIENDS_JOINED" : "ADDFRIEND1");
        UpdateFriendList();
    }
}
