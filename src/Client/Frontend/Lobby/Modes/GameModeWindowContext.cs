/// <summary>The choice of the modes that are played alone.</summary>
public sealed class GameModeWindowContext()
    : UIContext(
        47, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameModeWindow.prefab", ["ZanraGame_Main/BP"]);
