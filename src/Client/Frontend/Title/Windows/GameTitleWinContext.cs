/// <summary>The window with the honorary titles that a player can wear.</summary>
public sealed class GameTitleWinContext()
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwiniii/GameTitleWin.prefab", ["ZanraGame_Main/POP2"]);
