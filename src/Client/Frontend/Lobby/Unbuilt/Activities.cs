[StandIn("the quests")]
public sealed class ZanraGameQuestContext() : UIContext(
    11, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/ZanraGame_Quest.prefab", ["ZanraGame_Main/BP"])
{
    public static void Clear()
    {
    }
}

[StandIn("the rewards for logging in")]
public sealed class GameProfitLoginContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GameProfitLogin.prefab", ["ZanraGame_Main/POP"]);
