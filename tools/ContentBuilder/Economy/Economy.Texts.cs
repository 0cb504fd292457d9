namespace Sideline.ContentBuilder;

/// <content>What the client reads as JSON or as tables.</content>
internal sealed partial class Economy
{
    private static readonly string[] s_ofChapter = ["part", "map", "level", "star_rewards"];
    private static readonly string[] s_ofStage
        = ["id", "size", "court", "own", "rivals", "tasks", "first_coin", "again_coin"];

    public object MvpWeights() => MvpRules().Select(rule => new
    {
        rule.id,
        position = rule.position.ToString(),
        rule.rebound,
        rule.score,
        three_score = rule.threeScore,
        rule.assists,
        rule.block,
        rule.dribble,
        rule.steal,
    });

    public object Ladder() => new
    {
        open_grade = Rule("rank_open_level"),
        open_players = Rule("rank_open_players"),
        stages = Own("divisions").Select(row => new
        {
            stage = row.Int("stage"),
            phase = row.Int("phase"),
            icon = row.Int("phase") - 1,
            rank_list = row.Int("number"),
            star = row.Int("stars"),
            upgrade_score = row.Int("series_score"),
            upgrade_game = row.Int("series_games"),
            stay_win = row.Int("streak"),
            season_rewards = Purse(row.Int("season_coin"), row.Int("season_cash")),
        }),
    };

    public object Boxes()
        => Own("reward_boxes").Select(
            row => new { id = row.Int("id"), rewards = Purse(row.Int("coin"), row.Int("cash")) });

    /// <summary>A row for each stage, which begins with the cells of its chapter.</summary>
    public IEnumerable<string> Story() => Own("story_stages")
        .Select(stage =>
        {
            Sheet chapter = Find("Economy/story_chapters.csv", "part", stage.Int("part"), stage);
            Team(stage, "own");
            Team(stage, "rivals");
            return string.Join(',', [.. s_ofChapter.Select(chapter.Text), .. s_ofStage.Select(stage.Text)]);
        })
        .Prepend(string.Join(',', [.. s_ofChapter, .. s_ofStage]));

    public IEnumerable<string> Heads()
        => ["heads and frames", "1 a head; 2 a frame", "type,id", .. Own("heads").Select(
            row => $"{row.Int("type")},{row.Int("id")}")];

    private static IEnumerable<object> Purse(int coins, int cash)
        => new[] { new { type = REWARDTYPE.COIN, value = coins }, new { type = REWARDTYPE.CASH, value = cash } }.Where(
            each => each.value > 0);
}
