using Sideline;

/// <summary>
/// What a character is good at: his name and level, and a bar for each of the ratings that decide a match.
/// </summary>
public sealed class RatingSheet : Component
{
    public Label Name = null!;
    public Label Level = null!;

    public SceneObject Bars = null!;

    /// <summary>Shows a character at a level; given an earlier one, also what he has gained since.</summary>
    /// <param name="characterID">The character.</param>
    /// <param name="level">His level.</param>
    /// <param name="levelBefore">The earlier level.</param>
    /// <param name="bonus">What the look adds in which somebody plays him.</param>
    /// <param name="isOwn">He plays for the user, whose runes help him.</param>
    public void Show(
        int characterID, int level, int? levelBefore = null, SkinAddAttributeData? bonus = null, bool isOwn = false)
    {
        CharacterDataManager catalogue = CharacterDataManager.instance;
        Name.Text = $"[:pos-{catalogue.GetCharacterPositionByID(characterID)}] {catalogue.GetLocalName(characterID)}";
        Level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), level);
        Fill(Bars, characterID, level, levelBefore, bonus, isOwn);
    }

    /// <summary>
    /// Shows a character in a seat of the user's side. The bonus of a look only helps whom he plays himself, in the first seat;
    /// his runes help all.
    /// </summary>
    public void ShowOwn(int characterID, int seat) => Show(
        characterID, TeamSetUp.LevelOf(characterID), bonus: seat == 0 ? LineUp.SkinOf(characterID).Bonus : null, isOwn: true);

    /// <summary>Fills the bars for rim, mid range, threes, dribbling, passing, steals, blocks and rebounds.</summary>
    public static void Fill(
        SceneObject ratingBars,
        int characterID,
        int level,
        int? levelBefore = null,
        SkinAddAttributeData? bonus = null,
        bool isOwn = false)
    {
        float[] ratings = RatingsOf(characterID, level, bonus, isOwn);
        float[] earlier = levelBefore is { } since ? RatingsOf(characterID, since, bonus, isOwn) : ratings;
        List<Bar> bars = ratingBars.GetAllInChildren<Bar>(inactiveToo: true);
        foreach ((Bar bar, float rating, float before) in bars.Zip(ratings, earlier))
        {
            bar.Value = rating / UsersDataManager.instance.heroMaxAttribute;
            bar.Object.Parent?.Find("Number")?.Get<Label>()?.Text = $"{rating:0}";
            bar.Object.Parent?.Find("Gain")?.Get<Label>()?.Text = rating > before ? $"+{rating - before:0.#}" : "";
        }
    }

    private static float[] RatingsOf(int characterID, int level, SkinAddAttributeData? bonus, bool isOwn)
    {
        ZanraLobby2Game.StatData stat
            = HeroDataManager.RatingsOf(characterID, level, bonus, isOwn ? CommonData.c_crestlist : null);
        return
        [
            stat.dunknLayup, stat.middle, stat.threepoint, stat.dribble, stat.pass,
            stat.steal, stat.block, stat.rebound,
        ];
    }
}
