/// <summary>The window that shows what a character has gained between two levels.</summary>
public sealed class GameResultHeroAttributeAddDetailContext(int model = 0, int preLevel = 0, int curLevel = 0)
    : WUIContext(
        "assets/zanralobby/res/prefab/popwin/myresult/GameResultHeroAttributeAddDetail.prefab", ["Ko_GameResult/POP"]), IExample
{
    public static Context Example => new GameResultHeroAttributeAddDetailContext(2, 1, 3);

    public int Model { get; } = model;

    public int LevelBefore { get; } = preLevel;

    public int Level { get; } = curLevel;
}
