/// <summary>The window that uses some of an item.</summary>
public sealed class BagUseWinContext(
    BackPackData? data = null, HqSocket.CallBackData? action = null, Action? actionAfter = null)
    : BagCountContext("BagUseWin", data, action, actionAfter), IExample
{
    public static Context? Example => UsersDataManager.instance.backpackList.Find(item => item.RewardType == REWARDTYPE.BOX)
        is { } box ? new BagUseWinContext(box, KoBackpackContxt.ParseBackpack, () => KoPOPWINMgr.ClosePOPWIN(new BagUseWinContext())) : null;
}
