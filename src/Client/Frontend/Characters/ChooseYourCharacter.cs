/// <summary>Has the player choose a character.</summary>
public sealed class ChooseYourCharacter : KoWINUIBehaviour, IPlayerPicker
{
    public ScrollableAreaController Players = null!;

    private ChooseYourCharacterContext? Choice => context as ChooseYourCharacterContext;

    /// <summary>
    /// Without a fitting context the list is filled with nobody.
    /// </summary>
    public override void Refresh() => Players.Refill(Choice?.Players ?? [], this);

    public bool CanPick(int characterID) => true;

    /// <summary>
    /// A missing context gives null here, which equals no id, so nobody counts as picked.
    /// </summary>
    public bool IsPicked(int characterID) => characterID == Choice?.PlayerID;

    public void Pick(int characterID)
    {
        Back();
        Choice?.Chosen(characterID);
    }
}
