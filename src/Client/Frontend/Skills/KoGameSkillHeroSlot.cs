using Sideline;

/// <summary>One of the player's characters, on the screen of their skills.</summary>
public sealed class KoGameSkillHeroSlot : ScrollableCell<CharacterData>
{
    private const string Portraits = "assets/zanralobby/res/unpackedimages/charactericon/Portraits_";

    public DrawingView img_Icon = null!;
    public Icon img_positon = null!;
    public Label txt_level = null!;
    public Label txt_name = null!;

    /// <summary>What is seen while he is looked at.</summary>
    public SceneObject obj_check = null!;

    /// <summary>What is seen while he is not.</summary>
    public SceneObject obj_back = null!;

    public CharacterData data => Item;

    public override bool IsSelected => dataObject is CharacterData character
        && character.characterID == Ko_GameMyCharacters.charID;

    public override void NotifyAction() => (obj_check.Active, obj_back.Active) = (IsSelected, !IsSelected);

    /// <summary>He was clicked.</summary>
    public void OnClickSelectHero() => (objects is [Ko_GamePlayerSkill screen] ? screen : null)?.LookAt(Item);

    protected override void Show(CharacterData character)
    {
        AssetBundleLoader.LoadSprite($"{Portraits}{LineUp.SkinOf(character.characterID).id}.png", img_Icon);
        img_positon.Id = $"pos-{CharacterDataManager.instance.GetCharacterPositionByID(character.characterID)}";
        txt_level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), character.level);
        txt_name.Text = CharacterDataManager.instance.GetLocalName(character.characterID);
    }
}
