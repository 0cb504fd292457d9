/// <summary>The screen with the result of a story match.</summary>
public sealed class Ko_GameStoryResultContext(KoGameResultDataLoader? loader) : UIContext(
    82,
    "assets/zanralobby/res/prefab/functionpanel/gameresult/storygameresult.prefab",
    ["Ko_GameResult/WIN", "ZanraGame_Main/BP"],
    0.5f)
{
    public KoGameResultDataLoader? resultDataLoader = loader;
}
