/// <summary>The screen on which a character gets his ornaments.</summary>
/// <param name="charID">One of his looks; without one he who stands in the lobby.</param>
public sealed class KoGamePlayerAccessoryContext(int charID = 0) : UIContext(
    44, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/GamePlayerAccessory.prefab", ["ZanraGame_Main/BP"])
{
    public int charID = charID > 0 ? charID : UsersDataManager.instance.ShowLobbyCharacterID;
}
