/// <summary>What the lobby gives and offers beside its matches.</summary>
public sealed class GameActivityContext() : UIContext(
    83, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/GameActivity.prefab", ["ZanraGame_Main/BP"]);
