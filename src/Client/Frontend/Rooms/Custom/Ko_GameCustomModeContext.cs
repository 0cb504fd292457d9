/// <summary>A private room with seats on both sides.</summary>
public sealed class Ko_GameCustomModeContext() : UIContext(
    56, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/Ko_GameCustomMode.prefab", ["ZanraGame_Main/BP"]);
