using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>What the rooms need to know of the people whom they can invite.</summary>
internal static class Friends
{
    /// <summary>The seconds between two questions for who is there.</summary>
    public const double PollSeconds = 3;

    private const int InLobby = 1;
    private const int InQueue = 2;
    private const int InMatch = 3;
    private const int Minute = 60;

    /// <summary>Those whose match others may watch, as last heard.</summary>
    private static readonly HashSet<int> s_watchable = [];

    /// <summary>Others who were named because no friend is there.</summary>
    private static readonly List<FriendData> s_strangers = [];

    /// <summary>Those who show what the friends do.</summary>
    private static event Action? Moved;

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
    public static void Listen(MatchStatusKey key, HqSocket.CallBackData handler)
    {
        HqFuncSocket.instance.RemoveMatchSocketDic(key, null, handler);
        HqFuncSocket.instance.AddMatchSocketMsg(key, null, handler, addCallBack: true);
    }

    /// <summary>Keeps the account's friends up to date with what they do, and shows it anew after each change.</summary>
    public static void Follow(Action show)
    {
        Moved += show;
        Listen(MatchStatusKey.GetFriendOnlineStatus, HearStates);
        Listen(MatchStatusKey.FriendStatusChange, HearState);
    }

    /// <summary>Ends what <see cref="Follow"/> began.</summary>
    public static void Unfollow(Action show) => Moved -= show;

    /// <summary>Fills a table with the state of each friend, or other, whom a push names.</summary>
    public static void ReadStates(string push, Dictionary<int, int> states)
    {
        states.Clear();
        s_strangers.Clear();
        foreach (JToken entry in Reply.Details(push).SelectMany(detail => detail.Items("friend_status")))
        {
            states.TryAdd(entry.Int("uid"), entry.Int("status"));
            NoteMatch(entry);
            if (entry.Has("name"))
            {
                s_strangers.Add(Read(entry));
            }
        }
    }

    /// <summary>Notes whether the match of somebody, of whom a push tells, can be watched.</summary>
    public static void NoteMatch(JToken entry)
    {
        if (entry.Int("watchable", 0) == 1)
        {
            s_watchable.Add(entry.Int("uid"));
        }
        else
        {
            s_watchable.Remove(entry.Int("uid"));
        }
    }

    public static bool CanBeWatched(FriendData friend) => s_watchable.Contains(friend.uid);

    /// <summary>Those of a table of states who are known, each with his state, and first who is free.</summary>
    public static List<FriendData> With(Dictionary<int, int> states)
    {
        List<FriendData> known = [.. states.Keys
            .Select(uid => Account.friendList.Find(friend => friend.uid == uid)
                ?? s_strangers.Find(other => other.uid == uid))
            .OfType<FriendData>()];
        known.ForEach(friend => friend.status = states[friend.uid]);
        return [.. known.Order()];
    }

    /// <summary>Somebody in a list of the back end.</summary>
    public static FriendData Read(JToken entry) => new()
    {
        uid = entry.Int("uid", 0),
        name = entry.Text("name"),
        level = entry.Int("level"),
        iconid = entry.Int("iconid"),
        frame = entry.Int("frame"),
        rank_stage = entry.Int("rank_stage"),
        pre_online_seconds = entry.Long("pre_online_seconds"),
    };

    /// <summary>What somebody is doing, or for how long he has been away.</summary>
    public static string StateOf(FriendData person) => person.status switch
    {
        InLobby => Localization.Localize("fe_gameLadder_TemaMatch_OnlineState"),
        InQueue => Localization.Localize("fe_gameLadder_TeamMatch_MatchState"),
        InMatch => Localization.Localize("fe_gameLadder_TeamMatch_GameState"),
        _ => person.pre_online_seconds < Minute
            ? Localization.Localize("ROOM_OFFLINE")
            : string.Format(
                Localization.Localize("FRIENDS_AWAY"), TimeManager.GetSingleTime((int)person.pre_online_seconds)),
    };

    /// <summary>Fetches the account's list for a part of a room, which then shows it.</summary>
    public static void Fetch(Component asker, Action show) => View.Of(asker)?.Ask(
        HttpModule.instance.GetFriendList(Account.playUserData.sid, null, Account.ParseFriendList, () => show()));

    private static void HearStates(string push)
    {
        Dictionary<int, int> states = [];
        ReadStates(push, states);
        With(states);
        Moved?.Invoke();
    }

    /// <summary>A friend has come, gone or begun something.</summary>
    private static void HearState(string push)
    {
        With(Reply.Details(push).ToDictionary(friend => friend.Int("uid"), friend => friend.Int("status")));
        Moved?.Invoke();
    }
}
