using Sideline;

/// <summary>The head of a character whose skills are looked at.</summary>
public sealed class KoSkillHeroSelectSlot : ScrollableCell<CharacterData>
{
    public DrawingView img_heroIcon = null!;
    public Panel img_BG = null!;

    public CharacterData data => Item;

    protected override void Show(CharacterData character)
    {
        AssetBundleLoader.LoadSprite(Utile.PortraitOf(LineUp.SkinOf(character.characterID).id), img_heroIcon);
        img_BG.Color = character.characterID == Ko_GameMyCharacters.charID
            ? new Color(1, 0, 0, 1)
            : new Color(1, 229 / 255f, 204 / 255f, 1);
    }
}
