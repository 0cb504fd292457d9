/// <summary>The window in which a player shares a picture.</summary>
[StandIn("the window to share a picture")]
public sealed partial class ShareWinContext(string fileName)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwini/ShareWin.prefab", ["ZanraGame_Main/POP"])
{
    /// <summary>The picture.</summary>
    public string FileName => fileName;
}
