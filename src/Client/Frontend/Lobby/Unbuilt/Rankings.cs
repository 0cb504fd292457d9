/// <summary>
/// Ties two rankings to their prefabs, one as a UIContext screen, the other as a WUIContext window.
/// </summary>
[StandIn("the rankings")]
public sealed class RankPanelContext() : UIContext(
    54, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/RankPanel.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the ranking by wins")]
public sealed class WinRankContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/WinRankPanel.prefab", ["ZanraGame_Main/POP"]);
