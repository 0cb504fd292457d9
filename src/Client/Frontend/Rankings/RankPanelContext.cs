/// <summary>The rankings of the season.</summary>
/// <param name="tabIndex">The ranking that is shown: 0 most valuable player, 1 division, 2 wins, 3 win rate.</param>
/// <param name="positionIndex">Whom it shows: 0 all, else those who play one position.</param>
public sealed class RankPanelContext(int tabIndex = 0, int positionIndex = 0) : UIContext(
    54, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/RankPanel.prefab", ["ZanraGame_Main/BP"])
{
    public int tabIndex = tabIndex;
    public int positionIndex = positionIndex;
}
