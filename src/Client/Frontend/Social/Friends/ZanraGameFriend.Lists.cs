/*
 * Asks for the list of the open tab, turns the answer into FriendData and fills the rows. Fetch
 * picks the request by tabIndex, the answer is kept in Account.friendList, applyFriendList or
 * pushFriendList, and UpdateFriendList draws from there. It sends no request itself, so Sort can
 * use it just to reorder. Because it reads tabIndex when it runs, an answer that comes after a
 * change of tab draws the tab that is open by then.
 */
using Newtonsoft.Json.Linq;

/// <content>The three lists: how they are fetched, ordered and shown.</content>
public sealed partial class ZanraGameFriend
{
    private const int ByLevel = 1;
    private const int ByPresence = 2;

    /// <summary>Those who wait for an answer.</summary>
    public List<FriendData> applyFriendList = [];

    /// <summary>Those whom the back end suggests, or has found.</summary>
    public List<FriendData> pushFriendList = [];
    /// <summary>
    /// Must agree with tabIndex2, which starts at 0, the place of the order by presence.
    /// </summary>
    public int sortType = ByPresence;

    /// <summary>
    /// The friends are sorted into a new list at each reading; the other two are handed over as
    /// stored, so their order is settled when the answer arrives.
    /// </summary>
    private List<FriendData> FriendList => tabIndex switch
    {
        FriendsTab => SortFriend(Account.friendList, sortType),
        ApplyTab => applyFriendList,
        _ => pushFriendList,
    };

    /// <summary>The friends in one of the two orders.</summary>
    public static List<FriendData> SortFriend(List<FriendData> friends, int order) => order == ByLevel
        ?
        [
            .. friends.OrderByDescending(friend => friend.level).ThenBy(friend => friend.pre_online_seconds)
                .ThenBy(friend => friend.status).ThenByDescending(friend => friend.uid),
        ]
        :
        [
            .. friends.Where(friend => friend.status > 0).OrderByDescending(friend => friend.level)
                .ThenByDescending(friend => friend.uid),
            .. friends.Where(friend => friend.status == 0).OrderBy(friend => friend.pre_online_seconds)
                .ThenByDescending(friend => friend.level).ThenByDescending(friend => friend.uid),
        ];

    /// <summary>Who was there just now goes first, then who is most like the user.</summary>
    public static List<FriendData> SortSuggested(List<FriendData> people) =>
    [
        .. people.OrderBy(each => each.pre_online_seconds > PublicGameData.UserOffLineSeconds)
            .ThenBy(each => each.LevelSortAbs).ThenBy(each => each.level).ThenBy(each => each.StageSortAbs),
    ];

    /// <summary>Shows the list of the present tab as it is now.</summary>
    public void UpdateFriendList()
    {
        List<FriendData> list = FriendList;
        EmptyLabel.Text = Localization.Localize(tabIndex switch
        {
            FriendsTab => "ko_mailBox_NotFriendData",
            ApplyTab => "ko_mailBox_NotFriendApply",
            _ => "FRIENDS_NOBODY",
        });
        // With 3 of 10 people there it reads 3/10, the first number coloured; applicants are only
        // counted.
        friendCountLabel.Text = tabIndex == ApplyTab
            ? $"{list.Count}"
            : $"<color=#5cffca>{list.Count(friend => friend.status > 0)}</color>/{list.Count}";
        // Turn has switched these buttons off; they come back only here, once there is somebody to
        // answer.
        btnGroup1.Active = tabIndex == ApplyTab && list.Count > 0;
        dataController.Refill(list, this);
    }

    private static List<FriendData> Read(JToken list, EnumFriendType type)
    {
        // Entries whose uid is 0 or less are dropped before anything is counted or shown.
        List<FriendData> people = [.. list.Select(Friends.Read).Where(person => person.uid > 0)];
        foreach (FriendData person in people)
        {
            person.friendType = type;
            // How far apart the levels are, either way: 30 and 38 both give 4 for a user of level
            // 34. SortSuggested puts small distances first.
            person.LevelSortAbs = Math.Abs(person.level - Account.playUserData.level);
            person.StageSortAbs = Math.Abs(person.rank_stage - UsersDataManager.stage);
        }

        return people;
    }

    /// <summary>Asks for the list of the present tab.</summary>
    private void Fetch()
    {
        switch (tabIndex)
        {
            case FriendsTab:
                Ask(Http.GetFriendList(Sid, callBack: Account.ParseFriendList), _ =>
                {
                    UpdateFriendList();
                    Http.GetFriendOnlineStatus();
                });
                break;
            case ApplyTab:
                Ask(Http.GetFriendApplyInfo(Sid), list =>
                {
                    applyFriendList = Read(list, EnumFriendType.ApplyFriend);
                    ShowAppliers();
                });
                break;
            default:
                Ask(Http.GetPushFriends(Sid), Suggest);
                break;
        }
    }

    private void ShowAppliers()
    {
        // The false makes OnMessage work out newFriendCount from applyFriendList, so that list
        // must be replaced before this is sent.
        facade.SendMessageCommand("Friend_UpdateNewApply", false);
        TopMain.NotifyTopMainUpdate();
        UpdateFriendList();
    }

    private void Suggest(JToken list)
    {
        pushFriendList = SortSuggested(Read(list, EnumFriendType.PushFriend));
        // True means he can still be asked: PushFriendSlot then shows the add button, otherwise
        // the check mark. It is set before the rows are drawn from it.
        pushFriendList.ForEach(each => each.isGrayAdd = !Account.IsFriend(each.uid));
        UpdateFriendList();
    }

    /// <summary>
    /// The index is the place in tabDatas2 and the order is the sort type, and their numbers
    /// differ: by presence is place 0 but order 2.
    /// </summary>
    private void Sort(int index, int order)
    {
        (tabIndex2, sortType) = (index, order);
        TabData.Choose(tabDatas2, index);
        UpdateFriendList();
    }
}
