using Sideline;

/// <summary>A player in the line-up of a match, or his empty place.</summary>
public sealed class GameBasePlayerSlot : Component
{
    public Label characterName = null!;
    public Label level = null!;
    public CharacterFigure headIcon = null!;
    public Label position = null!;

    public CharacterData? data { get; private set; }

    public void SetData(CharacterData character)
    {
        data = character;
        SetSkinData(character, LineUp.SkinOf(character.characterID).model);
    }

    /// <summary>Shows him in a look, by its model.</summary>
    public void SetSkinData(CharacterData character, int model)
    {
        headIcon.Object.Active = true;
        headIcon.Show(model);
        characterName.Text = CharacterDataManager.instance.GetLocalName(character.characterID);
        position.Text = character.position;
        level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), character.Level);
    }

    public void SetEmpty()
    {
        headIcon.Object.Active = false;
        characterName.Text = position.Text = level.Text = "";
    }
}
