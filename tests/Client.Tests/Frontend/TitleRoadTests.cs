/*
 * Plays the way from the title scene to the lobby against a test server, with clicks, keys and pad
 * presses on what the screen shows. The constructor starts a game on a temporary folder and the
 * test's own server. Restart replaces the game but keeps both, so a test can see what is
 * remembered. PassTheDoor, LogInForTheFirstTime and ReachLobby are the common stretches of the
 * road, and the tests branch off between them. Where a case is hard to reach by playing, a test
 * calls the title's own methods with a made-up answer, or lets a socket or SilentBackEnd speak for
 * the server.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using BackEnd;
using Sideline;

/// <summary>From the title to the lobby with the real scripts, sockets and server, by clicking what is seen.</summary>
public sealed class TitleRoadTests : IDisposable
{
    /// <summary>
    /// Odd enough not to turn up by chance, because the first test searches the game's files and
    /// the log for it.
    /// </summary>
    private const string Password = "hook-shot-77";
    /// <summary>
    /// The server takes this many players. The test of the full server fills all the places, so
    /// that the next one to come is one too many.
    /// </summary>
    private const int Places = 4;

    /// <summary>
    /// Belongs to the test and not to one game: Start hands the same folder to the next game, which
    /// finds there what the last one has stored.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("player").FullName;
    private readonly TestServer _server = new(options => options with { MostPlayers = Places });
    private readonly StringBuilder _log = new();
    /// <summary>
    /// Replaced by Restart together with the player. Labels and scene objects taken from the game
    /// before belong to a disposed one.
    /// </summary>
    private OnlineGame _game;
    private Player _player;

    public TitleRoadTests()
    {
        // Listens before the first game starts, so that what is logged during the start is
        // searched as well.
        Log.Written += Hear;
        (_game, _player) = Start();
    }

    private static UserData User => UsersDataManager.instance.playUserData;

    /// <summary>
    /// The game goes before the server it talks to, and the folder last, when nothing runs on it
    /// any more. A test that disposes of the game itself has to start another one, as the first
    /// test does.
    /// </summary>
    public void Dispose()
    {
        Log.Written -= Hear;
        _game.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_new_player_gets_a_name_and_a_starter_and_is_one_press_from_the_lobby_the_next_time()
    {
        LogInForTheFirstTime();
        _player.Click("Name/Random");
        Assert.NotEmpty(_player.See("Name/Field").Get<InputField>()!.Text);
        _player.Type("Name/Field", "Nazi");
        _player.Click("Foot/Confirm");
        _player.WaitFor(() => Player.Words.Contains("This text has words that may not be used."), "the refusal");
        _player.Type("Name/Field", "街头球王");
        // The count is one of characters: these four make 4/6. The next name has seven, so its
        // last one is cut off and the field stands at 6/6.
        Assert.Equal("4/6", _player.See("Name/Field/Count").Get<Label>()!.Text);
        _player.Type("Name/Field", "街头球王第一名");
        Assert.Equal(("街头球王第一", "6/6"), (
            _player.See("Name/Field").Get<InputField>()!.Text, _player.See("Name/Field/Count").Get<Label>()!.Text));
        // Eight Latin letters are taken whole although six Chinese characters fill the field, so
        // the limit depends on the script. The ninth letter is typed straight into the input,
        // behind the others, and must be dropped: the name checked in the lobby still has eight.
        _player.Type("Name/Field", "abcdefgh");
        _game.Engine.Input.Type("i");
        _player.Click("Heads/Head9");
        _player.Press(Key.Enter);
        // The first confirmation after too long a name brings just this warning. It takes the
        // second one, the click below, to go on to the choice of a starter.
        _player.WaitFor(() => Player.Words.Contains("That is all that fits. Press OK again to take it."), "a warning");
        _player.Click("Foot/Confirm");

        Label name = _player.See("Sheet/Name").Get<Label>()!;
        string first = name.Text;
        // The press is part of the condition, so it is repeated until the ring has turned. A
        // single press could come before the ring takes any.
        _player.WaitFor(
            () =>
            {
                _player.Press(Key.Right);
                return name.Text != first;
            },
            "the next player");
        string next = name.Text;
        // Pressed right after the name has changed, when the ring may still be turning. After two
        // seconds a third name has to stand there: the first or second one would mean that this
        // press had no effect.
        _player.Press(Key.Right);
        _game.Game.Play(2);
        string shown = name.Text;
        Assert.False(shown == first || shown == next, "A press is lost while the ring turns.");
        _player.Press(Key.Enter);
        ReachLobby();
        Assert.Equal(("abcdefgh", 9), (User.userName, UsersDataManager.instance.headID));
        Assert.Contains(UsersDataManager.instance.playerList, owned => owned.characterName == shown);
        (int uid, string firstSession) = (User.uid, User.sid);

        // One press is enough.
        Restart();
        // Enter works on the title as soon as the button is there and free. Pressed earlier, it
        // would go to whatever covers the button.
        _player.WaitFor(() => Player.Seen("Login/Enter") is { } enter && Player.IsFree(enter), "the title");
        _player.Press(Key.Enter);
        ReachLobby();
        // The same uid and name after a restart show that the stored login led to the same account
        // and did not make a second one.
        Assert.Equal((uid, "abcdefgh", 1000), (User.uid, User.userName, User.coin));

        string[] secrets = [Password, firstSession, User.sid];
        // The game is closed before its files are read, so that what it writes at its end is
        // searched too. Another one is started below because Dispose expects a game to close.
        _game.Dispose();
        IEnumerable<string> written = Directory.GetFiles(_folder, "*", SearchOption.AllDirectories)
            .Select(File.ReadAllText)
            .Append(_log.ToString());
        // Looks for the password and for the sessions of both logins in each file and in the whole
        // log. A failure shows the text in which one was found.
        Assert.All(written, text => Assert.DoesNotContain(secrets, text.Contains));
        Assert.DoesNotContain("ERROR", _log.ToString());
        (_game, _player) = Start();
    }

    [Fact]
    public void A_ring_turns_from_the_login_until_the_name_is_asked()
    {
        PassTheDoor();
        _player.Type("Fields/Account", "newcomer");
        _player.Type("Fields/Password", Password);
        _player.Press(Key.Enter);
        // The condition is checked again and again while the game runs, and the assertion in it
        // with it: until the name is asked the ring has to be there, and at that moment it has to
        // be gone. A gap between the two fails the test.
        _player.WaitFor(() =>
        {
            bool isAsked = Player.Seen("Name/Field") is not null;
            Assert.NotEqual(isAsked, LoadingUI.Instance!.Object.Active);
            return isAsked;
        });
    }

    /// <summary>
    /// Goes from the first window to the lobby and on to the guide by Walk and Confirm alone, once
    /// with Enter and once with the pad's A button. Begin handles places where nothing may be in
    /// focus yet.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_start_needs_no_pointer(bool byPad)
    {
        Begin("Foot/Accept");
        Begin("GameAnnouncePanel/Window/Ok");
        _player.WaitFor(() => Player.Seen("Veil") is null);
        _player.Walk("Fields/Account", byPad);
        _game.Engine.Input.Type("newcomer");
        _player.Walk("Fields/Password", byPad);
        _game.Engine.Input.Type(Password);
        _player.Walk("Login/Enter", byPad);
        Confirm();
        _player.Walk("Heads/Head9", byPad);
        Confirm();
        _player.Walk("Foot/Confirm", byPad);
        Confirm();
        // The choice of a starter is no window, so the first Enter merely puts the focus on the
        // button and a second one is needed to press it.
        Begin("Choice/Take", isWindow: false);
        ReachLobby();
        Assert.Equal(9, UsersDataManager.instance.headID);

        // A newcomer is shown where he can learn the game, and may play all the same.
        _player.Walk("GuideBtn", byPad);
        Confirm();
        _player.See("Computer/One");

        // The first press shows where the player is: at what he most likely wants. In a window Enter presses that at once.
        void Begin(string path, bool isWindow = true)
        {
            _player.WaitFor(() => Player.Seen(path) is { } button && Player.IsFree(button), $"a free {path}");
            _game.Game.Play(0.5);
            // With the keyboard, a window is already answered by the first press, so Begin returns
            // there: a second Enter would hit whatever comes next. With the pad, or outside a
            // window, the first press sets the focus, which is checked before the second one
            // presses.
            if (_game.Engine.Focus.Control is null)
            {
                Confirm();
                if (isWindow && !byPad)
                {
                    return;
                }
            }

            Assert.Equal(Player.Seen(path)?.Get<Touchable>(), _game.Engine.Focus.Control);
            Confirm();
        }

        // Nobody answers a window before he has seen it.
        void Confirm()
        {
            _game.Game.Play(0.5);
            if (byPad)
            {
                _player.Press(PadButton.A);
            }
            else
            {
                _player.Press(Key.Enter);
            }
        }
    }

    /// <summary>
    /// Measures the height of the ball over the starter's own position once his opening move is
    /// over.
    /// </summary>
    [Fact]
    public void A_starter_who_has_shown_himself_off_has_the_ball_in_his_hand_and_not_in_the_floor()
    {
        LogInForTheFirstTime();
        _player.Click("Foot/Confirm");
        _player.See("Sheet/Name");
        Animator body = ZanraGameInit.instance!.zanraGameStorySelectChracter[0].figure.Body!;
        SceneObject ball = body.Find("Ball_Point")!.Children[^1];
        // Both waits are needed. The ball has to vanish first; without that wait the next one
        // could be met by the ball as it was before the move, and the height would be taken too
        // early.
        _player.WaitFor(() => !ball.Active, "his move");
        _player.WaitFor(() => ball.Active, "the ball");
        Assert.InRange(ball.Transform.Position.Y - body.Transform.Position.Y, 0.1f, 2);
    }

    /// <summary>
    /// The ring is turned but nobody is taken before the game is closed. The next login works
    /// without typing the account again and has to lead to the choice once more, not into the
    /// lobby.
    /// </summary>
    [Fact]
    public void Who_leaves_before_he_has_picked_his_starter_is_asked_again()
    {
        LogInForTheFirstTime();
        _player.Click("Foot/Confirm");
        Label name = _player.See("Sheet/Name").Get<Label>()!;
        string first = name.Text;
        _player.Click("Choice/RightPlayer");
        _player.WaitFor(() => name.Text != first, "who stood at the side");
        Restart();
        _player.Click("Login/Enter");
        _player.Click("Choice/Take");
        ReachLobby();
        Assert.Contains(UsersDataManager.instance.playerList, owned => owned.characterID == 5);
    }

    [Fact]
    public void Who_has_mistyped_his_account_gets_back_to_the_title_by_Escape()
    {
        // Ann's account has a name and a starter already, so her login at the end goes straight to
        // the lobby, while the newcomer's stops at the name and then at the choice.
        _server.Join("Ann");
        LogInForTheFirstTime();
        _player.See("Window/Close");
        LeaveFor("newcomer");
        _player.Click("Foot/Confirm");
        _player.See("Choice/Close");
        LeaveFor("Ann");
        ReachLobby();
        Assert.Equal("Ann", User.userName);

        // Escape has to lead back to the title from either page, the name's and the starter's. The
        // fields are then filled anew, as they may still hold the account that was mistyped.
        void LeaveFor(string account)
        {
            _game.Game.Play(0.5);
            _player.Press(Key.Escape);
            _player.Type("Fields/Account", account);
            _player.Type("Fields/Password", account == "Ann" ? "secret" : Password);
            _player.Click("Login/Enter");
        }
    }

    [Fact]
    public void A_wrong_password_is_said_and_the_right_one_works_at_once_until_somebody_else_logs_in()
    {
        Peer owner = _server.Join("Ann");
        PassTheDoor();
        // Logging in with empty fields brings a box of its own, which has to be closed before the
        // fields can be filled.
        _player.Click("Login/Enter");
        _player.Click("Buttons/OnlyOk");

        _player.Type("Fields/Account", "Ann");
        _player.Type("Fields/Password", "wrong");
        _player.Press(Key.Enter);
        _player.See("Buttons/OnlyOk");
        _game.Game.Play(0.5);

        // The keys are the box's while it covers the field.
        _game.Engine.Input.Type("unseen");
        // Enter closes the box and does not log in again. The field still holds the wrong password
        // and not the letters typed meanwhile, and there is no session yet.
        _player.Press(Key.Enter);
        Assert.False(KoPOPWindowUI.instance.IsShown);
        Assert.Equal(("", "wrong"), (User.sid, ZanraGame_Title.instance!.logGamePwdInput.Text));

        _player.Type("Fields/Password", "secret");
        _player.Press(Key.Enter);
        ReachLobby();
        Assert.Equal(owner.Uid, User.uid);

        // A second login to the same account drives this game out: it shows a box, and its
        // connection to the server is gone.
        _server.Join("Ann");
        _player.WaitFor(() => KoPOPWindowUI.instance.IsShown, "the news of the second login");
        Assert.False(HqFuncSocket.instance.IsConnected());
    }

    [Fact]
    public void Who_comes_to_a_full_server_is_told_and_gets_in_when_somebody_has_left()
    {
        // Takes all the places, so that Peer9 is told to wait. When one of the others hangs up, a
        // second click on the button is enough, because the fields are still filled.
        Peer[] others = _server.Join(Places);
        PassTheDoor();
        _player.Type("Fields/Account", "Peer9");
        _player.Type("Fields/Password", "secret");
        _player.Press(Key.Enter);
        _player.Click("GameQueuePanel/Board/Buttons/Ok");
        others[0].HangUp();
        _player.Click("Login/Enter");
        _player.See("Head0");
    }

    [Fact]
    public void A_server_that_is_not_there_can_be_asked_again()
    {
        // This is the array that the game itself reads, so changing its entries changes where the
        // game asks. Nothing answers at port 1, and the first entry alone is put back, as one
        // address that answers is enough for the retry.
        string[] hosts = PublicGameData.channelServers;
        string there = hosts[0];
        Array.Fill(hosts, "http://127.0.0.1:1");
        _player.See("TitleBox");
        hosts[0] = there;
        _player.Click("Buttons/Ok");
        _player.See("Foot/Accept");
    }

    [Fact]
    public void Declining_the_agreement_ends_the_game()
    {
        // From the first of three pages two steps reach the last. The third press shows that the
        // pages stop there and do not begin again.
        _player.Click("Foot/Next");
        _player.Click("Foot/Next");
        _player.Click("Foot/Next");
        Assert.Contains("3/3", Player.Words);
        _player.Click("Foot/Decline");
        Assert.True(_game.Engine.IsQuitting);
        // The refusal is also kept in the preferences, not just acted upon.
        Assert.Equal("UserReadCancel", Preferences.Current.Get("GetUserPro", ""));
    }

    [Fact]
    public void Servers_are_listed_in_blocks_and_only_those_that_may_be_seen_and_entered()
    {
        PassTheDoor();
        // Servers 1 and 2 share status 4 and differ in their addresses. Server 1 names the game's
        // address exactly and is listed. Server 2 has a longer address that begins alike, and the
        // right one behind a blank; neither counts, and it is left out. Server 3 has status 3 and
        // is listed but cannot be entered, and server 7 is the recommended one.
        string servers = string.Join(',', Enumerable.Range(1, 26).Select(id => $$"""
            {"id":{{id}},"name":"S{{id}}",
             "status":"{{(id < 3 ? 4 : id == 3 ? 3 : 1)}}","recommend":{{(id == 7 ? 1 : 0)}},
             "hide_white_ip":"{{(id == 1 ? "1.1.1.1,10.0.0.7" : "10.0.0.70, 10.0.0.7")}}","maintain_notice":"Back soon"}
            """));
        string list = $$"""{"selfip":"10.0.0.7","game_server_list":[{{servers}}]}""";
        ZanraGameTitleStart.instance!.ParseServreList(list);
        Assert.Equal("S7", PublicGameData.currentServer?.name);
        Assert.Equal([1, 3], PublicGameData.gameServerDataList.Take(2).Select(server => server.id));
        ZanraGame_Title.instance!.ReturnBaseServerInfo()!.self_ip = "10.0.0.7";

        _player.Click("Login/Server");
        _player.Click("Areas/Area");
        // Without server 2, S22 to S26 stand at places 21 to 25 of the list. S21 is at place 20
        // and so belongs to the block before, which is why it is missing here.
        Assert.Equal(["S22", "S23", "S24", "S25", "S26"], Player.Words.Where(words => words is ['S', '2', _]));
        // A new list that arrives while the page is open has to show at once, without another
        // click on the block.
        ZanraGameTitleStart.instance.ParseServreList(list.Replace("S24", "S29", StringComparison.Ordinal));
        Assert.Contains("S29", Player.Words);
        // Choosing a server under maintenance brings its notice and leaves the choice open. The
        // entry clicked after that is S26, the last of the block.
        Player.Seen("Servers")!.Get<Ko_UIServerSelect>()!.OnClick(3);
        Assert.Contains("Back soon", Player.Words);
        _player.Click("Buttons/OnlyOk");
        _player.Click("Entries/Entry");
        Assert.Equal("S26", _player.See("Server/Name").Get<Label>()!.Text);
    }

    /// <summary>
    /// The own server's folder names two more servers, one where nobody answers and one that runs.
    /// The test logs in at the running one, and then checks which server the title proposes after a
    /// restart.
    /// </summary>
    [Fact]
    public void A_friends_server_is_a_click_away()
    {
        using TestServer friend = new();
        File.WriteAllText(
            Path.Combine(_server.Folder, "servers.txt"), $"127.0.0.1:9 Nobody's\n127.0.0.1:{friend.Running.WebPort} Bob's court\n");
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        PassTheDoor();
        // The server's clock is moved along with the game's frames, or its time limits would never
        // run out. The list holds the own server first and then the two of the file in their
        // order, so the friend's is the third.
        _player.WaitFor(
            () =>
            {
                // Who has not answered in time is asked again.
                _server.Clock.Advance(TimeSpan.FromSeconds(Time.Delta));
                return PublicGameData.gameServerDataList is [_, _, { serverStatus: GameServerStatus.New }];
            },
            "Bob's court");
        _player.Click("Login/Server");
        Assert.Equal([true, false], new[] { "Bob's court", "Nobody's" }.Select(Player.Words.Contains));
        _player.Click("Areas/Area");
        // The server that does not answer is in the data but was not among the names shown at
        // first. Chosen by its id, it brings a box and is not taken.
        Player.Seen("Servers")!.Get<Ko_UIServerSelect>()!.OnClick(PublicGameData.gameServerDataList[1].id);
        Assert.Contains("This server is away right now.", Player.Words);
        _player.Click("Buttons/OnlyOk");
        Player.Seen("Servers")!.Get<Ko_UIServerSelect>()!.OnClick(PublicGameData.gameServerDataList[2].id);
        Assert.Equal("Bob's court", _player.See("Server/Name").Get<Label>()!.Text);
        _player.Type("Fields/Account", "newcomer");
        _player.Type("Fields/Password", Password);
        _player.Click("Login/Enter");
        _player.WaitFor(() => friend.Peek(world => world.Players.All.Count) == 1, "the login at Bob's");
        // The own server must not have seen the login: the account exists at the friend's alone.
        Assert.Equal(0, _server.Peek(world => world.Players.All.Count));
        int id = PublicGameData.gameServerDataList[2].id;
        // The restart below relies on this note to propose the friend's server again, so the game
        // may not be closed before it is made.
        _player.WaitFor(() => Ko.LocalUserData.LoginServerList.SequenceEqual([id]), "his server noted");

        // As for a game that has its own server, and not for one that was sent to a friend's.
        Restart();
        BackEndAddress.Chosen = new(BackEndAddress.Chosen!.Value! with { IsOwn = true });
        _player.WaitFor(() => Player.Seen("Server/Name")?.Get<Label>()?.Text == "Bob's court", "the court of last time");

        // While he is away the own one stands in for it, also if he was picked from the list.
        string own = PublicGameData.gameServerDataList[0].name;
        // Zero stands for no pick in this session, the id for a pick from the list. With both
        // states of the friend's server that makes four cases, and in each the status alone
        // decides: under maintenance the own server is shown, otherwise the friend's.
        foreach (int picked in (int[])[0, id])
        {
            PublicGameData.PickedServer = picked;
            foreach ((GameServerStatus status, string chosen) in ((GameServerStatus, string)[])[
                (GameServerStatus.Maintain, own), (GameServerStatus.New, "Bob's court")])
            {
                PublicGameData.GetGameServerByServerID(id)!.serverStatus = status;
                ZanraGame_Title.instance!.UpdateGameServerInfo();
                Assert.Equal(chosen, _player.See("Server/Name").Get<Label>()!.Text);
            }
        }

        // Who opens his own to others means to play there.
        BackEndAddress.Chosen = new(BackEndAddress.Chosen.Value! with { IsOpen = true });
        // With no pick left over from the loop above, the open own server has to win although the
        // friend's one was used last.
        PublicGameData.PickedServer = 0;
        ZanraGame_Title.instance!.UpdateGameServerInfo();
        Assert.Equal(own, _player.See("Server/Name").Get<Label>()!.Text);
    }

    [Fact]
    public void A_server_that_lets_nobody_in_at_its_second_port_is_told()
    {
        PassTheDoor();
        using Socket closed = TestServer.ReservePort();
        int port = ((IPEndPoint)closed.LocalEndPoint!).Port;
        // Hands the title the server's answer with a port where the reserved socket lets nobody
        // in. The box has to name that port and must come within the 5.2 seconds played below.
        ZanraGame_Title.instance!.OnSuccessFuncPort($"[{{\"err\":0,\"detail\":{{\"func_port\":{port}}}}}]");
        _game.Game.Play(5.2);
        Assert.Contains(Player.Words, words => words.Contains($"its port {port} does not answer"));
    }

    [Fact]
    public void The_list_of_servers_says_which_level_one_has_reached_there()
    {
        _server.Join("Ann");
        PassTheDoor();
        _player.Type("Fields/Account", "Ann");
        _player.Type("Fields/Password", "secret");
        _player.Click("Login/Enter");
        ReachLobby();
        // Written into the database behind the game's back, so the game has to be made to ask
        // again before it can know the level. 300 points of experience are level 3.
        _server.Execute($"UPDATE accounts SET exp = 300");
        UsersDataManager.instance.AskAnew();
        _player.WaitFor(() => User.level == 3, "the new level");

        Restart();
        _player.WaitFor(() => Player.Seen("Login/Enter") is { } enter && Player.IsFree(enter), "the title");
        _player.Click("Login/Server");
        Assert.Equal("3", _player.See("Level/num").Get<Label>()!.Text);
    }

    /// <summary>
    /// The first word is the error as the server sends it, the second a part of the text shown for
    /// it. An error without a text of its own is shown as it is. The flag says whether the box has
    /// a cancel button, so that the player is asked and not just told.
    /// </summary>
    [Theory]
    [InlineData("need_update", "newer version", true)]
    [InlineData("server_error", "The login failed", false)]
    [InlineData("session_failed", "could not be understood", true)]
    [InlineData("Anything else", "Anything else", false)]
    public void A_refusal_has_its_own_box(string error, string words, bool asks)
    {
        PassTheDoor();
        ZanraGame_Title.instance!.OnFailLogin(error);
        Assert.Contains(words, KoPOPWindowUI.instance.msgLabel.Text);
        Assert.Equal(asks, KoPOPWindowUI.instance.cancelButton.Active);
    }

    [Fact]
    public void A_repair_ends_at_the_title_again()
    {
        PassTheDoor();
        SceneObject before = _player.See("WIN/ZanraGame_Title");
        _player.Click("Tools/Repair");
        _player.Click("Buttons/Ok");
        // The path is the same as before but the object must not be: the button's grandparent is
        // the title itself, and a repair has to build it anew.
        Assert.NotSame(before, _player.See("Login/Enter").Parent!.Parent);
    }

    [Fact]
    public void The_quick_match_needs_no_login_and_leads_back_to_the_title()
    {
        PassTheDoor();
        _player.Click("Offline");
        // Loading goes on over many frames, so the line-up is read when both the manager and the
        // user's own character are there.
        _player.WaitFor(() => Zanra.CharacterManager.Instance is not null && Zanra.Character.user is not null);
        Assert.Equal([17u, 14u], ZanraLobby2Game.Instance.characters.Select(player => player.characterid));
        Assert.DoesNotContain(0u, ZanraLobby2Game.Instance.characters.SelectMany(player => player.skills!));
        _game.Game.Play(2);
        // Leaves in the middle and starts a second match, which shows that the first one leaves
        // nothing behind that blocks the next.
        Zanra.UIGame.OnQuitGame();
        _player.Click("Offline");
        _player.WaitFor(() => Scene.Find<Zanra.UIGame>() != null);
        _game.Game.Play(2);

        // The result page is loaded directly, so that the way back from it is tried without
        // playing a match to its end.
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gameResult", "gameResult");
        _player.Click("Result/Leave");
        _player.See("Login/Enter");
    }

    [Fact]
    public void Each_open_server_is_asked_once_for_the_platforms_account_and_a_silent_one_is_passed_over()
    {
        PassTheDoor();
        ZanraGame_Title title = ZanraGame_Title.instance!;
        title.OnClickOpenNewLoginPanel();
        using TcpListener peer = new(IPAddress.Loopback, 0);
        // One listener stands for all three servers, so the order of the connections tells who is
        // asked. The closed server is passed over, and therefore the second connection is the one
        // for the server named Open.
        peer.Start();
        PublicGameData.gameServerDataList.Clear();
        foreach (string name in (string[])["Silent", "Closed", "Open"])
        {
            PublicGameData.gameServerDataList.Add(new GameServerData
            {
                name = name,
                out_game_ip = "127.0.0.1",
                http_port = ((IPEndPoint)peer.LocalEndpoint).Port,
                serverStatus = name == "Closed" ? GameServerStatus.Maintain : default,
            });
        }

        // The blank in the id shows that it is encoded for the address: it has to arrive as a plus
        // sign.
        UsersDataManager.sdkUID = "p 7";
        title.GetGameServerUserInfo();
        _player.WaitFor(peer.Pending);
        using TcpClient silent = peer.AcceptTcpClient();
        _player.WaitFor(peer.Pending);
        using TcpClient open = peer.AcceptTcpClient();
        using StreamReader request = new(open.GetStream());
        Assert.StartsWith("GET /GetUserInfo?sdkuid=p+7", request.ReadLine());
        byte[] body = SilentBackEnd.Gzip("""[{"detail":{"uid":"12","level":"3","name":"Ann"}}]""");
        open.Client.Send(Encoding.UTF8.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {body.Length + 2}\r\n\r\n"));
        // The packed body follows two bytes with its length, the low byte first, and the content
        // length counts these two as well. The second byte can be a plain 0 as long as the body is
        // shorter than 256 bytes.
        open.Client.Send([(byte)body.Length, 0, .. body]);
        _player.WaitFor(() => PublicGameData.GameServerAccountDict["Open"] is { uid: 12, userLevel: 3 });

        // Asking again opens no connection: the silent server has its entry too, though it never
        // answered, and the closed one has neither been asked nor noted.
        title.GetGameServerUserInfo();
        _game.Game.Play(0.2);
        Assert.False(peer.Pending());
        Assert.Equal(["Silent", "Open"], PublicGameData.GameServerAccountDict.Keys);
    }

    [Fact]
    public void A_player_of_the_platform_logs_in_without_name_and_password()
    {
        PassTheDoor();
        ZanraGame_Title title = ZanraGame_Title.instance!;
        (PublicGameData.isOpenSDK, UsersDataManager.sdkUID) = (1, "p7");
        title.SetNewOrOldLogin();
        title.MorvaneSDKLogin("p7");
        _player.See("Platform/Enter");
        Assert.Null(Player.Seen("Fields/Account"));

        // The project's own back end knows no platform.
        using SilentBackEnd peer = SilentBackEnd.OfFunctions(_game.Engine);
        title.GameLogin();
        // Read after the login has been sent, because the answer has to carry the key under which
        // the game waits for it.
        int key = (int)HqFuncSocket.tagKey;
        peer.PlayInRealTimeUntil(() => peer.HeardRequests().Exists(
            sent => sent.StartsWith("/SdkLogin?sdkuid=p7&", StringComparison.Ordinal)));
        // The empty name is what sends the player to the page where he picks one. The server's
        // number comes from beside the user, not from within.
        peer.Say(key, """[{"err":0,"detail":{"server_id":4,"user":{"uid":12,"sid":"s","name":""}}}]""");
        Assert.Equal((12, 4), (User.uid, User.serverid));
        peer.PlayInRealTimeUntil(() => Player.Seen("Name/Field") != null);
    }

    /// <summary>
    /// Loads the title scene before a player is made for the game. The server and the folder are
    /// those of the test, so a second call goes on where the game before has stopped.
    /// </summary>
    private (OnlineGame Game, Player Player) Start()
    {
        OnlineGame game = new(_server, _folder);
        Scene.Load("assets/zanralobby/scene/title.scene");
        return (game, new Player(game.Game));
    }

    private void Restart()
    {
        _game.Dispose();
        (_game, _player) = Start();
    }

    /// <summary>
    /// The agreement and the announcement are in the way on a fresh folder; tests that restart go
    /// on without this step. The veil has to be gone before anything beneath it can be clicked.
    /// </summary>
    private void PassTheDoor()
    {
        _player.Click("Foot/Accept");
        _player.Click("GameAnnouncePanel/Window/Ok");
        _player.WaitFor(() => Player.Seen("Veil") is null);
    }

    /// <summary>
    /// Ends with the click on the login and does not wait for the answer, so the caller has to look
    /// for the page of the name itself. On the way it checks that the password is not readable on
    /// the screen.
    /// </summary>
    private void LogInForTheFirstTime()
    {
        PassTheDoor();
        _player.Type("Fields/Account", "newcomer");
        _player.Type("Fields/Password", Password);
        Assert.DoesNotContain(Password, Player.Words);
        _player.Click("Login/Enter");
    }

    private void ReachLobby()
        => _player.WaitFor(() => Scene.Active.Name.Equals("gameMain", StringComparison.OrdinalIgnoreCase));

    private void Hear(LogLevel level, string text)
    {
        // Lines may come from several threads, and a StringBuilder does not bear that by itself.
        // The mark put before errors is what the first test looks for in the log.
        lock (_log)
        {
            _log.AppendLine(level >= LogLevel.Error ? $"ERROR {text}" : text);
        }
    }
}
