namespace BackEnd;

public static class SkillRequests
{
    [Request]
    [StandIn("No skills can be learned.")]
    public static object GetSkillData(Call call) => new { };

    [Request]
    [StandIn("No skills can be learned.")]
    public static object GetAllSkillInfo(Call call) => new { all_list = Replies.None };
}
