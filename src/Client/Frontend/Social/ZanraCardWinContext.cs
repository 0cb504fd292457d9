/// <summary>The cards, of which there are none.</summary>
public sealed class ZanraCardWinContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/CardWin.prefab", ["ZanraGame_Main/POP"]);
