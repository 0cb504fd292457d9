using BackEnd;
using Sideline;

/// <content>The server is killed while a button waits for its answer.</content>
public sealed partial class LobbyRoadTests
{
    /// <summary>The way from the main screen, the button, and what it opens.</summary>
    private static readonly (string[] Way, string Button, string Outcome)[] s_askers =
    [
        ([], "rankgameBtn", "More/Rules"),
        (["rankgameBtn"], "More/History", "SeasonBattlePanel/Top"),
        (["rankgameBtn", "More/Ranking"], "Tabs/Friends", "DivisionRankPanel/Window"),
        (["rankgameBtn"], "Alone", "MatchModePanel/Body"),
        (["GuideBtn"], "GameModeWindow/Story", "Page/Play"),
        (["GuideBtn", "GameModeWindow/Story"], "Gifts/Gift0", "Page/Play"),
        (["BattleBtn"], "Queues/One", "MatchModePanel/Body"),
        (["BattleBtn"], "Queues/Captain", "MatchModePanel/Body"),
        (["BattleBtn"], "Queues/Three", "MatchModePanel/Body"),
        (["BattleBtn", "Rooms/PartyOfThree"], "TeamReady/Start", "MatchModePanel/Body"),
    ];

    [Fact]
    public void A_match_whose_beginning_was_lost_with_the_line_is_paid_and_only_once()
    {
        BeginDuel();
        _game.Settle();
        _server.Execute($"DELETE FROM matches");
        ConnectAnew();
        End(own: 1, other: 0);
        _player.Click("Scores/Next");
        _player.See("Progress/Earned");
        ConnectAnew();
        Assert.Equal((1320, 1320), (User.coin, Stored.Coin));
        Assert.Equal(1, _server.Peek(world => world.Database.Number($"SELECT count(*) FROM matches")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_waits_while_the_server_is_killed_works_again_when_it_is_back(bool isEscaped)
    {
        _game.OpenLadder();
        _server.Execute($"INSERT INTO story_stages VALUES ({Uid}, 1, 7, 0), ({Uid}, 2, 7, 0)");
        HqFuncSocket.instance.RetryConnectWaitSeconds = 0;
        foreach ((string[] way, string button, string outcome) in s_askers)
        {
            PublicDataManager.instance.WeakNetList = [];
            Array.ForEach(way, _player.Click);
            _player.See(button);
            _game.Settle();
            string[] before = [.. Screens()];
            KillDuring(button);

            SeeWords("The server cannot be reached. Try again?");
            if (isEscaped)
            {
                // A key is not for what has just come by itself.
                _game.Game.Play(0.5);
                _player.Press(Key.Escape);
                SeeWords("The server does not answer. Check its address and that it is running, and press OK to try again.");
                _server.Restart();
                _player.Click("Buttons/Ok");
                _player.Click("Login/Enter");
                _player.See("Hero/Title");
                _game.Settle();
                Assert.Equal(["GameMain"], Screens());
                Array.ForEach(way, _player.Click);
            }
            else
            {
                _server.Restart();
                _player.Click("Buttons/Ok");
                _player.WaitFor(HqFuncSocket.instance.IsConnected);
                _game.Game.Play(1);
                _game.Settle();
                Assert.Equal(before, Screens());
            }

            _player.Click(button);
            _player.See(outcome);
            _game.Settle();
            Assert.Equal((Stored.Coin, Stored.Cash), (User.coin, User.cash));
            if (Player.Seen("Body/Cancel") is not null)
            {
                _player.Click("Body/Cancel");
            }

            KoPOPWINMgr.HideAllWin();
            UIContextMgr.GotoRoot();
        }

        // The reward for six stars was paid, though nobody heard of it, and not again at the second press.
        Assert.Equal(1100, Stored.Coin);
    }

    [Fact]
    public void A_notice_is_read_and_closed_while_the_line_is_sought()
    {
        KoPOPWindowUI.instance.ShowOk("The match is lost.");
        LoadingBarUI.instance!.Show(isBreak: true, retryNum: 3);
        _player.Click("Buttons/OnlyOk");
        Assert.False(KoPOPWindowUI.instance.IsShown);
        LoadingBarUI.instance.Hide();
    }

    [Fact]
    public void Who_has_pressed_something_hears_that_the_line_broke_meanwhile()
    {
        _server.Execute($"INSERT INTO story_stages VALUES ({Uid}, 1, 7, 0), ({Uid}, 2, 7, 0)");
        _player.Click("GuideBtn");
        _player.Click("GameModeWindow/Story");
        _player.See("Gifts/Gift0");
        _game.Settle();
        AskInVain("Gifts/Gift0");
        HqFuncSocket.instance.SetReConnectStatus();
        SeeWords("The connection was interrupted. Check whether it worked.");
        _player.WaitFor(HqFuncSocket.instance.IsConnected);
        _game.Game.Play(1);
        _game.Settle();
    }

    [Fact]
    public void What_was_used_as_the_line_broke_is_gone_from_the_bag()
    {
        HqFuncSocket.instance.RetryConnectWaitSeconds = 0;
        _server.Peek(world => world.Bank.Grant(Uid, "item:5:3"));
        _player.Click("first/bag");
        _player.Click("Item/Use");
        KillDuring("BagUseWin/Window/Frame/Ok");
        SeeWords("The server cannot be reached. Try again?");
        _server.Restart();
        _player.Click("Buttons/Ok");
        _player.WaitFor(() => Player.Seen("Cells/Cell0")?.Get<KoBackpackItem>()?.ItemValueLabel?.Text == "2");
        _game.Settle();
    }

    /// <summary>
    /// The line breaks, and the server sees that before the next one stands. Otherwise it would keep what had only the line.
    /// </summary>
    /// <param name="told">Words that go again after some seconds.</param>
    private void ConnectAnew(string told = "")
    {
        HqFuncSocket.instance.Close();
        Eventually.Holds(() => _server.Peek(world => world.Players.Find(Uid)) is null);
        HqFuncSocket.instance.SetReConnectStatus();
        _player.WaitFor(HqFuncSocket.instance.IsConnected);
        if (told.Length > 0)
        {
            SeeWords(told);
        }

        _game.Settle();
    }

    /// <summary>The line is silently dead: the server hears of a new one before it sees the end of the old.</summary>
    private void ConnectUnnoticed()
    {
        Peer line = _server.Connect();
        line.Sid = User.sid;
        line.Ask("CheckIfTimeOut");
        HqFuncSocket.instance.SetReConnectStatus();
    }

    /// <summary>Presses a button, and returns when the answer has arrived, of which the game hears in its next frame.</summary>
    private void AskInVain(string button)
    {
        _player.Click(button);
        Eventually.Holds(() => HqFuncSocket.instance.Arrived.Any(key => key != (int)MatchStatusKey.HeartReply));
    }

    /// <summary>The server handles what the button asks, and dies before the game hears of it.</summary>
    private void KillDuring(string button)
    {
        AskInVain(button);
        _server.Stop();
        Eventually.Holds(() => HqFuncSocket.instance.currentStatus != HqSocket.ConnectStatus.CONNECTED);
        HqFuncSocket.instance.ForgetTraffic();
    }
}
