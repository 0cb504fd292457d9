namespace BackEnd;

public static class ClubRequests
{
    [Request]
    [StandIn("There are no clubs.")]
    public static void GetGuildMemberOnlineStatus(Call call)
        => call.Player.Push(PushKey.GetGuildMemberStatus, new { member_list = Replies.None });
}
