/// <summary>What the match asks of the lobby's story and lessons.</summary>
[StandIn("Lessons pay no rewards and report no progress.")]
public static partial class InGameGuideRewardInterface
{
    /// <summary>The tasks for the stars of the story's current stage.</summary>
    public static List<Story.Story_Star_Condition> GetStoryStarTask() => CommonData.story_stage?.star_condition ?? [];
}
