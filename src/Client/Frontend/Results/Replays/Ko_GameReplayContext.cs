/// <summary>The screen with the replays that the player has kept.</summary>
public sealed class Ko_GameReplayContext() : UIContext(
    40, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/GameReplay.prefab", ["ZanraGame_Main/BP"]);
