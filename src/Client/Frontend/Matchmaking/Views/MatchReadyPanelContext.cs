/// <summary>The window in which everybody confirms a match that was found.</summary>
public sealed class MatchReadyPanelContext(MatchManager.ReadyUserInfo[] slotDatas)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwinii/Match3V3Panel.prefab", ["ZanraGame_Main/POP2"])
{
    public MatchManager.ReadyUserInfo[] slotDatas = slotDatas;

    public MatchReadyPanelContext()
        : this([])
    {
    }
}
