/// <summary>The window with the honorary titles that a player can wear.</summary>
[StandIn("the window of the honorary titles")]
public sealed class GameTitleWinContext()
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwiniii/GameTitleWin.prefab", ["ZanraGame_Main/POP"]);
