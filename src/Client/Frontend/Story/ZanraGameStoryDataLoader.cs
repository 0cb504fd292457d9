/*
 * Fills the story state in PublicGameData from a table and from the back end's replies.
 * LoadStoryMapData groups the table's rows into chapters and files them by map in StoryMap.
 * ReadProgress turns a reply into StoryFinishedList and derives the open stage and chapter from
 * the loaded stages. The table has to be read first, because progress is matched against StoryMap
 * to find a chapter's map and its place there. ReadRewards stands apart: it updates the player's
 * purses and returns the rewards to the caller.
 */
using Newtonsoft.Json.Linq;
using QuestType = Zanra.UIStoryQuest.QuestType;

/// <summary>Reads the chapters of the story, and what the back end says of them.</summary>
public static partial class ZanraGameStoryDataLoader
{
    private const string Table = "ch_story.csv";

    /// <summary>Every stage, in the order in which they are played.</summary>
    public static IEnumerable<Story.Story_Stage> Stages => Chapters.SelectMany(chapter => chapter.story_stage);

    private static IEnumerable<Story> Chapters => PublicGameData.StoryMap.Values.SelectMany(chapters => chapters);

    /// <summary>
    /// Reads the chapters, in the player's language. Each row is a stage, and repeats the cells of its chapter.
    /// </summary>
    public static void LoadStoryMapData() => LobbyTable.Load(Table, text =>
    {
        // The loop below appends, so without this a second load would double the chapters and
        // number the new ones after the old.
        PublicGameData.StoryMap.Clear();
        // GroupBy keeps the order in which chapter numbers first appear, so the order of the
        // table's rows decides each chapter's place on its map.
        foreach (IGrouping<int, LobbyRow> rows in LobbyTable.Rows(Table, text, 1).GroupBy(row => row.Int(0)))
        {
            Story chapter = ReadChapter(rows.First());
            chapter.story_stage.AddRange(rows.Select(ReadStage));
            PublicGameData.StoryMap.TryAdd(chapter.map, []);
            PublicGameData.StoryMap[chapter.map].Add(chapter);
            // Counted after the chapter is added, so places start at 1. The third chapter gets 3;
            // Story.NextStory then reads index 3, the fourth, and PreStory index 1, the second.
            chapter.local_part = chapter.map_pos = chapter.position = PublicGameData.StoryMap[chapter.map].Count;
        }

        // The range starts at 1, so the description of condition type n stands at index n - 1.
        CommonData.storyStarConditionDescriptions
            = [.. Enumerable.Range(1, (int)QuestType.UserRank).Select(Utile.GetStarConditionByType)];
    });

    /// <summary>Reads which stages are cleared and which rewards taken, and so which stage comes next.</summary>
    public static void ReadProgress(string reply)
    {
        PublicGameData.StoryFinishedList = [.. Reply.Detail(reply).Items("story_list").Select(ReadBegunChapter)];
        // Falls back to the last stage when none has isFirstReward set. With no chapters loaded
        // both values become null, which Story.IsChapterLimited treats as map 1, part 1.
        PublicGameData.CurrentOpenedStoryStage
            = Stages.FirstOrDefault(stage => stage.isFirstReward) ?? Stages.LastOrDefault();
        PublicGameData.CurrentOpenedStory = PublicGameData.CurrentOpenedStoryStage?.Story;
    }

    /// <summary>
    /// Reads what the back end has paid. The purses are taken as it names them, so that an answer which comes twice
    /// counts once.
    /// </summary>
    public static List<RewardData> ReadRewards(string reply)
    {
        JToken detail = Reply.Detail(reply);
        // The present amounts serve as defaults, so a purse that the reply leaves out keeps its
        // value.
        UserData user = UsersDataManager.instance.playUserData;
        (user.coin, user.cash) = (detail.Int("coin", user.coin), detail.Int("cash", user.cash));
        TopMain.NotifyTopMainUpdate();
        return [.. detail.Items("rewards").Select(RewardData.ReadStrictly)];
    }

    /// <summary>
    /// Keeps the back end's number in serverpart, which Story looks up together with map, while
    /// part becomes the place on the map. If chapter 7 is the second on map 2, the entry gets
    /// serverpart 7, map 2, part 2. A chapter not in the table keeps the reply's map and gets part
    /// 0.
    /// </summary>
    private static SStory ReadBegunChapter(JToken entry)
    {
        Story? chapter = Chapters.FirstOrDefault(each => each.part == entry.Int("part"));
        return new()
        {
            serverpart = entry.Int("part"),
            map = chapter?.map ?? entry.Int("map"),
            part = chapter?.local_part ?? 0,
            stagelist =
            [
                .. entry.Items("stage_list")
                .Select(stage => new SStory.SStory_Stage(stage.Int("id"), stage.Int("star"))
                {
                    Tasks = [.. stage.Items("complete_list").Select(task => task.Int("index"))],
                }),
            ],
            receiveStarList =
                [.. entry.Items("receive_list").Select(taken => new SStory.receiveStart(taken.Int("star")))],
        };
    }

    /// <summary>
    /// Cells 3, 5 and 7 hold star counts, each followed by its rewards in cells 4, 6 and 8. Their
    /// order matters, since Story takes the last entry for the final reward. The Order condition
    /// needs no value, because Story.Restriction ignores it there.
    /// </summary>
    private static Story ReadChapter(LobbyRow row) => new()
    {
        part = row.Int(0),
        map = row.Int(1),
        title = Localization.Localize($"StoryChapter_{row.Int(0)}"),
        name = Localization.Localize($"StoryChapter_{row.Int(0)}"),
        desc = Localization.Localize($"StoryChapterDesc_{row.Int(0)}"),
        restrictionConditionList =
        [
            new() { type = Story.RestrictiveCondition.Order },
            new() { type = Story.RestrictiveCondition.Level, value = row.Int(2) },
        ],
        story_startReward =
        [
            .. new[] { 3, 5, 7 }.Select(
                cell => new Story.Story_StartRewads { star = row.Int(cell), rewardList = Rewards(row, cell + 1) }),
        ],
    };

    /// <summary>
    /// Cell 9 serves as the stage's ID, its scenceID and the key of its texts. Each star condition
    /// in cell 14 needs both parts: 2:10 gives type 2, value 10.
    /// </summary>
    private static Story.Story_Stage ReadStage(LobbyRow row) => new()
    {
        part = row.Int(0),
        ID = row.Int(9),
        name = Localization.Localize($"StoryStage_{row.Int(9)}"),
        desc = Localization.Localize($"StoryStageDesc_{row.Int(9)}"),
        stage_des = Localization.Localize($"StoryStageDesc_{row.Int(9)}"),
        game_mode = row.Int(10),
        scenceID = row.Int(9),
        Court = row.Int(11),
        self_team = Team(row.Ints(12)),
        enermy_team = Team(row.Ints(13)),
        star_condition =
        [
            .. row.Items(14, ':').Select(parts => new Story.Story_Star_Condition
            {
                type = row.Number<int>(parts[0]),
                value = row.Number<int>(parts[1]),
            }),
        ],
        first_pass_reward = Rewards(row, 15),
        common_pass_reward = Rewards(row, 16),
        Mentors = row.Ints(17),
        Trophies = row.Ints(18),
        Synergies = row.Ints(19),
        Potentials = row.Ints(20),
    };

    /// <summary>
    /// Both lists come from the same characters, so they match index by index, with a hardList of 1
    /// for each.
    /// </summary>
    private static Story.StoryTeam Team(List<int> characters) => new()
    {
        playerID = characters.ConvertAll(CharacterDataManager.instance.GetIDByID),
        hardList = characters.ConvertAll(_ => 1),
    };

    private static List<RewardData> Rewards(LobbyRow row, int cell)
        => Reward.List(row.Text(cell)).ConvertAll(RewardData.Of);
}
