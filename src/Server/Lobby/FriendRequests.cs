namespace BackEnd;

/// <summary>Until friends can be added, everybody who is logged in is one: else nobody could be invited.</summary>
public static class FriendRequests
{
    private const int MostFriends = 50;

    [Request]
    public static object GetFriendList(Call call) => FriendsOf(call)
        .Select(friend => friend.Account)
        .Where(friend => friend.Name.Length > 0)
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
        new { friend_status = FriendsOf(call).Select(friend => new { uid = friend.Uid, status = friend.Status }) });

    private static IEnumerable<Player> FriendsOf(Call call)
        => call.World.Players.All.Where(other => other != call.Player).Take(MostFriends);
}
