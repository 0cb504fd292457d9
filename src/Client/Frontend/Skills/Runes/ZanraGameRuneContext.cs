/// <summary>The screen of the runes.</summary>
public sealed class ZanraGameRuneContext() : UIContext(
    26, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameRune.prefab", ["ZanraGame_Main/BP"]);
