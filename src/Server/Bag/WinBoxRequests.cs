namespace BackEnd;

public static class WinBoxRequests
{
    [Request]
    [StandIn("There are no boxes for wins.")]
    public static object WinReward(Call call) => new { winNum = 0, rewardList = Replies.None };
}
