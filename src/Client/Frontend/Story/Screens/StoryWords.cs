using Sideline;

/// <summary>What all screens of the story say in the same way.</summary>
internal static class StoryWords
{
    public static string Say(string key, params object[] values) => string.Format(Localization.Localize(key), values);

    public static string Star(bool isEarned) => isEarned ? "[:star]" : "[:star-empty]";

    /// <summary>A stage's name after its place, such as "1-3".</summary>
    public static string Heading(Story.Story_Stage stage)
        => $"{stage.part}-{stage.Story?.story_stage.FindIndex(each => each.ID == stage.ID) + 1}  {stage.name}";

    /// <summary>What the teams of a stage are good at: a line for both, or one for each.</summary>
    public static IEnumerable<string> StrengthsOf(Story.Story_Stage stage)
    {
        (string own, string rivals) = (Of(team: 0), Of(team: 1));
        (string Key, string Words)[] lines = own == rivals
            ? [("STORY_BOTH_STRENGTH", own)]
            : [("STORY_OWN_STRENGTH", own), ("STORY_RIVAL_STRENGTH", rivals)];
        return lines.Where(line => line.Words.Length > 0).Select(line => Say(line.Key, line.Words));

        string Of(int team) => Utile.Listed(stage.Synergies.Skip(team).Take(1).Concat(stage.Potentials.Skip(team).Take(1))
            .Where(id => id != 0).Select(id => Localization.Localize($"STRENGTH_{id}")));
    }

    /// <summary>
    /// Writes a stage's tasks into the labels below an object, with a star or another mark at those that are done, and how
    /// near the others came if anything knows it.
    /// </summary>
    public static void ShowTasks(
        SceneObject lines,
        Story.Story_Stage stage,
        List<int> done,
        Func<Story.Story_Star_Condition, int?>? reached = null,
        string mark = "[:star]")
    {
        foreach ((int index, Label line) in lines.GetAllInChildren<Label>().Index())
        {
            line.Text = "";
            if (stage.star_condition.ElementAtOrDefault(index) is { } task)
            {
                bool isDone = done.Contains(index);
                string count = !isDone && reached?.Invoke(task) is { } value ? $" ({value}/{task.value})" : "";
                line.Text = $"{(isDone ? mark : Star(isEarned: false))} {Utile.StarCondition(task.type, task.value)}{count}";
            }
        }
    }
}
