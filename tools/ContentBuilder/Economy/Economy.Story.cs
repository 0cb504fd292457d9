namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    private static readonly string[] s_ofChapter
        = ["part", "map", "level", "stars1", "rewards1", "stars2", "rewards2", "stars3", "rewards3"];
    private static readonly string[] s_ofStage
        = ["id", "size", "court", "mates", "rivals", "tasks", "first_rewards", "again_rewards", "mentors", "trophies", "synergies", "potentials"];

    private const int Assists = 8;
    private const int Dunks = 13;

    /// <summary>A row for each stage, which begins with the cells of its chapter.</summary>
    public BundleItem Story() => Lines("ch_story.csv", Own("story_stages")
        .Select(stage =>
        {
            Sheet chapter = Find("Economy/story_chapters.csv", "part", stage.Int("part"), stage);
            Team(stage, "mates", chosen: 1);
            Team(stage, "rivals");
            CheckTasks(stage);
            stage.Ints("mentors").ForEach(id => Find(Mentors, "rune_id", id, stage));
            stage.Ints("trophies").ForEach(id => Find(Cheerleaders, "NpcID", id, stage));
            stage.Ints("synergies").Concat(stage.Ints("potentials")).Where(id => id != 0).ToList()
                .ForEach(id => Find(Effects, "effect_id", id, stage));
            return string.Join(',', [.. s_ofChapter.Select(chapter.Text), .. s_ofStage.Select(stage.Text)]);
        })
        .Prepend(string.Join(',', [.. s_ofChapter, .. s_ofStage])));

    /// <summary>Anybody may play a stage, so nobody may be asked for what he can't do.</summary>
    private void CheckTasks(Sheet stage)
    {
        List<int> tasks = stage.Text("tasks").Split('|').Select(task => int.Parse(task.Split(':')[0])).ToList();
        if (tasks.Contains(Assists) && stage.Int("size") == 1)
        {
            throw stage.Error("Nobody has an assist without a team-mate.");
        }

        if (tasks.Contains(Dunks) && _tables[Roster].Find(player => player.Text("dunks") == "0|0|0") is { } player)
        {
            throw stage.Error($"{player.Text("name")} may play here, and never dunks.");
        }
    }
}
