using Sideline;

/// <summary>What all screens of the story say in the same way.</summary>
internal static class StoryWords
{
    public static string Say(string key, params object[] values) => string.Format(Localization.Localize(key), values);

    public static string Star(bool isEarned) => isEarned ? "[:star]" : "[:star-empty]";

    /// <summary>A stage's name after its place, such as "1-3".</summary>
    public static string Heading(Story.Story_Stage stage)
        => $"{stage.part}-{stage.Story?.story_stage.FindIndex(each => each.ID == stage.ID) + 1}  {stage.name}";

    /// <summary>Writes a stage's tasks into the labels below an object, with a star at those that are done.</summary>
    public static void ShowTasks(SceneObject lines, Story.Story_Stage stage, List<int> done)
    {
        foreach ((int index, Label line) in lines.GetAllInChildren<Label>().Index())
        {
            line.Text = stage.star_condition.ElementAtOrDefault(index) is { } task
                ? $"{Star(done.Contains(index))} {Utile.StarCondition(task.type, task.value)}"
                : "";
        }
    }
}
