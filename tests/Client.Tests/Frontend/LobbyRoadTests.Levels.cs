using Sideline;

/// <content>Who has reached a level hears what it brings, wherever he goes.</content>
public sealed partial class LobbyRoadTests
{
    private const string LevelUp = "GameResultLevelUpPanel/Window/Ok";

    [Theory]
    [InlineData("Exits/Lobby")]
    [InlineData("Exits/Exit")]
    public void Who_leaves_a_result_before_it_tells_of_his_new_level_hears_of_it_where_he_comes_next(string exit)
    {
        LevelNews.Known = 1;
        BeginDuel();
        End(own: 3, other: 1);
        _player.Click("Scores/Next");
        _player.See("Progress/Earned");
        _player.Click(exit);
        if (exit == "Exits/Exit")
        {
            // This match alone would not have lifted him.
            _player.Click("Computer/One");
            _player.Click("Levels/Easy");
            Play();
            End(own: 0, other: 1);
            _player.Click("Scores/Next");
        }

        _player.See(LevelUp);
        SeeWords("You have reached level 2.");
        SeeWords("New: The daily puzzle");
        _player.Click(LevelUp);
        if (exit == "Exits/Exit")
        {
            _player.Click("Exits/Lobby");
        }

        _player.See("Hero/Title");
        _game.Game.Play(1);
        Assert.Null(Player.Seen(LevelUp));
    }

    [Fact]
    public void Who_is_given_several_levels_elsewhere_hears_of_all_when_he_is_back()
    {
        RiseInTheMail();
        _player.See(LevelUp);
        SeeWords("You have reached level 3.");
        Assert.StartsWith("New: The daily puzzle, Fun modes", Read("Window/News"));
        _game.Game.Play(1);
        _player.Press(Key.Enter);
        _player.WaitFor(() => Player.Seen(LevelUp) is null, "the window to close");
    }

    [Fact]
    public void Who_goes_on_while_the_news_of_his_level_loads_reads_it_when_he_is_back()
    {
        RiseInTheMail();
        _player.Click("GuideBtn");
        _game.Game.Play(2);
        Assert.Null(Player.Seen(LevelUp));
        _player.Press(Key.Escape);
        _player.See(LevelUp);
    }

    /// <summary>He has not begun the tutorial, and the lobby still invites him to it.</summary>
    [Fact]
    public void A_newcomer_finds_all_that_his_new_levels_name()
    {
        LevelNews.Known = 1;
        HashSet<string> found = [];
        for (int level = 2; level <= ExpDataManager.instance.GetUserMaxLevel(); level++)
        {
            Store($"UPDATE accounts SET exp = {ExpDataManager.instance.GetUserExpByLevel(level)}");
            _player.Click(LevelUp);
            foreach (string place in LevelNews.With(level).Select(PlaceOf).Where(found.Add).ToArray())
            {
                bool isInLobby = place.EndsWith("Btn") || place.EndsWith("Button");
                if (!isInLobby)
                {
                    _player.Click("MyPlayerBtn");
                }

                _player.WaitFor(() => Player.Seen(place) is { } entrance && Player.IsFree(entrance), $"{place} at level {level}");
                Assert.Null(Player.Seen($"{place}/forbidden"));
                if (!isInLobby)
                {
                    _player.Press(Key.Escape);
                }
            }

            _player.See(level == 2 ? "Invitation/Learn" : "RightUIGroup/LearnBtn");
        }

        Assert.Equal(7, found.Count);

        static string PlaceOf(string name) => name switch
        {
            "The daily puzzle" => "PuzzleDrawButton",
            "Fun modes" => "JoyBtn",
            "Ranked matches" => "rankgameBtn",
            "Clubs" => "ClubBtn",
            "Rune to put in under PLAYERS" => "Model/Runes",
            _ => name.StartsWith("Mentor ") ? "All/Mentors" : "Model/Ornaments",
        };
    }

    /// <summary>Brings him from the first level to the third, and back to the lobby.</summary>
    private void RiseInTheMail()
    {
        LevelNews.Known = 1;
        _player.Click("Right/Mail");
        _game.Game.Play(1);
        Give("exp:300");
        _game.Game.Play(1);
        Assert.Null(Player.Seen(LevelUp));
        _player.Press(Key.Escape);
    }
}
