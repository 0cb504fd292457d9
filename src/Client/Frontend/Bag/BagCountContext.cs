/// <summary>A window that asks how many of an item are meant.</summary>
public abstract class BagCountContext(
    string window, BackPackData? data, HqSocket.CallBackData? action, Action? actionAfter)
    : WUIContext($"assets/zanralobby/res/prefab/popwin/popwini/{window}.prefab", ["ZanraGame_Main/POP"])
{
    public readonly BackPackData? data = data;

    /// <summary>Reads the back end's reply.</summary>
    public readonly HqSocket.CallBackData? action = action;

    /// <summary>Comes after that, and closes the window.</summary>
    public readonly Action? actionAfter = actionAfter;
}
