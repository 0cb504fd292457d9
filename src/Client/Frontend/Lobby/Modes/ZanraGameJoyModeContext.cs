/// <summary>The modes that are played for fun, while one of them runs.</summary>
public sealed class ZanraGameJoyModeContext() : UIContext(
    60, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/ZanraGameJoyMode.prefab", ["ZanraGame_Main/BP"]);
