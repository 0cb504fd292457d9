/// <content>What the lobby gives to those who come, stay and have a code.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Who_has_learned_the_game_is_greeted_once_and_takes_his_first_reward()
    {
        Quorra.Util.CallMethod("Guides", "EndTutorial");
        _game.Server.Execute($"DELETE FROM claims WHERE what = 'newcomer/1'");
        _player.Click("first/Replays");
        _player.Click("Frame/Back");
        _player.Click("Day0/Take");
        _player.Click("Middle/Window/Ok");
        _game.Settle();
        Assert.Equal(1200, User.coin);
        _player.See("Day0/Taken");
        _player.Click("GameProfitLogin/Window/Close");
        _player.Click("LeftUIGroup/ProfigLoginBtn");
        _player.See("Day0/Taken");
    }

    [Fact]
    public void Whoever_logs_in_is_greeted_with_what_is_special()
    {
        _server.Join("Bob").HangUp();
        for (int match = 0; match < 10; match++)
        {
            _server.Execute($"INSERT INTO matches (uid, begun, ended, report) SELECT uid, 1, 1, '' FROM accounts");
        }

        foreach (string name in (string[])["Ann", "Bob"])
        {
            _player.Click("Right/Settings");
            _player.Click("Buttons/LogOut");
            _player.Click("Buttons/Ok");
            _player.Type("Fields/Account", name);
            _player.Type("Fields/Password", "secret");
            _player.Click("Login/Enter");
            _player.Click("GamePromotion/Window/Close");
        }
    }

    [Fact]
    public void The_player_signs_in_types_a_code_and_waits_for_his_play_time()
    {
        _player.Click("RightUIGroup/Minutes");
        _player.See("Tabs/PlayTime");
        Assert.False(PopSignUpWindowUI.IsOpen);
        _player.Click("Frame/Back");
        _player.See("ActivityBtn/Mark");

        // Its window goes with the screen from which somebody is called away.
        _player.Click("LeftUIGroup/ActivityBtn");
        _player.See("Day1/Today/Sign");
        UIContextMgr.GotoRoot();
        _player.WaitFor(() => !PopSignUpWindowUI.IsOpen, "the window to go");
        _player.Click("LeftUIGroup/ActivityBtn");
        _player.Click("Day1/Today/Sign");
        _player.WaitFor(() => PopSignUpWindowUI.status == 1);
        _player.See("Day1").Get<SignSlot>()!.OnClickSignUp();
        Assert.False(KoPOPWindowUI.instance.IsShown);
        _player.Click("Middle/Window/Ok");
        _player.See("Day1/Signed");
        _game.Settle();
        Assert.Equal(1100, User.coin);
        _player.Click("PopSignUpWindowUI/Window/Close");
        _player.WaitFor(() => Player.Seen("SignIn/Mark") is null);

        // The page with the play time has gone when its answer comes.
        _player.See("Tabs/PlayTime").GetInParents<GameActivity>()!.ChooseTab(3);
        _player.Click("Tabs/Code");
        _player.Type("Sheet/Field", " streetcourt ");
        _player.Click("Code/Take");
        _player.Click("Middle/Window/Ok");
        _game.Settle();
        Assert.Contains(UsersDataManager.instance.backpackList, item => item.id == 5);
        _player.Type("Sheet/Field", "streetcourt");
        _player.Click("Code/Take");
        SeeWords("You have used this code already.");

        _player.Click("Frame/Back");
        _player.See("RightUIGroup/Minutes");
        Assert.Null(Player.Seen("ActivityBtn/Mark"));
        _game.Server.Clock.Advance(TimeSpan.FromMinutes(10));
        _player.Click("RightUIGroup/Minutes");
        _player.Click("PlayTime/Take");
        _player.Click("Middle/Window/Ok");
        _game.Settle();
        Assert.Equal(1150, User.coin);
    }

    [Fact]
    public void The_sixth_sign_in_of_a_week_doubles_the_experience_for_an_hour_that_runs_down()
    {
        for (int before = 1; before <= 5; before++)
        {
            Assert.True(_game.Server.Peek(world => world.Bank.Claim(Uid, $"sign/{world.Today.Number - before}")));
        }

        _player.Click("LeftUIGroup/ActivityBtn");
        SeeWords("1 h");
        _player.Click("Day6/Today/Sign");
        _player.Click("Middle/Window/Ok");
        _player.Click("PopSignUpWindowUI/Window/Close");
        _player.Click("Frame/Back");
        Assert.Null(Player.Seen("Doubles/Coins"));
        _player.Click("Doubles/Experience");
        SeeWords("Double experience: 59 min");

        // An answer that is still on its way would set the clock back.
        _game.Settle();
        UsersDataManager.now_dt += 3600;
        _player.WaitFor(() => Player.Seen("Doubles/Experience") is null, "the end of the hour");
    }
}
