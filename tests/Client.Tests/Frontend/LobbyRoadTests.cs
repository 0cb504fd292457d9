using System.Diagnostics.CodeAnalysis;
using BackEnd;
using Sideline;
using static ZanraLobby2Game;

/// <summary>From the lobby into a match with the real scripts and server, by clicking what is seen.</summary>
public sealed partial class LobbyRoadTests : IDisposable
{
    private readonly TestServer _server = new(PuppetGame.Into);
    private OnlineGame _game;
    private Player _player;

    public LobbyRoadTests()
    {
        _server.Join("Ann").HangUp();
        StartAndLogIn();
    }

    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    [Theory]
    [InlineData("One", "Easy", GameMode.SINGLE_1ON1, 1)]
    [InlineData("Two", "Normal", GameMode.SINGLE_2ON2, 2)]
    [InlineData("Three", "Hard", GameMode.SINGLE_3ON3, 3)]
    public void The_players_on_the_cards_are_those_of_the_match(string poster, string level, GameMode mode, int size)
    {
        OpenSetUp(poster, level);
        Assert.Equal(size, PublicDataManager.DifficultyLevel);
        _player.Click("Cells/Cell1");
        List<uint> shown = [.. Models("Own"), .. Models("Rivals")];
        Assert.Equal(2 * size, shown.Count);

        Play();

        Assert.Empty(_game.Game.Problems);
        Assert.Equal(mode, ZanraLobby2Game.Instance.gameMode);
        Assert.Null(Quorra.ResourceManager.Instance.GetBundleRef("assets/zanralobby/text/tables.bd"));
        Assert.False(_game.Game.Engine.RunsUnseen);
        Assert.Equal(shown, ZanraLobby2Game.Instance.characters.Select(player => player.model));
        Assert.Equal("Ann", Zanra.Character.user?.nickName);
        Assert.EndsWith(
            level.ToLowerInvariant(),
            Zanra.BehavTreeConfig.instance.GetAIData($"{mode}", CommonData.scenceID, 0, 0).BehavTreeFile);
    }

    [Fact]
    public void Nobody_sits_twice_in_a_team_whoever_is_picked()
    {
        OpenSetUp("Three", "Normal");
        Ko_GameThreeTrainingMode screen = _player.See("Start").Parent!.Get<Ko_GameThreeTrainingMode>()!;
        foreach (int seat in (int[])[1, 2, 0, 2, 0])
        {
            _player.Click($"Own/Seat{seat}");
            foreach (PlayerChoice choice in screen.Choices.Object.GetAllInChildren<PlayerChoice>())
            {
                choice.Pick();
                List<uint> own = [.. Models("Own")];
                Assert.Equal(!choice.Lock.Active, (uint)choice.Card.Bust.Model == own[seat]);
                Assert.Distinct(own);
                Assert.Empty(own.Skip(1).Intersect(Models("Rivals")));
                Assert.NotNull(UsersDataManager.instance.GetPlayerById((int)own[0]));
            }
        }
    }

    [Fact]
    public void Who_has_joined_the_account_since_the_last_match_plays_in_the_next()
    {
        OpenSetUp("Two", "Easy");
        Play();
        Zanra.UIGame.OnQuitGame();
        _player.Click("GameTrainingMode/Frame/Back");
        Give("character:12");
        _player.Click("Computer/Two");
        _player.Click("Levels/Easy");
        _player.See("Own/Seat0");
        _game.Game.Play(1);
        Assert.Equal(12u, Models("Own").Last());
    }

    [Fact]
    public void Keyboard_and_pad_begin_with_a_duel_that_the_user_has_somebody_for()
    {
        UIContextMgr.Push(new ZanraGameJoyModeContext());
        _player.See("Queues/PF/Lock");
        _game.Game.Play(1);
        _player.Press(Key.Enter);
        Assert.Equal(_player.See("Queues/SF").Get<Touchable>(), _game.Engine.Focus.Control);
    }

    [Fact]
    public void The_fun_modes_say_at_once_how_many_wait()
    {
        Peer bob = _server.Join("Bob");
        bob.Tell("StartMatching", $"type={QueueKind.Clones}");
        Enter();
        Assert.Contains("1 waiting", Player.Words);

        UIContextMgr.Pop();
        _game.Game.Play(1);
        bob.HangUp();
        Enter();
        Assert.DoesNotContain("1 waiting", Player.Words);

        void Enter()
        {
            UIContextMgr.Push(new ZanraGameJoyModeContext());
            _player.See("Ways/Clones");
            _game.Game.Play(1);
        }
    }

    [Fact]
    public void The_main_screen_shows_the_account_and_what_is_open()
    {
        Assert.Superset(new HashSet<string> { "Ann", "LV 1", "1,000", "Pico" }, Player.Words.ToHashSet());
        _player.See("Right/Friends");
    }

    [Fact]
    public void Who_waits_in_a_queue_sees_its_clock_everywhere_and_cannot_begin_another_match_until_he_leaves_it()
    {
        _player.Click("BattleBtn");
        _player.Click("Queues/One");
        _player.See("MatchModePanel/Body");
        foreach (string room in (string[])["PartyOfTwo", "PartyOfThree", "Custom"])
        {
            _player.Click($"Rooms/{room}");
            Assert.IsType<Ko_GameRookieModeContext>(UIContextMgr.GetCurrentUIContext());
        }

        _player.Click("Frame/Back");
        _player.Click("GuideBtn");
        _player.Click("Computer/One");
        Assert.Null(Player.Seen("Levels/Easy"));

        // The computer will complete the match, so he is led nowhere else.
        Assert.Null(Player.Seen("Alone/Play"));
        _player.See("Promise/Words");
        _player.Click("Body/Cancel");
        _player.WaitFor(() => Player.Seen("MatchModePanel/Body") is null && !CommonData.IsMathching);
        _player.Click("Computer/One");
        _player.See("Levels/Easy");
    }

    /// <summary>Nothing asks him whether he is ready: the computer always is.</summary>
    [Theory]
    [InlineData("BattleBtn", "Queues/One", ZanraLobby2Game.GameMode.MULTI_1ON1)]
    [InlineData("BattleBtn", "Queues/Captain", ZanraLobby2Game.GameMode.MULTI_3ON3_AI4)]
    [InlineData("JoyBtn", "Queues/PG", ZanraLobby2Game.GameMode.MULTI_1ON1)]
    [InlineData("JoyBtn", "Ways/Clones", ZanraLobby2Game.GameMode.MULTI_3ON3_AI0)]
    public void Who_is_alone_is_soon_led_to_a_match_that_the_computer_completes(
        string door, string queue, ZanraLobby2Game.GameMode mode)
    {
        if (door == "JoyBtn")
        {
            OpenClubs();
        }

        _player.Click(door);
        _player.Click(queue);
        _player.See("Promise/Words");
        _game.Server.Clock.Advance(TimeSpan.FromSeconds(15));
        _player.See("MatchReady/Own/Seat0");
        _player.WaitFor(() => Player.Words.Contains("Computer"), "the computer's seats");
        Assert.Equal(mode, ZanraLobby2Game.Instance.gameMode);
        Assert.Equal(queue == "Ways/Clones", Player.Words.Contains("Who is your whole side?"));
        _player.WaitFor(() => Player.Seen("Accept") is null, "the window of the found match to close");
    }

    [Fact]
    public void Whoever_waits_again_after_a_refused_match_is_told_for_how_long()
    {
        _player.Click("BattleBtn");
        _player.Click("Queues/One");
        SeeWords("After 5 s the computer takes the free places.");
        Peer other = _game.Server.Join("Bob");
        other.Tell("StartMatching", "type=1");
        _player.See("Buttons/Accept");
        other.Tell("CancelReady");
        SeeWords("After 15 s the computer takes the free places.");
    }

    [Fact]
    public void Who_would_wait_for_a_ranked_match_alone_is_led_to_a_pick_up_game()
    {
        _game.OpenLadder();
        _player.Click("rankgameBtn");
        SeeWords("Online now: 1. A ranked match takes 6.\nA PICK-UP GAME begins at once.");
        _player.Click("Alone");
        _player.See("Alone/Play");

        // There the offer would lie over the tabs.
        _player.Click("Frame/Back");
        _player.Click("first/Shop");
        _player.Click("Tabs/Items");
        _player.Click("Frame/Back");
        _player.Click("Body/Cancel");
        _player.Click("rankgameBtn");
        _player.Click("Alone");
        _player.Click("Alone/Play");
        SeeWords("After 5 s the computer takes the free places.");
        Assert.Null(Player.Seen("Alone/Play"));
        Assert.Equal((0, 1), _server.Peek(world => (world.Queues.Waiting(6), world.Queues.Waiting(3))));
    }

    [Fact]
    public void Who_has_met_another_player_can_leave_him_and_wait_again()
    {
        Peer other = _game.Server.Join("Bob");
        Meet("One", 1, other);
        _player.Click("Frame/Back");
        _player.Click("Buttons/Ok");
        _game.Settle();
        other.Await(PushKey.CancelReady);
        _player.Click("Queues/One");
        _player.See("MatchModePanel/Body");
    }

    [Theory]
    [InlineData("BattleBtn", "Stay", "GameMain")]
    [InlineData("BattleBtn", "GoOn", "ZanraGameRookieMode")]
    [InlineData("BattleBtn", "Alone", "GameModeWindow")]
    [InlineData("rankgameBtn", "GoOn", "Ko_GameLadderTournamentMain")]
    public void Who_is_warned_of_a_slow_network_chooses_where_he_goes(string entry, string choice, string screen)
    {
        PublicDataManager.instance.WeakNetList = [.. Enumerable.Repeat(500f, 10)];
        _player.Click(entry);
        _player.Click($"Board/Buttons/{choice}");
        _player.WaitFor(() => Screens().SequenceEqual([screen]) && Player.Seen("Buttons/Stay") is null, screen);
    }

    [Fact]
    public void A_setting_is_kept_at_once_and_the_news_can_be_read_again()
    {
        _player.Click("Right/Settings");
        _player.Click("Music/Switch");
        _player.Click("Music/Switch");

        // Another song follows.
        Assert.DoesNotContain(_game.Engine.Audio.Voices, voice => voice.Loops);
        _player.Click("Music/Switch");
        _player.Click("SET_PLAY_HELPER/Switch");
        Assert.False(GlobalConfigureManager.OPEN_BACKGROUND_MUSIC || GlobalConfigureManager.SET_PLAY_HELPER);
        Assert.True(GlobalConfigureManager.OPEN_ENVIRONMENT_MUSIC);
        Assert.True(GlobalConfigureManager.SHOW_ALL_EFFECTS);
        _player.Click("SHOW_ALL_EFFECTS/Switch");
        Assert.Equal(2, GlobalConfigureManager.IN_GAME_EFFECT);
        _player.Click("SHOW_MARKS/Switch");
        _player.Click("Camera/Next");
        Assert.Equal((false, 1), (GlobalConfigureManager.SHOW_MARKS, GlobalConfigureManager.SET_CAMERAVIEW_MODE));
        Assert.Contains("Forward", Player.Words);
        _player.Click("SimpleScene/Switch");
        string court = $"assets/zanragame/scenes/Stage{ZanraLobby2Game.Instance.stage:d3}.scene";
        Assert.EndsWith("999.scene", court);
        Assert.NotNull(AssetBundleLoader.LoadPrefab(court));

        _player.Click("Buttons/Layout");
        _player.See("Tools/Commands/Save");
        _player.Press(Key.Escape);
        _player.WaitFor(() => Scene.Find<CompositionSystem>() is null, "the editor to close");

        PublicGameData.notice = "";
        File.WriteAllText(Path.Combine(_game.Server.Folder, "notice.txt"), "Cup on Saturday");
        _player.Click("Buttons/Notice");
        _player.Click("Window/Ok");
        Assert.Equal("Cup on Saturday", PublicGameData.notice);
        _player.Click("Frame/Back");
        _player.See("Profile/Name");
    }

    [Fact]
    public void Escape_asks_on_the_main_screen_alone_whether_to_quit_and_a_second_one_stays()
    {
        const string Question = "Quit the game?";
        _player.Click("Right/Settings");
        _player.See("Buttons/LogOut");
        _player.Press(Key.Escape);
        _player.See("Profile/Name");
        Assert.DoesNotContain(Question, Player.Words);

        _player.Press(Key.Escape);
        Assert.Contains(Question, Player.Words);
        _player.Press(Key.Escape);
        _player.WaitFor(() => !Player.Words.Contains(Question), "the question to go");
        Assert.False(Engine.Current.IsQuitting);
    }

    [Fact]
    public void Who_logs_out_comes_to_the_title_without_the_banner_and_can_log_in_again()
    {
        PublicGameData.addNotice(new(GameMarquee.MarqueeInfo.Horn, "Anybody for a game?", "Bob", repeatCount: 3));
        _player.WaitFor(IsHornSeen, "the horn");
        _player.Click("Right/Settings");
        _player.Click("Buttons/LogOut");
        _player.Click("Buttons/Ok");
        _player.See("Login/Enter");
        Assert.False(IsHornSeen());
        _player.Click("Login/Enter");
        _player.See("Hero/Title");
        _game.Settle();

        static bool IsHornSeen() => Player.Words.Any(static text => text.Contains("Anybody for a game?"));
    }

    [Theory]
    [InlineData("GameMain", "GuideBtn")]
    [InlineData("SettingWindowUI", "Buttons/Layout", "Right/Settings")]
    [InlineData("GameReplay", "Cell0/Watch", "first/Replays")]
    [InlineData("Ko_GameLadderTournamentMain", "Alone", "rankgameBtn")]
    [InlineData("ko_gameshop", "First/Cells/Cell6", "first/Shop")]
    [InlineData("ShopCharacterDetail", "Side/Buy", "first/Shop", "First/Cells/Cell0")]
    public void Arrows_lead_to_everything_on_a_screen(string screen, string shown, params string[] way)
    {
        Ko_GameReplay.SetReplaysList([.. Enumerable.Range(1, 20).Select(id => new Ko_GameReplayData { replayID = id })]);
        Array.ForEach(way, _player.Click);
        _player.See(shown);
        _game.Game.Play(1);
        HashSet<string> found = [];
        Queue<Touchable> open = new();
        _player.Press(Key.Down);
        open.Enqueue(_game.Engine.Focus.Control!);
        while (open.TryDequeue(out Touchable? from))
        {
            foreach (Key key in found.Add(from.Object.Path) ? (Key[])[Key.Left, Key.Right, Key.Up, Key.Down] : [])
            {
                _game.Engine.Focus.Give(from, isShown: true);
                _player.Press(key);
                open.Enqueue(_game.Engine.Focus.Control!);
            }
        }

        IEnumerable<string> all = Engine.Current.Drawables.Canvases
            .Where(canvas => canvas.TakesFocus)
            .SelectMany(canvas => canvas.Object.GetAllInChildren<Touchable>())
            .Where(control => control.TakesFocus && Player.IsFree(control.Object))
            .Select(control => control.Object.Path);
        Assert.Contains(all, path => path.Contains(screen, StringComparison.Ordinal));
        Assert.Empty(all.Except(found));
    }

    [Theory]
    [InlineData("GameModeWindow/Story", "GuideBtn")]
    [InlineData("GameModeWindow/Season", "GuideBtn")]
    [InlineData("Model/Skills", "MyPlayerBtn")]
    public void Who_goes_back_with_the_keys_is_where_he_was(string entry, params string[] way)
    {
        foreach (string place in (string[])[.. way, entry])
        {
            _player.Walk(place);
            _player.Press(Key.Enter);
        }

        _player.WaitFor(() => Player.Seen(entry) is null);
        _game.Game.Play(2);
        _player.Press(Key.Escape);
        _player.See(entry);
        _game.Game.Play(2);
        Assert.Equal(_player.See(entry).Get<Touchable>(), _game.Engine.Focus.Control);
    }

    [MemberNotNull(nameof(_game), nameof(_player))]
    private void StartAndLogIn()
    {
        _game = new OnlineGame(_server);
        _player = Player.LoggingIn(_game.Game, "Ann");
        _player.See("Hero/Title");
        _game.Settle();

        // Many tests give experience, and few want to hear in the lobby what it brings.
        LevelNews.Known = ExpDataManager.instance.GetUserMaxLevel();
    }

    private void OpenSetUp(string poster, string level)
    {
        _player.Click("GuideBtn");
        _player.Click($"Computer/{poster}");
        _player.Click($"Levels/{level}");
        _player.See("Own/Seat0");
        _game.Game.Play(1);
    }

    private void Play()
    {
        _player.Click("Start");
        _player.WaitFor(() => Zanra.CharacterManager.Instance is not null && Zanra.Character.user is not null);
        _game.Game.Play(1);
        _game.Server.Clock.Advance(TimeSpan.FromMinutes(3));
    }

    private IEnumerable<uint> Models(string side)
        => _player.See(side).GetAllInChildren<PlayerCard>().Select(card => (uint)card.Bust.Model);
}
