/// <summary>The screen that sells runes.</summary>
public sealed class GameCrestContext() : UIContext(
    64, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameCrest.prefab", ["ZanraGame_Main/BP"]);
