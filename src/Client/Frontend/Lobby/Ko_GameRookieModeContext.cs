/// <summary>The choice of modes for new players.</summary>
public sealed partial class Ko_GameRookieModeContext()
    : UIContext(32, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/ZanraGameRookieMode.prefab", ["ZanraGame_Main/BP"]);
