using Sideline;

/// <summary>Describes the character that a new player looks at.</summary>
public sealed class InitCharactreBaseInfo : Component
{
    private const float BestRating = 100;

    public Label Name = null!;

    /// <summary>His position and his height.</summary>
    public Label Facts = null!;

    /// <summary>What he is good for.</summary>
    public Label Role = null!;

    /// <summary>Three-pointer, dunk, dribble, steal, block and rebound, each with a "Bar" and a "Number".</summary>
    public List<SceneObject> Ratings = [];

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
        float[] ratings =
        [
            character.threepointShot, character.dunk, character.dribble,
            character.steal, character.block, character.rebound,
        ];
        foreach ((SceneObject row, float rating) in Ratings.Zip(ratings))
        {
            row.Find("Bar")?.Get<Bar>()?.Value = rating / BestRating;
            row.Find("Number")?.Get<Label>()?.Text = $"{rating:0}";
        }
    }
}
