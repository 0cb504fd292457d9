/// <summary>How a ranked match has moved the player on the ladder.</summary>
public sealed class GameResultRankMoveContext(RankMove move) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/myresult/GameResultRankMove.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new GameResultRankMoveContext(
        new(new() { stage = 18, star = 1 }, new() { stage = 18, star = 2 }, IsWon: true));

    public RankMove Move { get; } = move;
}
