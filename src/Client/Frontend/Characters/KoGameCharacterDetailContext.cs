/// <summary>The screen with what a character has done and how he is rated.</summary>
/// <param name="charID">One of his looks; 0 for whom the player looks at.</param>
public sealed class KoGameCharacterDetailContext(int charID = 0) : UIContext(
    31, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/CharacterDetail.prefab", ["ZanraGame_Main/BP"])
{
    public int charID = charID > 0 ? charID : UsersDataManager.instance.ShowLobbyCharacterID;
}
