/*
 * Checks the scene of the characters: changing between the list and a character's record, the
 * figures and grades in that record, and the character views with their accessories. The
 * constructor loads the scene and lets it run for a second. Tests of the record then open it
 * through OpenRecord and read the labels from the shared instance behind Record.
 */
using Sideline;

public sealed class CharacterSceneTests : IDisposable
{
    private readonly GameProcess _game = new();

    public CharacterSceneTests()
    {
        Scene.Load("Assets/Game/characters.scene");
        _game.Play(1);
    }

    private static Ko_GameCharacterDetail Record => Ko_GameCharacterDetail.instance!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_record_takes_the_place_of_the_characters_and_the_way_back_shows_them_again()
    {
        Player player = new(_game);
        player.See("MyCharacter/Page/All/List/Cells");

        player.Click("TOP/Record");
        player.See("CharacterDetail/Page/Grades");
        Assert.Null(Player.Seen("MyCharacter/Page"));
        Assert.Equal(Ko_GameMyCharacters.CurrentSkinID, Record.charID);

        player.Click("TOP/Return");
        player.See("MyCharacter/Page/Info/Name");
        Assert.Null(Player.Seen("CharacterDetail/Page"));
        Assert.Empty(_game.Problems);
    }

    /// <summary>
    /// Halves in the win rate go to the even number: 1 of 8 is 12.5 and shows 12, 3 of 8 is 37.5
    /// and shows 38. The average has one decimal, as 10 / 7 = 1.43 gives "1.4". Without any match
    /// both are plain zeros instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(7, 7, 10, "100 %", "1.4")]
    [InlineData(8, 1, 8, "12 %", "1.0")]
    [InlineData(8, 3, 1232, "38 %", "154.0")]
    [InlineData(0, 0, 0, "0 %", "0")]
    public void A_record_says_how_often_he_wins_and_what_he_does_in_a_match(
        int games, int wins, int points, string won, string average)
    {
        OpenRecord();
        Record.UpdatePlayerBattle(new() { Total = games, Win = wins, Score = points });
        Assert.Equal(
            (won, $"{points:N0}", average),
            (Record.winRateLabel.Text, Record.Lines[0].Total.Text, Record.Lines[0].Average.Text));
    }

    [Fact]
    public void The_steps_of_a_record_lead_round_all_characters()
    {
        OpenRecord();
        int first = CharacterDataManager.characterList[0].characterID;
        // ShowInfo takes the id of a skin, so the character's id has to be translated first.
        Record.ShowInfo(CharacterDataManager.instance.GetSkinIdByCharacterId(first));
        Record.OnClickLeftBtn();
        // A step left of the first character wraps round to the last, and the step right leads
        // back.
        Assert.Equal(CharacterDataManager.characterList[^1], Record.data);
        Record.OnClickRightBtn();
        Assert.Equal(first, Record.data!.characterID);
    }

    /// <summary>
    /// The borders themselves belong to the lower grade: exactly 90 is still A, and exactly 45 is
    /// D.
    /// </summary>
    [Theory]
    [InlineData(90.5f, "S")]
    [InlineData(90, "A")]
    [InlineData(45.5f, "C")]
    [InlineData(45, "D")]
    public void A_grade_begins_above_its_border(float score, string letter)
        => Assert.Equal(letter, Ko_GameCharacterDetail.GetHeroGrade(score).Letter);

    [Fact]
    public void However_many_views_ask_for_one_a_single_character_stands_there_and_wears_what_he_is_given()
    {
        OpenRecord();
        CharacterView first = Record.View;
        CharacterView second = AssetBundleLoader
            .LoadPrefab("assets/zanralobby/res/prefab/functionpanel/gamesecondui/GamePlayerAccessory.prefab")!
            .Copy(Scene.Find("ZanraGame_Main/BP")!).GetInChildren<CharacterView>()!;
        first.LoadCharacter(4);
        second.LoadCharacter(5);
        _game.Play(1);
        // Loading into the second view takes the character off the first one's stage, so only one
        // stands there at a time.
        Assert.Equal((0, 1), (first.rawImg!.Stage.Children.Length, second.rawImg!.Stage.Children.Length));

        SceneObject shown = second.rawImg!.Stage.Children[0];
        second.WearAccessory(5, 1);
        Assert.Single(shown.GetAllInChildren<AccessoryItem>());
        // Wearing the same accessory again takes it off. The game runs a moment before the check,
        // so that the removal can take effect.
        second.WearAccessory(5, 1);
        _game.Play(0.1);
        Assert.Empty(shown.GetAllInChildren<AccessoryItem>());
        Assert.Empty(_game.Problems);
    }

    private void OpenRecord()
    {
        Ko_GameMyCharacterModel.instance!.ShowRecord();
        _game.Play(0.1);
    }
}
