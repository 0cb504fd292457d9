using Sideline;

/// <summary>
/// What a character is good at: his name and level, and a bar for each of the ratings that decide a match.
/// </summary>
public sealed class RatingSheet : Component
{
    public Label Name = null!;
    public Label Level = null!;

    /// <summary>
    /// Holds the kit's bars: rim, mid range, threes, dribbling, passing, steals, blocks and rebounds.
    /// </summary>
    public SceneObject Bars = null!;

    public void Show(int characterID, int level)
    {
        CharacterDataManager catalogue = CharacterDataManager.instance;
        Name.Text = $"[:pos-{catalogue.GetCharacterPositionByID(characterID)}] {catalogue.GetLocalName(characterID)}";
        Level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), level);
        ZanraLobby2Game.StatData stat = HeroDataManager.RatingsOf(characterID, level);
        float[] ratings =
        [
            stat.dunknLayup, stat.middle, stat.threepoint, stat.dribble, stat.pass,
            stat.steal, stat.block, stat.rebound,
        ];
        foreach ((Bar bar, float rating) in Bars.GetAllInChildren<Bar>(inactiveToo: true).Zip(ratings))
        {
            bar.Value = rating / UsersDataManager.instance.heroMaxAttribute;
            bar.Object.Parent?.Find("Number")?.Get<Label>()?.Text = $"{rating}";
        }
    }
}
