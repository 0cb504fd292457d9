using Sideline;

/// <summary>A character on a card of the kit.</summary>
public sealed class PlayerCard : Component
{
    public SceneObject Picked = null!;
    public CharacterFigure Bust = null!;
    public Icon Position = null!;
    public Label Name = null!;
    public Label Line = null!;

    /// <summary>Shows a look, with a few words below its character's name.</summary>
    public void Show(SkinData skin, string line)
    {
        Bust.Show(skin.model);
        Position.Id = $"pos-{CharacterDataManager.instance.GetCharacterPositionByID(skin.playerID)}";
        Name.Text = Utile.GetCharacterName(skin);
        Line.Text = line;
    }
}
