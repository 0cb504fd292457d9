// Screens that the lobby leads to and that are not built yet. Whoever builds one takes it out of here.

[StandIn("the quests")]
public sealed class ZanraGameQuestContext() : UIContext(
    11, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/ZanraGame_Quest.prefab", ["ZanraGame_Main/BP"])
{
    public static void Clear()
    {
    }
}

[StandIn("the friends")]
public sealed class ZanraGameFriendContext() : UIContext(
    29, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameFriend.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the mail")]
public sealed class ZanraGameMailContext() : UIContext(
    28, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameMail.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the rankings")]
public sealed class RankPanelContext() : UIContext(
    54, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/RankPanel.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the fun modes")]
public sealed class ZanraGameJoyModeContext() : UIContext(
    60, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/ZanraGameJoyMode.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the club")]
public sealed class GameClubContext() : UIContext(
    62, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameClubNew.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the bag")]
public sealed class KoBackpackContxt() : UIContext(
    48, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/backpack.prefab", ["ZanraGame_Main/BP"])
{
    public static void ParseBackpack(string reply)
    {
    }
}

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
