/// <summary>The wheel of fortune.</summary>
public sealed class PuzzleDrawContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/PuzzleDraw.prefab", ["ZanraGame_Main/POP"]);
