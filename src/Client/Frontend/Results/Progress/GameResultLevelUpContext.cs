/// <summary>The window that tells of the account's new level, and of a division that comes with it or 0.</summary>
public sealed class GameResultLevelUpContext(int level, int stage) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/myresult/GameResultLevelUpPanel.prefab", ["Ko_GameResult/POP"]), IExample
{
    public static Context Example => new GameResultLevelUpContext(5, 20);

    /// <summary>The level before. Several can be reached at once.</summary>
    public int Before { get; init; } = level - 1;

    public int level = level;
    public int stage = stage;

    public GameResultLevelUpContext()
        : this(0, 0)
    {
    }
}
