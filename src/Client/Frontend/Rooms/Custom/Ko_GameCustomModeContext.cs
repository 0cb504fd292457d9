/// <summary>
/// A private room with seats on both sides. While the user is alone in it, nobody else knows who sits where: that is kept
/// here, since the screen is made anew with every scene.
/// </summary>
public sealed class Ko_GameCustomModeContext() : UIContext(
    56, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/Ko_GameCustomMode.prefab", ["ZanraGame_Main/BP"])
{
    public int OwnSeat { get; set; }

    /// <summary>The characters whom the computer is to play, by seat.</summary>
    public Dictionary<int, int> Computers { get; } = [];
}
