/// <summary>The window that offers a rune.</summary>
/// <param name="paras">The rune, as its script is told.</param>
public sealed class UICrestBuyWinContext(object? paras = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/UICrestBuyWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public readonly object? paras = paras;

    public static Context? Example => RuneDataManager.Offers is [{ } rune, ..] ? new UICrestBuyWinContext(rune) : null;
}
