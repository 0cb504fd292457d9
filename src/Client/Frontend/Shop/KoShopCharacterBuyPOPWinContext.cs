/// <summary>The window that sells a character or a look, or changes what a look gives.</summary>
/// <param name="type">The <see cref="REWARDTYPE"/> of what is bought.</param>
/// <param name="item">It, as the catalogue offers it.</param>
/// <param name="action">Gets the reply to the purchase.</param>
/// <param name="actionAfter">Called after that.</param>
/// <param name="isChangeAttr">Whether the player has the look, and only wants another of its bonuses.</param>
public sealed class KoShopCharacterBuyPOPWinContext(
    int type = 0, ShopBaseInfo? item = null, Action<string>? action = null, Action? actionAfter = null,
    bool isChangeAttr = false)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwini/ShopCharacterBuyWin.prefab", ["ZanraGame_Main/POP"]),
        IExample
{
    public static Context? Example => UsersDataManager.playerInfoList is [.., { } last]
        ? new KoShopCharacterBuyPOPWinContext((int)REWARDTYPE.CHARACTER, last, Ko_GameShopContext.GetReward)
        : null;

    public int type { get; } = type;

    public ShopBaseInfo? item { get; } = item;

    public Action<string>? action { get; } = action;

    public Action? actionAfter { get; } = actionAfter;

    public bool isChangeAttr { get; } = isChangeAttr;
}
