/// <summary>The choice of matches against people.</summary>
public sealed class Ko_GameRookieModeContext()
    : UIContext(32, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/ZanraGameRookieMode.prefab",
        ["ZanraGame_Main/BP"]);
