using Sideline;

/// <summary>One of a character's looks.</summary>
public sealed class LookCell : ScrollableCell<SkinData>
{
    public CharacterFigure Bust = null!;

    /// <summary>Covers a look that the player has not, or no longer.</summary>
    public SceneObject Lock = null!;

    /// <summary>Whether he is seen in it.</summary>
    public override bool IsSelected => dataObject is SkinData look && look.id == Ko_GameMyCharacters.CurrentSkinID;

    /// <summary>It was clicked.</summary>
    public void Pick() => (objects is [Ko_GameMyCharacters screen] ? screen : null)?.TryOn(Item);

    protected override void Show(SkinData look)
    {
        Bust.Show(look.model);
        Lock.Active = !UsersDataManager.instance.HoldsSkin(look.id);
    }
}
