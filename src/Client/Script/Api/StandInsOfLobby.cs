using Sideline;

// What the scripts' helpers call of screens that are not built yet. Whoever builds one takes it out of here.

[StandIn("the screen of the player's characters")]
public sealed class KoGameMyCharacterContext()
    : UIContext(
        27, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/MyCharacter.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the choice of a team against the computer")]
public sealed class Ko_GameThreeTrainingModeContext()
    : UIContext(
        24, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameTrainingMode.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the party room")]
public sealed class Ko_GameTeamReadyContext(bool isCustomMode)
    : UIContext(37, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/TeamReady.prefab", ["ZanraGame_Main/BP"])
{
    public bool IsCustomMode => isCustomMode;
}

[StandIn("the room in which matched players choose their characters")]
public sealed class ZanraGameThreeMatchReadyContext()
    : UIContext(0, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/MatchReady.prefab", ["ZanraGame_Main/BP"]);

[StandIn("the bag's pop-up")]
public static class PopBackpackWin
{
    public enum PopBackpackWinType
    {
        win = 0,
        anounce = 1,
        promotion = 2,
        hint = 3,
        crest = 4,
    }
}

[StandIn("the bag's pop-up")]
public sealed class PopBackpackWinWContext(
    PopBackpackWin.PopBackpackWinType type, string message, string title, Action? ok, Action? cancel)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwini/BackPopWin.prefab", ["ZanraGame_Main/POP"])
{
    public readonly PopBackpackWin.PopBackpackWinType type = type;
    public readonly string message = message;
    public readonly string title = title;
    public readonly Action? ok = ok;
    public readonly Action? cancel = cancel;
}

[StandIn("the shop")]
public static class Ko_GameShop
{
    public enum ShopTab
    {
        Recommend = 3,
        Frag = 4,
        Recharge = 5,
    }
}

[StandIn("the lobby's model of a character")]
public static class CharacterView
{
    public static void ClearAll()
    {
    }
}

[StandIn("Nothing is drawn in another order for it.")]
public sealed class SortingObject : Component
{
    public int sortIndex;
}

public static partial class Utile
{
    [StandIn("the shop")]
    public static void OpenShop(Ko_GameShop.ShopTab tab, int innerTab)
        => LuaScriptMgr.Instance?.CallLuaFunction("ShopGlobal.LoadAndOpen", (int)tab, innerTab, 0);

    [StandIn("the window that shows rewards")]
    public static void ShowReward(
        List<RewardData> rewards, string title, Action? after, GetRewardType source, StoryPartState state)
        => after?.Invoke();
}
