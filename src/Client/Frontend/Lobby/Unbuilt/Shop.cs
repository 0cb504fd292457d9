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
