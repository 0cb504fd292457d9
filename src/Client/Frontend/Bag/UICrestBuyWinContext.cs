/// <summary>The window that offers a crest.</summary>
/// <param name="paras">What its script is told of the offer.</param>
public sealed class UICrestBuyWinContext(object? paras = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/UICrestBuyWin.prefab", ["ZanraGame_Main/POP"])
{
    public readonly object? paras = paras;
}
