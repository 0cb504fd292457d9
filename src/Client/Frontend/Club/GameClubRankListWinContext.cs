/// <summary>The choice of the division that a club asks of its members.</summary>
/// <param name="SelectStage">The stage that is chosen now.</param>
/// <param name="CallBack">Gets the one that was chosen.</param>
public sealed class GameClubRankListWinContext(int SelectStage = 0, Action<int>? CallBack = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/ClubRankListPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly int SelectStage = SelectStage;
    public readonly Action<int>? CallBack = CallBack;
}
