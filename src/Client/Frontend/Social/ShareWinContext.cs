/// <summary>The window in which a player shares a picture.</summary>
/// <param name="fileName">The picture's file, with its folder.</param>
public sealed class ShareWinContext(string fileName) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/ShareWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new ShareWinContext(CommonFunc.GetDefaultFilePath() + "Shot4Share.jpg");

    public readonly string fileName = fileName;
}
