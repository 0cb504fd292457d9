/// <summary>
/// Hands UIContext the number and prefab of the fun modes' screen.
/// </summary>
[StandIn("the fun modes")]
public sealed class ZanraGameJoyModeContext() : UIContext(
    60, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/ZanraGameJoyMode.prefab", ["ZanraGame_Main/BP"]);
