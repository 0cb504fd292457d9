[StandIn("the shop")]
public sealed class Ko_GameShopContext(int tabIndex, int tabInnerIndex) : UIContext(
    0, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameShop.prefab", ["ZanraGame_Main/BP"])
{
    public readonly int tabIndex = tabIndex;
    public readonly int tabInnerIndex = tabInnerIndex;
}

[StandIn("the shop")]
public sealed class Ko_GameShop : KoUIBehaviour
{
    public static Ko_GameShop? instance;

    public enum ShopTab
    {
        Player = 0,
        Skin = 1,
        Tools = 2,
        Recommend = 3,
        Frag = 4,
        Recharge = 5,
        Mystery = 6,
        Prerogative = 7,
    }

    public void ClickTanb6()
    {
    }
}
