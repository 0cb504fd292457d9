namespace BackEnd;

public static class ClubRequests
{
    /// <summary>There are no clubs, so nobody of the caller's is there.</summary>
    [Request]
    public static void GetGuildMemberOnlineStatus(Call call)
        => call.Player.Push(PushKey.GetGuildMemberStatus, new { member_list = Replies.None });
}
