namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    private static readonly string[] s_ofChapter
        = ["part", "map", "level", "stars1", "rewards1", "stars2", "rewards2", "stars3", "rewards3"];
    private static readonly string[] s_ofStage
        = ["id", "size", "court", "mates", "rivals", "tasks", "first_rewards", "again_rewards", "mentors", "trophies", "synergies", "potentials"];

    /// <summary>A row for each stage, which begins with the cells of its chapter.</summary>
    public BundleItem Story() => Lines("ch_story.csv", Own("story_stages")
        .Select(stage =>
        {
            Sheet chapter = Find("Economy/story_chapters.csv", "part", stage.Int("part"), stage);
            Team(stage, "mates", chosen: 1);
            Team(stage, "rivals");
            stage.Ints("mentors").ForEach(id => Find(Mentors, "rune_id", id, stage));
            stage.Ints("trophies").ForEach(id => Find(Cheerleaders, "NpcID", id, stage));
            stage.Ints("synergies").Concat(stage.Ints("potentials")).Where(id => id != 0).ToList()
                .ForEach(id => Find(Effects, "effect_id", id, stage));
            return string.Join(',', [.. s_ofChapter.Select(chapter.Text), .. s_ofStage.Select(stage.Text)]);
        })
        .Prepend(string.Join(',', [.. s_ofChapter, .. s_ofStage])));
}
