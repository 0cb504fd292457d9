using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>What the rooms need to know of the people whom they can invite.</summary>
internal static class Friends
{
    /// <summary>The seconds between two questions for who is there.</summary>
    public const double PollSeconds = 3;

    /// <summary>Those whose match others may watch, as last heard.</summary>
    private static readonly HashSet<int> s_watchable = [];

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>The user as the only member of a room that the back end doesn't know yet.</summary>
    public static FriendData UserAsLeader => new()
    {
        uid = Account.playUserData.uid,
        name = Account.playUserData.userName,
        iconid = Account.headID,
        master = 1,
    };

    public static string HeadPath(int icon) => $"{ABNameConst.Images_UserIcon}/{icon}.png";

    /// <summary>Has a handler hear of the friends' states beside the others, and only once.</summary>
    public static void Listen(HqFuncSocket.MatchStatusKey key, HqSocket.CallBackData handler)
    {
        HqFuncSocket.instance.RemoveMatchSocketDic(key, null, handler);
        HqFuncSocket.instance.AddMatchSocketMsg(key, null, handler, addCallBack: true);
    }

    /// <summary>Fills a table with the state of each friend whom a push names.</summary>
    public static void ReadStates(string push, Dictionary<int, int> states)
    {
        states.Clear();
        s_watchable.Clear();
        foreach (JToken entry in Reply.Details(push).SelectMany(detail => detail.Items("friend_status")))
        {
            states.TryAdd(entry.Int("uid"), entry.Int("status"));
            if (entry.Int("watchable", 0) == 1)
            {
                s_watchable.Add(entry.Int("uid"));
            }
        }
    }

    public static bool CanBeWatched(FriendData friend) => s_watchable.Contains(friend.uid);

    /// <summary>Those of a table of states whom the account's list has, each with his state.</summary>
    public static List<FriendData> With(Dictionary<int, int> states)
    {
        List<FriendData> known = [.. states.Keys
            .Select(uid => Account.friendList.Find(friend => friend.uid == uid))
            .OfType<FriendData>()];
        known.ForEach(friend => friend.status = states[friend.uid]);
        return known;
    }

    /// <summary>Fetches the account's list for a part of a room, which then shows it.</summary>
    public static void Fetch(Component asker, Action show) => View.Of(asker)?.Ask(
        HttpModule.instance.GetFriendList(Account.playUserData.sid, null, Account.ParseFriendList, () => show()));
}
