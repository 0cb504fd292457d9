/// <summary>The account's heads and frames.</summary>
public sealed class UserHeadFrameContext() : UIContext(
    59, "assets/zanralobby/res/prefab/popwin/popwini/UserHeadFrameWin.prefab", ["ZanraGame_Main/BP"])
{
    internal override void Visit() => UserHeadFrame.Enter();
}
