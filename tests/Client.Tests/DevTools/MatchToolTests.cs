/*
 * Puts test matches together in the developer's game tool and checks what reaches the match, what
 * is refused and what is stored. Open loads the tool's scene, Seat fills the seats through the
 * tool's own click handlers, and clicks by name do the rest. Seats 0 to 2 form one side and 3 to 5
 * the other. GameToolPlayerPrefs keeps seats, ratings and skills as text, so tests of broken
 * records write them before the tool opens.
 */
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Test matches that a developer puts together without a login.</summary>
public sealed class MatchToolTests : IDisposable
{
    /// <summary>
    /// The key of a record of ratings: the id of the character and his level, joined by an
    /// underscore.
    /// </summary>
    private const string Level = "2_1";

    private readonly GameProcess _game = new();
    private readonly Player _player;

    public MatchToolTests() => _player = new(_game);

    private static Zanra_GameTool Tool => Zanra_GameTool.instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Two_a_side_play_with_a_changed_rating_and_a_chosen_skill_and_are_found_again()
    {
        Open();
        Seat(2, 14, 0, 21, 23);
        _player.Click("Seat0/info/levelbtn");
        // The typed 98 and one step up by More make the 99 that is expected in the match.
        _player.Type("ability/jump/InputField", "98");
        _player.Click("Ratings/Window/ability/jump");
        _player.Click("Commands/More");
        _player.Click("Commands/Save");
        _player.Click("Seat0/info/skillbtn");
        Tool.OnClickSkillEquip(SkillDataManager.instance.GetSkillData((int)ID.Crossover)!);
        _player.Click("Skills/Window/Commands/Save");
        _player.Click("GameTool/Start");
        _player.WaitFor(() => Character.user?.skill.isSettingDone == true, "the match");

        Assert.Equal([2, 14, 21, 23], Character.GetAll().Select(player => player.characterid).Order());
        Assert.Equal(99, ZanraLobby2Game.Instance.characters[0].stat!.jump);
        // Only the user's rating was changed, so all others have to jump lower than he does.
        Assert.All(
            Character.GetAll().Where(player => player != Character.user),
            player => Assert.True(player.stat.data.jump < Character.user!.stat.data.jump));
        Assert.Equal(1u, Character.user!.GetSpecificSkill(ID.Crossover).level);

        UIGame.OnQuitGame();
        _player.See("GameTool/Start");
        // The tool is left for the match and built again afterwards, and the seats come back from
        // what was stored, with 0 for an empty one.
        Assert.Equal([2, 14, 0, 21, 23, 0], Tool.playerInfoList.Select(seat => seat.Data?.characterID ?? 0));
        _player.Click("Frame/Back");
        _player.WaitFor(() => Scene.Active.Name == "title", "the title");
        Assert.Empty(_game.Problems);
    }

    /// <summary>
    /// One player against none is unequal, while no players at all gives the other message.
    /// </summary>
    [Theory]
    [InlineData("Both sides need equally many players", 2, 0, 0, 0)]
    [InlineData("Choose one to three players for each side", 0, 0, 0, 0)]
    public void A_match_that_cannot_be_played_is_refused(string words, params int[] players)
    {
        Open();
        Seat(players);
        _player.Click("GameTool/Start");
        _player.WaitFor(() => Player.Words.Contains(words), words);
        Assert.Equal("gameTool", Scene.Active.Name);
    }

    [Fact]
    public void Nobody_plays_twice_on_a_side_but_on_both()
    {
        Open();
        Seat(2, 2, 0, 2);
        // The second 2 on the first side is refused and its seat stays empty, but the same
        // character may play in seat 3, on the other side.
        Assert.Equal([2, 0, 0, 2, 0, 0], Tool.playerInfoList.Select(seat => seat.Data?.characterID ?? 0));
        _player.WaitFor(() => Player.Words.Contains("One side cannot have the same player twice"), "a word");
    }

    /// <summary>
    /// One bad entry spoils the whole record: "jump=99&amp;dunk=" counts as none although its first
    /// half can be read. Values below 0 or as high as 1000 are refused as well.
    /// </summary>
    [Theory]
    [InlineData("jump=99", true)]
    [InlineData("jump=99&dunk=", false)]
    [InlineData("jump=-1", false)]
    [InlineData("jump=1000", false)]
    [InlineData("jump", false)]
    [InlineData("", false)]
    public void A_record_of_ratings_that_cannot_be_read_counts_as_none(string record, bool isSound)
    {
        GameToolPlayerPrefs.SetTestPlayerAbilityData(Level, record);
        Assert.Equal(isSound, GameToolPlayerPrefs.TestPlayerAbilityHasSave(Level));
    }

    [Fact]
    public void Broken_records_of_seats_and_skills_leave_the_tool_usable()
    {
        // Each of the first five records is broken in its own way: no number for the level,
        // nothing at all, an unknown character, a part too many, a negative id. Only "14_7" can be
        // read, and it puts character 14 at level 7 into seat 5.
        foreach ((int seat, string record) in ((string[])["2_x", "_", "99999_3", "2_3_4", "-2_1", "14_7"]).Index())
        {
            GameToolPlayerPrefs.SetTestPlayerData(seat, record);
        }

        GameToolPlayerPrefs.SetTestPlayerSkillData(14, "301&x");
        Open();
        Assert.Equal([0, 0, 0, 0, 0, 14], Tool.playerInfoList.Select(seat => seat.Data?.characterID ?? 0));
        Assert.False(GameToolPlayerPrefs.TestPlayerSkillHasSave(14));
        _player.Click("Seat5/info/levelbtn");
        Assert.Equal("7", _player.See("Window/Level/Field").Get<InputField>()!.Text);
        _player.Type("Window/Level/Field", "");
        _player.Click("Commands/Table");
        _player.WaitFor(() => Player.Words.Contains("Type a level first"), "a word");
        // The message has to be closed before the window under it can be used again.
        _player.Click("Buttons/OnlyOk");
        _player.Type("Window/Level/Field", "51");
        _player.Click("Commands/Save");
        _player.WaitFor(() => Player.Words.Contains("This tool takes levels up to 50"), "another word");
    }

    private void Open()
    {
        Scene.Load("assets/zanralobby/scene/gameTool.scene");
        _player.See("GameTool/Start");
        _game.Play(0.2);
    }

    /// <summary>
    /// The position of an id in the list is its seat, and 0 leaves the seat empty. The seats are
    /// numbered before the zeros are dropped, so 2, 14, 0, 21 puts 21 into seat 3.
    /// </summary>
    private static void Seat(params int[] players)
    {
        foreach ((int seat, int id) in players.Index().Where(each => each.Item > 0))
        {
            Tool.OnClickHeroSelect(Tool.playerInfoList[seat]);
            Tool.OnClickSetPlayer(CharacterDataManager.instance.GetCharacterDataByID(id)!);
            // Closes the choice of characters, so that the next seat starts afresh even after a
            // refusal.
            Tool.selectHero.Close();
        }
    }
}
