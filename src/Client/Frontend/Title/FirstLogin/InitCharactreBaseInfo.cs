using Sideline;

/// <summary>Describes the character that a new player looks at.</summary>
public sealed class InitCharactreBaseInfo : Component
{
    public Label Name = null!;

    /// <summary>His position and his height.</summary>
    public Label Facts = null!;

    /// <summary>What he is good for.</summary>
    public Label Role = null!;

    /// <summary>The bars that every later screen shows, too.</summary>
    public SceneObject Ratings = null!;

    /// <summary>Shows a character; for none, nothing changes.</summary>
    public void SetData(CharacterData? character)
    {
        if (character is null)
        {
            return;
        }

        Name.Text = CharacterDataManager.instance.GetLocalName(character.characterID);
        Facts.Text = $"[:pos-{character.position}] {Localization.Localize($"FIRST_POSITION_{character.position}")}"
            + $"  ·  {character.height} cm";
        Role.Text = Localization.Localize($"FIRST_ROLE_{character.position}");
        RatingSheet.Fill(Ratings, character.characterID, level: 1);
    }
}
