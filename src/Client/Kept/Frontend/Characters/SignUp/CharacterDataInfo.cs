using Sideline;

/// <summary>Says what there is to know about the character who is chosen.</summary>
public sealed class CharacterDataInfo : Component
{
    public RatingSheet Sheet = null!;
    public Label Story = null!;

    public void SetData(CharacterData character)
    {
        Sheet.Show(character.characterID, character.Level);
        Story.Text = Localization.Localize($"HeroStory{LineUp.SkinOf(character.characterID).id}");
    }
}
