/// <summary>The lobby's main screen.</summary>
public sealed class ZanraGame_MainContext()
    : UIContext(
        2, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameMain.prefab", ["ZanraGame_Main/BP"], 0, []);
