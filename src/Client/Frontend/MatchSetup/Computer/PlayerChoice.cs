using Sideline;

/// <summary>A character in the list of those who can take a seat.</summary>
public sealed class PlayerChoice : ScrollableCell
{
    public PlayerCard Card = null!;
    public Panel Back = null!;

    /// <summary>Covers one who cannot take the seat.</summary>
    public SceneObject Lock = null!;

    private IPlayerPicker? Screen => objects is [IPlayerPicker screen] ? screen : null;

    private int Id => (dataObject as CharacterData)?.characterID ?? 0;

    public override void ConfigureCellData()
    {
        if (dataObject is CharacterData character)
        {
            Back.Style = character.IsOwnerCharacter ? "card-gold" : "card";
            Card.Show(LineUp.SkinOf(Id), Localization.Localize($"HEROCONTROL{character.location}"));
            Lock.Active = Screen?.CanPick(Id) == false;
            NotifyAction();
        }
    }

    public override void NotifyAction() => Card.Picked.Active = Screen?.IsPicked(Id) == true;

    /// <summary>He was clicked.</summary>
    public void Pick() => Screen?.Pick(Id);
}
