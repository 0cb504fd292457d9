/*
 * Carries a match's result and its stage to StoryResult, which finds both by casting its context
 * to this type. Either may be null, and that screen's Refresh then returns before it draws.
 * Example builds a sample win to show.
 */
using Stage = Story.Story_Stage;

/// <summary>The screen with the result of a story match.</summary>
public sealed class Ko_GameStoryResultContext(KoGameResultDataLoader? loader, Stage? stage) : UIContext(
    82,
    "assets/zanralobby/res/prefab/functionpanel/gameresult/storygameresult.prefab",
    ["Ko_GameResult/WIN", "ZanraGame_Main/BP"],
    0.5f), IExample
{
    public KoGameResultDataLoader? resultDataLoader = loader;

    /// <summary>The last stage, won without one of its stars.</summary>
    public static Context Example
    {
        get
        {
            // Comes first because the stage below is taken from this loader's list.
            ZanraGameStoryDataLoader.LoadStoryMapData();
            // The numbers agree: three two-pointers and one three-pointer make the 9 points, and
            // 32 to 28 counts as cleared.
            KoGameResultDataLoader result = new()
            {
                Herolist = [new() { charID = 2, total_score = 9, score = 3, three_score = 1, rebound = 4, assists = 2 }],
                homeScore = 32,
                awayScore = 28,
                starIndexList = [0, 1],
                userAddExp = 100,
                gameResultRewardList = Reward.List("coin:150").ConvertAll(RewardData.Of),
                DataIsReady = true,
            };
            result.SaveHeroDataBeforGetResultData();
            return new Ko_GameStoryResultContext(result, ZanraGameStoryDataLoader.Stages.LastOrDefault());
        }
    }

    /// <summary>The stage that was played.</summary>
    public Stage? Stage { get; } = stage;
}
