/// <summary>The crests that an account has collected.</summary>
public sealed class GameCrestContext() : UIContext(
    64, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameCrest.prefab", ["ZanraGame_Main/BP"]);
