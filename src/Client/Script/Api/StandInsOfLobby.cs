using Sideline;

// What the scripts' helpers call of screens that are not built yet. Whoever builds one takes it out of here.

[StandIn("the screen of the player's characters")]
public sealed class KoGameMyCharacterContext()
    : UIContext(
        27, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/MyCharacter.prefab", ["ZanraGame_Main/BP"]);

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
