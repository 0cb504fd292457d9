/// <summary>The screen of the characters.</summary>
/// <param name="heroID">Whom it begins with: a character, or from 1000 on a look; below 1 whoever was chosen last.</param>
public sealed class KoGameMyCharacterContext(int heroID = -1) : UIContext(
    27, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/MyCharacter.prefab", ["ZanraGame_Main/BP"])
{
    // Kept for the scripts.
    public float scroll_normalize = 1;
    public int tabindex;

    public int heroID = heroID;
}
