/// <summary>The room in which matched players choose their characters.</summary>
public sealed class ZanraGameThreeMatchReadyContext()
    : UIContext(0, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/MatchReady.prefab", ["ZanraGame_Main/BP"]);
