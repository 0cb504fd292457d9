/// <summary>The ranking by wins.</summary>
public sealed class WinRankContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/WinRankPanel.prefab", ["ZanraGame_Main/POP"]);
