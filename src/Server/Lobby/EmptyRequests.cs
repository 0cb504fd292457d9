namespace BackEnd;

/// <summary>
/// What the lobby asks for at its start, and of which an account has nothing. A handler moves to the folder of its
/// theme when there is something to tell.
/// </summary>
public static class EmptyRequests
{
    public static readonly object[] None = [];

    [Request]
    public static object GameMainInfo(Call call) => new { maxStage = call.Account.RankStage };

    [Request]
    [StandIn("No skills can be learned.")]
    public static object GetSkillData(Call call) => new { };

    [Request]
    [StandIn("No skills can be learned.")]
    public static object GetAllSkillInfo(Call call) => new { all_list = None };

    [Request]
    [StandIn("The tutorial pays no rewards.")]
    public static object GetInGameGuideInfo(Call call) => new { guide_rewards = None };

    [Request]
    [StandIn("No screen lists the characters' wins.")]
    public static object GetAllPlayerGameInfo(Call call) => new { game_total_win = None };

    [Request]
    [StandIn("There are no boxes for wins.")]
    public static object WinReward(Call call) => new { winNum = 0, rewardList = None };

    [Request("getLimitLoginRewardsInfo")]
    [StandIn("There are no rewards for logging in.")]
    public static object GetLimitLoginRewardsInfo(Call call)
        => new { serverTime = call.World.Now, config = new { time_to = 0 }, remain = 0, day = 0, result = 0 };

    [Request]
    [StandIn("There are no clubs.")]
    public static void GetGuildMemberOnlineStatus(Call call)
        => call.Player.Push(PushKey.GetGuildMemberStatus, new { member_list = None });

    [Request]
    [StandIn("There is no mail, and no quest or friend to bring news of.")]
    public static object GetNotice(Call call) => new { };

    /// <summary>Where the user was last is of no interest here.</summary>
    [Request]
    public static void LastOperation(Call call)
    {
    }
}
