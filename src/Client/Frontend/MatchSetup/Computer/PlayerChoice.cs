using Sideline;

/// <summary>A character in the list of those who can take a seat.</summary>
public sealed class PlayerChoice : ScrollableCell<CharacterData>
{
    public PlayerCard Card = null!;
    public Panel Back = null!;

    /// <summary>Covers one who cannot take the seat.</summary>
    public SceneObject Lock = null!;

    /// <summary>Whether he has the seat.</summary>
    public override bool IsSelected
        => dataObject is CharacterData character && Screen?.IsPicked(character.characterID) == true;

    private IPlayerPicker? Screen => objects is [IPlayerPicker screen] ? screen : null;

    /// <summary>He was clicked.</summary>
    public void Pick() => Screen?.Pick(Item.characterID);

    protected override void Show(CharacterData character)
    {
        Back.Style = character.IsOwnerCharacter ? "card-gold" : "card";
        Card.Show(LineUp.SkinOf(character.characterID), Localization.Localize($"HEROCONTROL{character.location}"));
        Lock.Active = Screen?.CanPick(character.characterID) == false;
    }
}
