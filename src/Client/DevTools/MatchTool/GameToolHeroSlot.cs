/// <summary>A character who can be chosen for a test match.</summary>
public sealed class GameToolHeroSlot : ScrollableCell<SkinData>
{
    public PlayerCard Card = null!;

    /// <summary>Whether he is chosen already.</summary>
    public override bool IsSelected => Picker?.Chosen == Item.model;

    private GameToolSelectHero? Picker => objects is [GameToolSelectHero picker] ? picker : null;

    public void OnClickSelectHero() => Picker?.Pick(Item);

    protected override void Show(SkinData look)
        => Card.Show(look, CharacterDataManager.instance.GetCharacterPositionByID(look.playerID).ToUpperInvariant());
}
