/// <summary>
/// Carries to the character screen the hero a caller names, and to the welcome window the new
/// heroes with an optional callback.
/// </summary>
[StandIn("the screen of the player's characters")]
public sealed class KoGameMyCharacterContext(int heroID = 0) : UIContext(
    27, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/MyCharacter.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>
    /// Stays 0 when the caller names no hero.
    /// </summary>
    public readonly int heroID = heroID;
}

[StandIn("the welcome for a new character")]
public sealed class MyPlayerNewAddedPanelContext(List<RewardData> heroes, Action? afterCall) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/MyPlayerNewAddedPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly List<RewardData> heroes = heroes;
    public readonly Action? afterCall = afterCall;
}
