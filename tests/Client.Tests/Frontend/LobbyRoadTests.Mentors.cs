using Sideline;
using Zanra;

/// <content>From the mentors' screen into a match.</content>
public sealed partial class LobbyRoadTests
{
    [Theory]
    [InlineData(true, 590, "New under PLAYERS, MENTORS: Timekeeper.")]
    [InlineData(false, 2790, "New: Rune to put in under PLAYERS\nNew under PLAYERS, MENTORS: Tea Lady.")]
    public void A_new_level_tells_what_it_brings_and_who_can_be_hired_from_now_on(bool isInStory, int exp, string news)
    {
        Give($"exp:{exp}");
        if (isInStory)
        {
            OpenStory();
            _player.Click("Page/Play");
            Play();
        }
        else
        {
            BeginDuel();
        }

        End(own: 0, other: 1);
        if (!isInStory)
        {
            _player.Click("Scores/Next");
        }

        SeeWords(news);
    }

    [Fact]
    public void A_hired_mentor_goes_into_the_next_match_and_his_lamp_lights_up()
    {
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        Assert.Null(Player.Seen("All/Mentors"));
        _player.Click("MyCharacter/Frame/Back");
        Give("exp:1500|coin:5000");
        _player.Click("MyPlayerBtn");
        _player.Click("All/Mentors");
        SeeWords("Referee");
        _player.Click("Coaches/Row3/Hire");
        _player.Click("Buttons/Ok");
        _player.Click("PopRewardsWindow/Middle/Window/Ok");
        _player.Click("Coaches/Row3/Take");
        _player.See("Coaches/Row3/Chosen");
        _game.Settle();

        // The first pair is still there, and only one of the two is played with.
        _player.Click("Pages/New");
        _player.Click("Buttons/Ok");
        _player.WaitFor(() => MentorDataManager.Page == 2, "the second pair");
        _player.Click("Coaches/Row6/Take");
        _player.See("Coaches/Row6/Chosen");
        _player.Click("Pages/First");
        _player.See("Coaches/Row3/Chosen");
        _game.Settle();
        _player.Click("GameCoach/Frame/Back");
        _player.Click("MyCharacter/Frame/Back");

        OpenSetUp("Two", "Easy");
        Play();
        Assert.Equal(
            ["4 8", "4 8", "", ""],
            ZanraLobby2Game.Instance.characters.Select(player => string.Join(' ', player.mentor_list)));
        _player.WaitFor(() => Character.user!.helper.mentorList[0].IsActive(), "the referee, while the scores are level");
        Assert.All(Character.GetAllByTeam(0), player => Assert.True(player.helper.mentorList[0].IsActive()));
        Assert.True(GameManager.Current.ui.plays.mentorActivation!.dictionary![4].activateImage!.Active);

        // The star at his name shines for both of them.
        MentorBase mason = Character.user!.helper.mentorList[1];
        mason.SetForceEnabled(true, enableUI: true);
        mason.SetForceEnabled(false, enableUI: true);
        Assert.True(Character.user.ui!.nametag!.mentor!.Active);
    }
}
