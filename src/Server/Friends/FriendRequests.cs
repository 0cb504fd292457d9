namespace BackEnd;

/// <summary>A player's friends, those who would like to be, and those whom he could ask.</summary>
public static class FriendRequests
{
    private const int MostSuggested = 10;
    private const int MostFound = 10;
    private const int MostStrangers = 20;
    private const int MostWishes = 50;
    private const int Agreed = 1;

    [News("new_friend")]
    internal static int HasWishes(World world, int uid)
        => (int)world.Database.Number($"SELECT EXISTS (SELECT 1 FROM friend_wishes WHERE uid = {uid})");

    [Request(TellsHoldings = true)]
    public static object GetFriendList(Call call) => List(call, call.World.Friends.Of(call.Account.Uid));

    /// <summary>Those who wait for the caller's answer.</summary>
    [Request]
    public static object GetFriendApplyInfo(Call call) => List(call, Askers(call));

    /// <summary>Others who are there, each time in another order.</summary>
    [Request]
    public static object GetPushFriends(Call call)
    {
        int uid = call.Account.Uid;
        int[] known = [.. call.World.Friends.Of(uid), .. call.Database.All(
            $"SELECT uid FROM friend_wishes WHERE asker = {uid}", row => row.GetInt32(0))];
        int[] others = [.. Strangers(call).Select(other => other.Uid).Except(known)];
        Random.Shared.Shuffle(others);
        return List(call, others.Take(MostSuggested));
    }

    /// <summary>Finds players by their number or by how their names begin.</summary>
    [Request]
    public static object SearchUser(Call call)
    {
        string name = FirstLoginRequests.Readable(call.Typed("name"));
        return List(call, call.Database.All(
            $"""
            SELECT uid FROM accounts
            WHERE {name} <> '' AND uid <> {call.Account.Uid}
                AND (name BETWEEN {name} AND {name + char.MaxValue} OR (uid = {name} AND name <> ''))
            ORDER BY name LIMIT {MostFound}
            """,
            row => row.GetInt32(0)));
    }

    /// <summary>Asks some others to be friends. To somebody who has asked first it is a yes.</summary>
    [Request(NeedsName = true)]
    public static object? ApplyFriend(Call call)
    {
        (int uid, Friends friends) = (call.Account.Uid, call.World.Friends);
        int[] others = [.. call.Numbers("fuid").Distinct().Take(MostSuggested).Where(
            other => other != uid && !friends.Are(uid, other) && call.World.Accounts.Find(other) is { Name.Length: > 0 })];
        if (others is [])
        {
            throw Refusal.Toast("You are friends already.", "你们已经是好友了。");
        }

        if (friends.IsFull(uid))
        {
            throw Full();
        }

        List<int> askers = Askers(call);
        if (others.Count(other => askers.Contains(other) ? friends.Join(uid, other) : Wish(call, other)) == 0)
        {
            throw Full();
        }

        return null;
    }

    /// <summary>Says yes or no to some who have asked. For whom one of the two has no room, he goes on waiting.</summary>
    [Request]
    public static object ReplyFriendApply(Call call)
    {
        (int uid, bool agrees) = (call.Account.Uid, call.Number("reply") == Agreed);
        int[] answered = [.. call.Numbers("fuid").Intersect(Askers(call))];
        if (answered is [])
        {
            throw Refusal.Toast("They are no longer waiting for an answer.", "对方已不再等待你的答复。");
        }

        if (agrees && answered.Count(other => call.World.Friends.Join(uid, other)) == 0)
        {
            throw Full();
        }

        if (!agrees)
        {
            foreach (int other in answered)
            {
                call.Database.Execute($"DELETE FROM friend_wishes WHERE uid = {uid} AND asker = {other}");
            }

            call.World.News.Tell(uid);
        }

        return new { uid = answered[0], success = 1 };
    }

    /// <summary>Ends a friendship, of which both are told alike.</summary>
    [Request]
    public static void DeleteFriend(Call call) => call.World.Friends.Part(call.Account.Uid, call.Number("fuid"));

    /// <summary>What the friends do. When none is there it names others, so that newcomers can invite each other.</summary>
    [Request]
    public static void GetFriendOnlineStatus(Call call)
    {
        Players players = call.World.Players;
        List<int> friends = call.World.Friends.Of(call.Account.Uid);
        IEnumerable<object> states = friends.Select(uid => (Uid: uid, Player: players.Find(uid))).Select(friend => new
        {
            uid = friend.Uid,
            status = friend.Player?.Status ?? 0,
            watchable = friend.Player is { } player && call.World.MatchServers.Showing(player) is not null ? 1 : 0,
        });
        if (!friends.Exists(uid => players.Find(uid) is not null))
        {
            states = Strangers(call).Take(MostStrangers).Select(other => Describe(call.World, other.Uid)).Concat(states);
        }

        call.Player.Push(PushKey.GetFriendOnlineStatus, new { friend_status = states });
    }

    /// <summary>A place to watch the match of a friend or a club mate, or that of a link's room.</summary>
    [Request]
    public static object WatchMatch(Call call)
    {
        int uid = call.FindNumber("fuid") ?? 0;
        Player? player = call.World.Friends.Are(call.Account.Uid, uid) || call.World.Clubs.AreMates(call.Account.Uid, uid)
            ? call.World.Players.Find(uid)
            : call.World.Players.All.FirstOrDefault(other => other.Room is { } room && room.Guid == call.Text("guid"));
        if (player is null || call.World.MatchServers.Showing(player) is not { } match)
        {
            throw Refusal.Toast("That match is over.", "这场比赛已经结束。");
        }

        return call.Player.Status == 1
            ? match.Admit(call.Player, player.Uid)
            : throw Refusal.Toast("You cannot watch a match now.", "现在不能观战。");
    }

    private static List<int> Askers(Call call) => call.Database.All(
        $"SELECT asker FROM friend_wishes WHERE uid = {call.Account.Uid} ORDER BY rowid DESC", row => row.GetInt32(0));

    /// <summary>Has somebody know that the caller would like to be his friend. False if too many others wait for him.</summary>
    private static bool Wish(Call call, int other)
    {
        if (call.Database.Number($"SELECT count(*) FROM friend_wishes WHERE uid = {other}") >= MostWishes)
        {
            return false;
        }

        call.Database.Execute($"INSERT OR IGNORE INTO friend_wishes VALUES ({other}, {call.Account.Uid})");
        call.World.News.Tell(other);
        return true;
    }

    private static IEnumerable<Player> Strangers(Call call)
        => call.World.Players.All.Where(other => other != call.Player && other.HasArrived);

    private static List<object> List(Call call, IEnumerable<int> uids)
        => [.. uids.Select(uid => Describe(call.World, uid))];

    /// <summary>Somebody in a list. It holds no list itself, because the client reads on only to the first end of one.</summary>
    private static object Describe(World world, int uid)
    {
        Account account = world.Accounts.Get(uid);
        return new
        {
            uid,
            name = account.Name,
            level = account.Level,
            iconid = account.Icon,
            frame = account.Frame,
            rank_stage = account.RankStage,
            pre_online_seconds = world.Players.SecondsAway(account),
            status = world.Players.Find(uid)?.Status ?? 0,
        };
    }

    private static Refusal Full() => Refusal.Toast("There is no room for another friend.", "好友数量已达上限。");
}
