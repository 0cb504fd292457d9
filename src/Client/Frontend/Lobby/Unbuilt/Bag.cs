/// <summary>
/// Describes the bag's screen and two pop-ups by their prefabs, and carries what a caller gives
/// each pop-up. The bag itself is a UIContext, the pop-ups are WUIContexts whose constructor
/// arguments stay readable as fields.
/// </summary>
[StandIn("the bag")]
public sealed class KoBackpackContxt() : UIContext(
    48, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/backpack.prefab", ["ZanraGame_Main/BP"])
{
    public static void ParseBackpack(string reply)
    {
    }
}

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

/// <summary>
/// Either callback may be null, so whoever calls ok or cancel has to check first.
/// </summary>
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

[StandIn("what a box for wins holds")]
public sealed class FirstWinRewardInfoContext(string title, List<RewardData> rewards) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/FirstWinRewardPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly string title = title;
    /// <summary>
    /// Holds the caller's own list, not a copy: readonly fixes the reference, while later changes
    /// to the entries show here too.
    /// </summary>
    public readonly List<RewardData> rewards = rewards;
}
