/// <summary>The screen with the result of a match.</summary>
public sealed class Ko_GameResultContext(KoGameResultDataLoader? loader) : UIContext(
    81,
    "assets/zanralobby/res/prefab/functionpanel/gameresult/GameResult.prefab",
    ["Ko_GameResult/WIN", "ZanraGame_Main/BP"])
{
    public KoGameResultDataLoader? resultDataLoader = loader;

    public Ko_GameResultContext()
        : this(null)
    {
    }
}
