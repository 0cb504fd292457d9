/// <summary>A window that asks how many of an item are meant.</summary>
public abstract class BagCountContext(
    string window, BackPackData? data, HqSocket.CallBackData? action, Action? actionAfter)
    : WUIContext($"assets/zanralobby/res/prefab/popwin/popwini/{window}.prefab", ["ZanraGame_Main/POP"])
{
    public readonly BackPackData? data = data;

    /// <summary>An item for an example: one that can be used, if there is any.</summary>
    protected static BackPackData? AnyItem
        => Bag.Find(item => item.RewardType == REWARDTYPE.BOX) ?? Bag.FirstOrDefault();

    private static List<BackPackData> Bag => UsersDataManager.instance.backpackList;

    /// <summary>Reads the back end's reply.</summary>
    public readonly HqSocket.CallBackData? action = action;

    /// <summary>Comes after that, and closes the window.</summary>
    public readonly Action? actionAfter = actionAfter;
}
