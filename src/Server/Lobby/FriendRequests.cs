namespace BackEnd;

/// <summary>Until friends can be added, everybody who is logged in is one: else nobody could be invited.</summary>
public static class FriendRequests
{
    private const int MostFriends = 50;

    [Request]
    public static object GetFriendList(Call call) => FriendsOf(call)
        .Select(friend => friend.Account)
        .Select(friend => new
        {
            uid = friend.Uid,
            name = friend.Name,
            level = friend.Level,
            iconid = friend.Icon,
            frame = friend.Frame,
            rank_stage = friend.RankStage,
            pre_online_seconds = 0,
        });

    [Request]
    public static void GetFriendOnlineStatus(Call call) => call.Player.Push(
        PushKey.GetFriendOnlineStatus,
        new
        {
            friend_status = FriendsOf(call).Select(friend => new
            {
                uid = friend.Uid,
                status = friend.Status,
                watchable = call.World.MatchServers.Showing(friend) is null ? 0 : 1,
            }),
        });

    /// <summary>A place to watch the match of a friend, or that of a link's room.</summary>
    [Request]
    public static object WatchMatch(Call call)
    {
        Player? friend = FriendsOf(call).FirstOrDefault(
            friend => friend.Uid == call.FindNumber("fuid") || friend.Room?.Guid == call.Text("guid"));
        if (friend is null || call.World.MatchServers.Showing(friend) is not { } match)
        {
            throw Refusal.Toast("That match is over.", "这场比赛已经结束。");
        }

        return call.Player.Status == 1
            ? match.Admit(call.Player, friend.Uid)
            : throw Refusal.Toast("You cannot watch a match now.", "现在不能观战。");
    }

    /// <summary>What anybody may know of an account.</summary>
    [Request]
    public static object GetUserAccountInfo(Call call)
    {
        int uid = call.Number("fuid");
        if (call.Database.Number($"SELECT count(*) FROM accounts WHERE uid = {uid}") == 0)
        {
            throw Refusal.Toast("There is no such player.", "没有这名玩家。");
        }

        Account account = call.World.Accounts.Get(uid);
        return new
        {
            uid,
            name = account.Name,
            level = account.Level,
            exp = account.Exp,
            icon = account.Icon,
            frame = account.Frame,
            credit = account.Credit,
            stage = account.RankStage,
            mvp = ResultRequests.MvpCount(call.Database, uid),
            player_num = call.Database.Number($"SELECT count(*) FROM characters WHERE uid = {uid}"),
        };
    }

    internal static IEnumerable<Player> FriendsOf(Call call) => call.World.Players.All
        .Where(other => other != call.Player && other.Name.Length > 0)
        .Take(MostFriends);
}
