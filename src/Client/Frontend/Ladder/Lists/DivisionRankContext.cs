/// <summary>The ranking by division.</summary>
/// <param name="type">Who opens it: 1 the main screen, 2 the ladder.</param>
public sealed class DivisionRankContext(int type) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwinii/DivisionRankPanel.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new DivisionRankContext(2);

    public readonly int type = type;
}
