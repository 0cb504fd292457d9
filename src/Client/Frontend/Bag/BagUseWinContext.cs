/// <summary>The window that uses some of an item.</summary>
public sealed class BagUseWinContext(
    BackPackData? data = null, HqSocket.CallBackData? action = null, Action? actionAfter = null)
    : BagCountContext("BagUseWin", data, action, actionAfter), IExample
{
    public static Context? Example => AnyItem is { } item
        ? new BagUseWinContext(item, KoBackpackContxt.ParseBackpack, () => KoPOPWINMgr.ClosePOPWIN(new BagUseWinContext()))
        : null;
}
