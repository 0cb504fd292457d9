namespace BackEnd;

public static class LoginRewardRequests
{
    [Request("getLimitLoginRewardsInfo")]
    [StandIn("There are no rewards for logging in.")]
    public static object GetLimitLoginRewardsInfo(Call call)
        => new { serverTime = call.World.Now, config = new { time_to = 0 }, remain = 0, day = 0, result = 0 };
}
