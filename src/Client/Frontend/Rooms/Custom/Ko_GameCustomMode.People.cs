/*
 * Keeps friends' states and club members by uid and draws the list that tabIndex chooses. The
 * first visit to a tab asks who is there, and the poll repeats the question for whichever tab is
 * chosen by then. Answers arrive through HearOfFriends and HearOfClub, which fill the static
 * dictionaries and end in ShowPeople. Because those are static, a tab can be drawn at once from
 * what was last heard.
 */
using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>The list of those who can be invited: friends, or the members of the user's club.</content>
public sealed partial class Ko_GameCustomMode
{
    private const int FriendsTab = 0;
    private const int ClubTab = 1;

    /// <summary>The friends' states, by uid.</summary>
    [OfAccount]
    public static readonly Dictionary<int, int> friendStatusDictionary = [];

    /// <summary>The club's members, by uid.</summary>
    [OfAccount]
    public static readonly Dictionary<int, FriendData> clubFriendDictionary = [];

    public Place uiGrid = null!;

    /// <summary>The resting row that is copied.</summary>
    public CustomModeFriendSlot friendSlot = null!;
    public List<TabData> tabDatas = [];
    public Label onlinePeopleText = null!;
    public SceneObject NobodyTip = null!;
    public int tabIndex;

    private readonly List<CustomModeFriendSlot> _rows = [];
    /// <summary>
    /// Each turns true at the first visit to its tab; later visits only redraw, and fresh states
    /// come from the poll.
    /// </summary>
    private bool isUpdateFriendList;
    private bool isUpdateClubList;
    private Routine? _poll;

    /// <summary>Shows the friends.</summary>
    public void ClickTanb1() => ShowTab(FriendsTab, ref isUpdateFriendList);

    /// <summary>Shows the club.</summary>
    public void ClickTanb2() => ShowTab(ClubTab, ref isUpdateClubList);

    public void SetTab(int index) => TabData.Choose(tabDatas, index);

    public void OnGetStatus(string push)
    {
        Log.Info(push);
        Friends.ReadStates(push, friendStatusDictionary);
        ShowPeople();

        // Somebody has become a friend since the list was fetched.
        if (tabIndex == FriendsTab && _rows.Count < friendStatusDictionary.Count)
        {
            // With 12 states but 11 rows the friend list is fetched again, and OnSuccessGetFriend
            // redraws it.
            FetchFriends();
        }
    }

    /// <summary>The account's friends have come. By now the user may look at his club.</summary>
    public void OnSuccessGetFriend(string reply)
    {
        UsersDataManager.instance.ParseFriendList(reply);
        if (tabIndex == FriendsTab)
        {
            ClickTanb1();
        }
    }

    public void OnGetGuildMemberStatus(string push)
    {
        Log.Info(push);
        clubFriendDictionary.Clear();
        JArray? outer = JsonUtil.Parse(push) as JArray;
        // The members are the first array nested inside the outer one: of [1, [a, b]] it takes [a,
        // b]. If the push is no array or holds none, the club list stays empty, having been
        // cleared above.
        foreach (JToken entry in outer?.Descendants().OfType<JArray>().FirstOrDefault() ?? [])
        {
            Friends.NoteMatch(entry);
            // If a uid comes twice, the first entry is kept.
            clubFriendDictionary.TryAdd(entry.Int("uid"), new()
            {
                uid = entry.Int("uid"),
                level = entry.Int("level"),
                iconid = entry.Int("iconid"),
                frame = entry.Int("frame"),
                name = entry.Text("name"),
                rank_stage = entry.Int("rank_stage"),
                status = entry.Int("status"),
            });
        }

        ShowPeople();
    }

    /// <summary>
    /// Searches only the rows of the tab that is shown; a uid without a row is ignored.
    /// </summary>
    public void FriendRefuseInvite(int uid) => _rows.Find(row => row.GetData()?.uid == uid)?.SetRefuse();

    /// <summary>Shows the list of the chosen tab as it was last heard of.</summary>
    public void ShowPeople()
    {
        bool isClub = tabIndex == ClubTab;
        List<FriendData> people = isClub ? [.. clubFriendDictionary.Values] : Friends.With(friendStatusDictionary);
        Utile.CreateAndUpdateGrid(
            uiGrid.Transform,
            friendSlot,
            people,
            (person, row) => row.Show(person, teamMembersDic.ContainsKey(person.uid)),
            cellList: _rows);
        NobodyTip.Active = people is [];
        // Club statuses 0, 1 and 3 give "2/3". For friends the total is the number of known
        // states, which can differ from the number of rows.
        onlinePeopleText.Text
            = $"{people.Count(person => person.status > 0)}/{(isClub ? people.Count : friendStatusDictionary.Count)}";
    }

    private static void HearOfFriends(string push) => OnTop?.OnGetStatus(push);

    private static void HearOfClub(string push) => OnTop?.OnGetGuildMemberStatus(push);

    private void FetchFriends() => Ask(
        HttpModule.instance.GetFriendList(UsersDataManager.instance.playUserData.sid, null, OnSuccessGetFriend));

    /// <summary>
    /// The tab must be set first, since ShowPeople and AskWhoIsThere both read it. The old list is
    /// drawn before asking, so the user does not wait for the answer.
    /// </summary>
    private void ShowTab(int index, ref bool wasAsked)
    {
        tabIndex = index;
        SetTab(index);
        ShowPeople();
        if (!wasAsked)
        {
            wasAsked = true;
            AskWhoIsThere();
        }
    }

    private void AskWhoIsThere()
    {
        if (tabIndex == ClubTab)
        {
            HttpModule.instance.GetGuildMemberOnlineStatus();
        }
        else
        {
            HttpModule.instance.GetFriendOnlineStatus();
        }
    }

    private void StartPolling()
    {
        // Without this a second call would leave two loops running and double the requests.
        _poll?.Stop();
        _poll = Run(Poll());
    }

    private IEnumerator Poll()
    {
        while (true)
        {
            // Waits before it asks, as ShowTab already asks at a tab's first visit.
            yield return Wait.Seconds(Friends.PollSeconds);
            AskWhoIsThere();
        }
    }
}
