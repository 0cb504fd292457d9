/// <summary>The window that says that the time of a look is over.</summary>
/// <param name="skinID">The look.</param>
public sealed class KoSkinOutTimeWinContext(int skinID) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/SkinOutTimeWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new KoSkinOutTimeWinContext(1128);

    public int SkinID { get; } = skinID;
}
