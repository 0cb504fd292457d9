/// <summary>The window that sells so many of an item.</summary>
/// <param name="item">It, as the catalogue offers it.</param>
/// <param name="action">Gets the reply to the purchase.</param>
/// <param name="actionAfter">Called after that.</param>
public sealed class KoShopItemBugWinContext(
    ShopBaseInfo? item = null, Action<string>? action = null, Action? actionAfter = null)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwini/ShopItemBuyWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context? Example => UsersDataManager.toolInfoList is [{ } first, ..]
        ? new KoShopItemBugWinContext(first, Ko_GameShopContext.GetReward)
        : null;

    public ShopBaseInfo? item { get; } = item;

    public Action<string>? action { get; } = action;

    public Action? actionAfter { get; } = actionAfter;
}
