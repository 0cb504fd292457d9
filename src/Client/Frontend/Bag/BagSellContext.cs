/// <summary>The window that sells some of an item.</summary>
public sealed class BagSellContext(
    BackPackData? data = null, HqSocket.CallBackData? action = null, Action? actionAfter = null)
    : BagCountContext("BagSellWin", data, action, actionAfter), IExample
{
    public static Context? Example => AnyItem is { } item
        ? new BagSellContext(item, KoBackpackContxt.ParseBackpack, () => KoPOPWINMgr.ClosePOPWIN(new BagSellContext()))
        : null;
}
