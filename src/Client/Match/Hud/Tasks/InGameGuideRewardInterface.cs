/// <summary>What the match asks of the lobby's story and lessons.</summary>
public static partial class InGameGuideRewardInterface
{
    public static bool IfReceiveRewardByStep(int step)
        => UsersDataManager.instance.GuideRewardDic.GetValueOrDefault(step)?.status == 1;

    /// <summary>What a step of the tutorial pays; none if it pays nothing.</summary>
    public static List<RewardData>? GetRewardByStep(int step)
        => UsersDataManager.instance.GuideRewardDic.GetValueOrDefault(step)?.Rewards is { Count: > 0 } rewards
            ? rewards
            : null;

    /// <summary>Asks the back end for the reward of a step of the tutorial.</summary>
    public static void AddRewardByStep(int step) => UsersDataManager.instance.FinishGuideInGame(step);

    /// <summary>Tells the back end how far the tutorial has come.</summary>
    public static void SendTutorialSysLog(
        string beginLevel, string useTime, string endLv, string stepType, string tutorialName)
        => HttpModule.instance.Tutorial_ForSyslot(beginLevel, useTime, endLv, stepType, tutorialName);

    /// <summary>The tasks for the stars of the story's current stage.</summary>
    public static List<Story.Story_Star_Condition> GetStoryStarTask() => CommonData.story_stage?.star_condition ?? [];
}
