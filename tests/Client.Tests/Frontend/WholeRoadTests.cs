/*
 * Plays whole matches from the lobby to the experience that is booked for them. Ann is the game
 * inside the test and is clicked through its screens. The others are Peers, bare connections that
 * send their requests directly, and get a real game of their own in a second process when Join
 * turns their match ticket into a room file. PlayUntil runs the match in real time and keeps the
 * Peers connected. The tests then compare the result page with the accounts on the server, where a
 * win brings 100 points of experience and a defeat 60.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json.Nodes;
using BackEnd;
using Sideline;

/// <summary>From the queue to the pay, with the real back end, a real match server and other real games.</summary>
public sealed class WholeRoadTests : IDisposable
{
    private static readonly string s_game = typeof(GameProcess).Assembly.Location;
    /// <summary>
    /// The test assembly itself, started as a program: its first argument chooses between playing
    /// one match from a room file and going through the lobby as a friend.
    /// </summary>
    private static readonly string s_second = typeof(SecondProcessTests).Assembly.Location;

    /// <summary>
    /// The server starts its match servers with this command, as processes of their own. Short
    /// matches keep the tests bearable, since they are played in real time.
    /// </summary>
    private readonly TestServer _server
        = new(options => options with { Game = ["dotnet", s_game], MatchSeconds = 30 });

    /// <summary>
    /// Holds the games started by Start until Dispose ends them, also when a test has failed half
    /// way.
    /// </summary>
    private readonly List<Process> _others = [];
    /// <summary>
    /// Filled from the threads that read the other games' output while the test looks through it,
    /// hence a concurrent queue.
    /// </summary>
    private readonly ConcurrentQueue<string> _said = [];

    public void Dispose()
    {
        foreach (Process other in _others)
        {
            other.Kill();
            other.Dispose();
        }

        _server.Dispose();
    }

    [LongTheory]
    [InlineData("Captain", 2)]
    public void Two_who_meet_in_a_queue_play_and_are_paid_once_a_third_watches_and_the_replay_is_seen(
        string poster, int queue)
    {
        Peer[] accounts = _server.Join(3);
        (Peer bob, Peer cat) = (accounts[1], accounts[2]);
        _server.Befriend(bob, cat);
        _server.FoundClub("Night Owls", bob);
        _server.Execute($"UPDATE accounts SET credit = 60");
        _server.Execute($"UPDATE mentor_pages SET coach = 4");
        // Frees the first account, so that the game can log in to it as Peer1. Bob and Cat stay
        // connected as Peers.
        accounts[0].HangUp();
        using OnlineGame game = new(_server);
        Player ann = Player.LoggingIn(game.Game, "Peer1");
        ann.Click("BattleBtn");
        ann.Click($"Queues/{poster}");
        ann.WaitFor(() => CommonData.IsMathching);
        // The name of the field that carries the player's index differs from queue to queue, so it
        // is taken from the kind of the queue.
        string room = $"type={queue}&{QueueKind.Of(queue).IndexKey}=1";
        bob.Tell("StartMatching", room);
        bob.Tell("MatchingReady", room);
        ann.Click("Accept");
        ann.Click("MatchReady/Lock");
        // Lets Ann's answer reach the server before Bob sends his.
        game.Settle();
        bob.Tell("GameReady", room);
        JsonNode match = bob.Await(PushKey.CreateGameRoomSuccess);
        Join(bob, match);
        PlayUntil(game.Game, accounts[1..], () => Zanra.GameManager.Instance is { isDuringGame: true });
        // The group of cheerleaders on the court belongs to Bob, for whom the club was founded
        // above.
        Assert.Equal(
            ["Peer2"],
            Zanra.GameManager.Current.cheerLeaderManager!.cheerLeaders.Values.Select(each => each.ownerCharacter?.nickName));

        // Everybody's referee helps while the scores are level, also those whom the computer plays.
        PlayUntil(game.Game, accounts[1..], () => Zanra.Character.GetAll().TrueForAll(each => each.helper.mentorList[0].IsActive()));
        // The value that the lobby has handed over for the match. The referee's five points come
        // on top of it, so the comparison has to be made while he is still active.
        float brought = ZanraLobby2Game.Instance.characters.Find(each => each.nickName == "Peer1")!.stat!.dribble;
        Assert.Equal(brought + 5, Zanra.Character.user!.stat.data.dribble);
        ann.Press(Key.O);
        ann.Click("InMatchOptions/Window/Watch/Copy");
        ann.Press(Key.Escape);
        // The link stands in single quotes, so the split gives the command before it and the link
        // itself. The link has to lead to this very match.
        string[] command = game.Engine.Clipboard.Text.Split('\'');
        Assert.Equal($"./play --server 127.0.0.1:{_server.Running.WebPort} --link ", command[0]);
        Assert.Equal(match.Words("guid"), SchemeMgr.ParseRoomGuid(new Uri(command[1])));
        // Cat asks for the match by Bob's uid and gets a ticket of the same form as a player's, so
        // the same Join starts her game.
        Join(cat, cat.Ask("WatchMatch", $"fuid={bob.Uid}"));
        PlayUntil(game.Game, accounts[1..], () => Player.Seen("Scores/Next") is not null);

        JsonNode told = bob.Ask("GetBattleResult", $"guid={match.Words("guid")}");
        Assert.Equal(
            (told.Number("team0_score"), told.Number("team1_score")),
            ((int)ZanraLobby2Game.Instance.homeScore, (int)ZanraLobby2Game.Instance.awayScore));
        // The line names team 1 first, the other way round from the comparison above. It has to
        // come twice, from Bob's game and from Cat's, so all three have seen the same score.
        string end = $"The match ends {told.Number("team1_score")} : {told.Number("team0_score")}.";
        PlayUntil(game.Game, accounts[1..], () => _said.Count(line => line == end) == 2);
        // Read while the result page is still open; the lines below leave it.
        bool hasWon = Ko_GameResult.instance?.ResultDataLoader?.GetGameResult() == true;

        // The replay has to be saved here, or there would be nothing to watch in the list further
        // down.
        ann.Click("GameResult/Save");
        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        ann.See("Account/Credit/Info");
        // 60 were set at the start, and the match has brought 5.
        Assert.Equal(65, UsersDataManager.instance.playUserData.credit);
        ann.Click("Exits/Lobby");
        ann.Click("first/Replays");
        ann.Click("Cell0/Watch");
        ann.See("Caption/Name");
        game.Game.Play(3);
        ann.Click("Highlight/Return");
        ann.See("Cell0/Watch");
        // Ann and Bob were on opposite sides, so one of them has 100 and the other 60. Cat only
        // watched and gets nothing.
        Assert.Equal(hasWon ? [100, 60, 0] : [60, 100, 0], ExperienceOf(accounts));
        Assert.Equal(1, bob.Ask("GetGuildInfo").Number("week"));
        Assert.Empty(game.Game.Problems);
    }

    /// <summary>
    /// In the first case Ann stays at seat 0 and the computer's players go to team 2. In the second
    /// she moves to seat 3 on team 2, and they fill team 1.
    /// </summary>
    [LongTheory]
    [InlineData(0, 2)]
    [InlineData(3, 1)]
    public void Two_friends_play_three_of_the_computer_on_either_side_and_are_paid(int seat, int otherTeam)
    {
        using OnlineGame game = OpenCustomRoom(out Player ann, out Peer[] accounts);
        Peer bob = accounts[1];
        if (seat != 0)
        {
            ann.Click($"Team2/Seat{seat}");
        }

        ann.Click("Row0/Invite");
        game.Settle();
        bob.Tell("ReplyMatchInvite", $"reply=1&teamid={bob.Await(PushKey.FriendInvitePop).Number("teamid")}");
        // Bob takes the seat beside Ann: 1 in the first case, 4 in the second. The test waits
        // until her screen shows him there before it fills the other side.
        bob.Tell("ChangeTeamPos", $"pos={seat + 1}");
        ann.WaitFor(() => Ko_GameCustomMode.instance?.matchSlots[seat + 1].GetData()?.uid == bob.Uid, "the friend");
        foreach (string position in (string[])["C", "SF", "PG"])
        {
            ann.Click($"Team{otherTeam}/Side/Add");
            ann.Click($"Positions/{position}");
            game.Settle();
        }

        ann.Click("Ko_GameCustomMode/Start");
        ann.Click("MatchReady/Lock");
        game.Settle();
        bob.Tell("GameReady", "sindex=1");
        Join(bob, bob.Await(PushKey.CreateGameRoomSuccess));
        PlayUntil(game.Game, [bob], () => Player.Seen("Scores/Next") is not null);

        KoGameResultDataLoader result = Ko_GameResult.instance!.ResultDataLoader!;
        Assert.Equal((3, 3), (result.MyHerolist.Count, result.EnemyHerolist.Count));
        // Two people sit on a side of three, and the third row of their side is listed under Ann's
        // uid. Her account is the older one, so her two rows come first when sorted.
        Assert.Equal([accounts[0].Uid, accounts[0].Uid, bob.Uid], result.MyHerolist.Select(row => row.uid).Order());
        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        // Both are on the same side and get the same sum. Ann's second row does not pay her twice.
        Assert.Equal(Enumerable.Repeat(result.GetGameResult() ? 100 : 60, 2), ExperienceOf(accounts));
        Assert.Empty(game.Game.Problems);
    }

    /// <summary>
    /// The switch in the custom room gives each friend a whole team, which has to reach the ticket
    /// as this mode.
    /// </summary>
    [LongTheory]
    [InlineData(15)]
    public void Two_friends_each_lead_a_whole_team_are_paid_and_see_the_replay(int mode)
    {
        using OnlineGame game = OpenCustomRoom(out Player ann, out Peer[] accounts);
        Peer bob = accounts[1];
        ann.Click("Row0/Invite");
        game.Settle();
        bob.Tell("ReplyMatchInvite", $"reply=1&teamid={bob.Await(PushKey.FriendInvitePop).Number("teamid")}");
        ann.Click("TeamControl/Switch");
        ann.Click("Ko_GameCustomMode/Start");
        ann.Click("MatchReady/Lock");
        game.Settle();
        bob.Tell("GameReady", "sindex=1");
        JsonNode match = bob.Await(PushKey.CreateGameRoomSuccess);
        Assert.Equal(mode, match.Number("game_mode"));
        Join(bob, match);
        HashSet<uint> played = [];
        // The condition does work as well: each time it is checked during play it notes whom Ann
        // controls and presses Q to change to another one. At least two different characters must
        // have come up, and a team has no more than three.
        PlayUntil(game.Game, [bob], () =>
        {
            if (Zanra.GameManager.Instance is { isDuringGame: true } && Zanra.Character.user is { } user)
            {
                played.Add(user.charID);
                ann.Press(Sideline.Key.Q);
            }

            return Player.Seen("Scores/Next") is not null;
        });

        Assert.InRange(played.Count, 2, 3);
        bool hasWon = Ko_GameResult.instance?.ResultDataLoader?.GetGameResult() == true;
        ann.Click("GameResult/Save");
        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        Assert.Equal(hasWon ? 100 : 60, ExperienceOf(accounts)[0]);
        ann.Click("Exits/Exit");
        // Back in the room the switch must still be on, as the friends have left it.
        Assert.True(ann.See("TeamControl/Switch").Get<Sideline.Toggle>()?.IsOn);
        ann.Click("Ko_GameCustomMode/Leave");
        ann.Press(Sideline.Key.Escape);
        ann.Click("first/Replays");
        ann.WaitFor(() => Player.Words.Contains(Localization.Localize("GameReplayMode15")), "the kind of match");
        ann.Click("Cell0/Watch");
        ann.See("Caption/Name");
        game.Game.Play(3);
        ann.Click("Highlight/Return");
        ann.See("Cell0/Watch");
        Assert.Empty(game.Game.Problems);
    }

    [LongTheory]
    [InlineData(5)]
    public void A_ranked_match_counts_for_everybody_and_as_lost_for_who_leaves(int others)
    {
        Peer[] accounts = _server.Join(1 + others);
        _server.Execute($"UPDATE accounts SET exp = 300");
        accounts[0].HangUp();
        Peer[] peers = accounts[1..];
        using OnlineGame game = new(_server);
        Player ann = Player.LoggingIn(game.Game, "Peer1");
        ann.Click("rankgameBtn");
        ann.Click("Alone");
        ann.WaitFor(() => CommonData.IsMathching);
        Array.ForEach(peers, peer => peer.Tell("StartMatching", "type=6"));
        // Each of them answers with the index that his own message about the match contains, as
        // the places differ from one to the next.
        Array.ForEach(
            peers, peer => peer.Tell("SixMatchingReady", $"rindex={peer.Await(PushKey.Matching).Number("rindex")}"));
        ann.Click("Accept");
        ann.Click("MatchReady/Lock");
        game.Settle();
        Array.ForEach(peers, peer => peer.Tell("RankGameReady", "rindex=1"));
        JsonNode[] tickets = Array.ConvertAll(peers, peer => peer.Await(PushKey.CreateGameRoomSuccess));
        // Zip pairs each account with its own ticket, so the processes stand in the order of the
        // peers and the last one belongs to the last peer.
        Process[] games = [.. peers.Zip(tickets, Join)];
        PlayUntil(game.Game, peers, () => Zanra.GameManager.Instance is { isDuringGame: true });
        // Ends one game in the middle of the match. That player's lobby connection stays alive
        // through PlayUntil, so he counts as gone from the match and not from the server.
        games[^1].Kill();
        PlayUntil(game.Game, peers, () => Player.Seen("Scores/Next") is not null);

        bool hasWon = Ko_GameResult.instance?.ResultDataLoader?.GetGameResult() == true;
        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        ann.Click("Exits/Again");
        // The button must bring Ann back into the ranked queue, and the server is asked whether
        // she is really in it.
        ann.WaitFor(
            () => _server.Peek(world => world.Players.Find(accounts[0].Uid)?.Ticket?.Kind.Type) == QueueKind.Ranked);
        (int Total, int Won)[] standings = Array.ConvertAll(peers, peer => peer.Ask("GetRankGameUserInfo") is { } rank
            ? (rank.Number("total"), rank.Number("total_win"))
            : default);
        // The match counts once for all of them, and never as won for the one who left, even if
        // his side has won.
        Assert.All(standings, standing => Assert.Equal(1, standing.Total));
        Assert.Equal(0, standings[^1].Won);
        int[] experience = ExperienceOf(accounts);
        // From 300 points a winner comes to 400 and a loser to 360, while the one who left stays
        // at 300. The others are held against what their own standings say, since they may be on
        // either side.
        Assert.Equal((hasWon ? 400 : 360, 300), (experience[0], experience[^1]));
        Assert.Equal(standings[..^1].Select(standing => standing.Won == 1 ? 400 : 360), experience[1..^1]);
        Assert.Empty(game.Game.Problems);
    }

    /// <summary>
    /// Nobody else queues. The server's clock is put forward by five seconds, after which the
    /// computer fills the places, and Ann goes straight to the room where the characters are
    /// locked.
    /// </summary>
    [LongTheory]
    [InlineData("BattleBtn", "Queues/Three")]
    [InlineData("JoyBtn", "Ways/Clones")]
    public void Who_is_alone_in_a_queue_plays_the_computer_and_is_paid(string door, string queue)
    {
        Peer[] accounts = _server.Join(1);
        _server.Execute($"UPDATE accounts SET exp = 300");
        accounts[0].HangUp();
        // Marks this reward of the tutorial as claimed before the game logs in.
        _server.Peek(world => world.Bank.Claim(accounts[0].Uid, "guide/tutorial/1"));
        using OnlineGame game = new(_server);
        Player ann = Player.LoggingIn(game.Game, "Peer1");
        GamePromotionCtrl.IfShowPromotionTwice = GameProfitLoginCtrl.IfShowPuzzleDrawTwice = false;
        ann.Click(door);
        ann.Click(queue);
        ann.WaitFor(() => CommonData.IsMathching);
        _server.Clock.Advance(TimeSpan.FromSeconds(5));
        ann.Click("MatchReady/Lock");
        PlayUntil(game.Game, [], () => Player.Seen("Scores/Next") is not null);
        bool hasWon = Ko_GameResult.instance?.ResultDataLoader?.GetGameResult() == true;
        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        Assert.Equal([hasWon ? 400 : 360], ExperienceOf(accounts));
        Assert.Empty(game.Game.Problems);
    }

    /// <summary>The others queue first, so that one of them picks for Ann's side, too: somebody whom she does not have.</summary>
    [LongTheory]
    [InlineData("Queues/SF", 13, 1, 5)]
    [InlineData("Ways/Clones", 20, 5, 18)]
    public void A_fun_mode_is_played_from_its_door_to_the_pay_and_again(string way, int queue, int others, int character)
    {
        Peer[] accounts = _server.Join(1 + others);
        _server.Execute($"UPDATE accounts SET exp = 300");
        accounts[0].HangUp();
        Peer[] peers = accounts[1..];
        // Gives the others the character that their side is to play, which they would otherwise
        // not own.
        Array.ForEach(peers, peer => _server.Peek(world => world.Bank.Grant(peer.Uid, $"character:{character}")));
        _server.Peek(world => world.Bank.Claim(accounts[0].Uid, "guide/tutorial/1"));
        string room = $"type={queue}&{QueueKind.Of(queue).IndexKey}=1";
        Array.ForEach(peers, peer => peer.Tell("StartMatching", room));
        using OnlineGame game = new(_server);
        Player ann = Player.LoggingIn(game.Game, "Peer1");
        GamePromotionCtrl.IfShowPromotionTwice = GameProfitLoginCtrl.IfShowPuzzleDrawTwice = false;
        ann.Click("JoyBtn");
        // The door shows how many are waiting, so the count has to have arrived before Ann adds
        // herself to the queue.
        ann.WaitFor(() => Player.Words.Contains($"{others} waiting"), "the number of those who wait");
        ann.Click(way);
        Array.ForEach(peers, peer => peer.Await(PushKey.Matching));
        Array.ForEach(peers, peer => peer.Tell("MatchingReady", room));
        ann.Click("Accept");
        ann.See("MatchReady/Own/Seat0");
        // Ann does not lock anybody in for the clones in this test; in the other mode she has to,
        // and the server must hear of it before the others report.
        if (queue != QueueKind.Clones)
        {
            ann.Click("MatchReady/Lock");
            game.Settle();
        }

        Array.ForEach(peers, peer => peer.Tell("GameReady", room));
        JsonNode[] tickets = Array.ConvertAll(peers, peer => peer.Await(PushKey.CreateGameRoomSuccess));
        // All the seats on the ticket have the same character, Ann's side included, although she
        // does not own him.
        Assert.All(tickets[0].Items("player_list"), seat => Assert.Equal(character, seat.Number("playerid")));
        foreach ((Peer peer, JsonNode ticket) in peers.Zip(tickets))
        {
            Join(peer, ticket);
        }

        PlayUntil(game.Game, peers, () => Player.Seen("Scores/Next") is not null);
        bool hasWon = Ko_GameResult.instance?.ResultDataLoader?.GetGameResult() == true;
        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        ann.Click("Exits/Again");
        // Playing again has to lead into the same queue as before and not to another one of the
        // fun modes.
        ann.WaitFor(() => _server.Peek(world => world.Players.Find(accounts[0].Uid)?.Ticket?.Kind.Type) == queue);
        ann.See("Ways/Clones");
        Assert.Equal(hasWon ? 400 : 360, ExperienceOf(accounts)[0]);
        Assert.Empty(game.Game.Problems);
    }

    /// <summary>Both friends have real games. The others queue and never come, so the computer plays for them.</summary>
    [LongTheory]
    [InlineData(4)]
    public void Two_friends_gather_for_clones_play_as_one_side_and_come_back_to_their_party(int others)
    {
        Peer[] accounts = _server.Join(2 + others);
        _server.Execute($"UPDATE accounts SET exp = 300");
        _server.Peek(world => world.Bank.Claim(accounts[0].Uid, "guide/tutorial/1"));
        _server.Befriend(accounts[0], accounts[1]);
        // Both friends are played by real games, which log in to these accounts themselves.
        Array.ForEach(accounts[..2], account => account.HangUp());
        Peer[] peers = accounts[2..];
        // Peer2's game runs in a process of its own and finds its way through the lobby alone. The
        // test sees its progress in Ann's screen and in the lines it prints.
        Start(s_second, "party", $"127.0.0.1:{_server.Running.WebPort}");
        using OnlineGame game = new(_server);
        Player ann = Player.LoggingIn(game.Game, "Peer1");
        GamePromotionCtrl.IfShowPromotionTwice = GameProfitLoginCtrl.IfShowPuzzleDrawTwice = false;
        ann.Click("JoyBtn");
        ann.Click("Rooms/PartyOfClones");

        // Until the friend is there, strangers are listed.
        PlayUntil(game.Game, peers, () => Player.Seen("Row0/Name")?.Get<Sideline.Label>()?.Text == "Peer2");
        ann.Click("Row0/Invite");
        PlayUntil(game.Game, peers, () => Player.Seen("Seat1/Info/Kick") is not null);
        ann.Click("TeamReady/Start");
        string room = $"type={QueueKind.Clones}&sindex=1";
        Array.ForEach(peers, peer => peer.Tell("StartMatching", room));
        Array.ForEach(peers, peer => peer.Await(PushKey.Matching));
        Array.ForEach(peers, peer => peer.Tell("MatchingReady", room));
        ann.Click("Accept");
        PlayUntil(game.Game, peers, () => Player.Seen("MatchReady/Lock") is not null);
        ann.WaitFor(() => Player.Words.Contains("Who is your whole side?"), "the question who all are");
        ann.Click("MatchReady/Lock");
        game.Settle();
        Array.ForEach(peers, peer => peer.Tell("GameReady", room));
        PlayUntil(game.Game, peers, () => Player.Seen("Scores/Next") is not null);
        KoGameResultDataLoader result = Ko_GameResult.instance!.ResultDataLoader!;
        // All three on Ann's side play the same character, whoever controls them. Both friends
        // must be among the three.
        Assert.Single(result.MyHerolist.Select(row => row.charID).Distinct());
        Assert.Equal(
            accounts[..2].Select(account => account.Uid),
            result.MyHerolist.Select(row => row.uid).Intersect(accounts[..2].Select(account => account.Uid)).Order());

        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        ann.Click("Exits/Exit");
        ann.See("TeamReady/Start");
        // The friend has to be back in the party before Ann starts the next search, or she would
        // queue without him.
        PlayUntil(game.Game, peers, () => _said.Contains("Back in the party of clones"));
        ann.Click("TeamReady/Start");
        ann.WaitFor(() => _server.Peek(world => accounts[..2].All(
            account => world.Players.Find(account.Uid)?.Ticket?.Kind.Type == QueueKind.Clones)), "both in the queue again");
        // Both have won or lost together, so the same sum is expected for both accounts.
        Assert.Equal(Enumerable.Repeat(result.GetGameResult() ? 400 : 360, 2), ExperienceOf(accounts[..2]));
        Assert.Empty(game.Game.Problems);
    }

    /// <summary>The one whose game is watched is the third of his side.</summary>
    [LongTheory]
    [InlineData(6)]
    public void Three_a_side_in_a_custom_room_all_play_to_one_music(int people)
    {
        Peer[] peers = _server.Join(people);
        // Puts all six into one match on the server without going through the screens of the room.
        _server.EnterCustomMatch(peers);
        JsonNode[] tickets = Array.ConvertAll(peers, peer => peer.Await(PushKey.CreateGameRoomSuccess));
        // The third entry of the player list is the third seat of the first side. This account
        // hangs up so that the game in the test can take it over.
        int uid = tickets[0].Items("player_list")[2].Number("uid");
        int third = Array.FindIndex(peers, peer => peer.Uid == uid);
        peers[third].HangUp();
        Peer[] others = [.. peers.Where(peer => peer.Uid != uid)];
        foreach ((Peer peer, JsonNode ticket) in peers.Zip(tickets).Where(each => each.First.Uid != uid))
        {
            Join(peer, ticket);
        }

        using OnlineGame game = new(_server);
        // The peers are named by their place, counted from one. After the login the game goes into
        // the running match by itself, without a click in the lobby.
        Player.LoggingIn(game.Game, $"Peer{third + 1}");
        PlayUntil(game.Game, others, () => Zanra.GameManager.Instance is { isDuringGame: true } && Zanra.Character.user != null);
        Assert.True(Zanra.Character.user!.userControl!.IsRunning);
        // The music of the match plays while that of the lobby has stopped, so the two are not
        // heard together.
        Assert.True(Zanra.SoundManager.Instance!.bgm!.IsPlaying);
        Assert.False(AudioManager.Instance.IfAuioPlaying);

        PlayUntil(game.Game, others, () => Player.Seen("Scores/Next") is not null);
        // Who has won is left open here; it is enough that all six were paid at least as losers.
        Assert.All(ExperienceOf(peers), experience => Assert.InRange(experience, 60, 100));
        Assert.Empty(game.Game.Problems);
    }

    /// <summary>
    /// Plays by the wall clock, skipping highlights, while the others' lobbies stay connected. Somebody has to touch a key
    /// now and then: a match that nobody plays ends as if all had left.
    /// </summary>
    internal static void PlayUntil(GameProcess game, Peer[] others, Func<bool> holds)
    {
        // A round lasts about one second: W is held for one half and let go for the other. After
        // 600 rounds, some ten minutes, the wait is given up with a failure.
        for (int second = 0; !holds(); second++)
        {
            Assert.True(second < 600, "It never came so far.");
            game.Engine.Input.Press(Sideline.Key.W);
            game.PlayByWallClock(0.5);
            game.Engine.Input.Release(Sideline.Key.W);
            game.PlayByWallClock(0.5);
            // A sign of life for the lobby connections of those who have no lobby screen running.
            Array.ForEach(others, other => other.Tell("InitConnect"));
            if (Zanra.GameManager.Instance is { IsPlayhighlightRunning: true })
            {
                new Player(game).Press(Sideline.Key.Enter);
            }
        }

        // Whoever clicks next would else outrun the server, and take his line for dead.
        game.Engine.KeepsToWallClock = true;
    }

    /// <summary>Ann is in a custom room of her own, and a second account is online.</summary>
    private OnlineGame OpenCustomRoom(out Player ann, out Peer[] accounts)
    {
        accounts = _server.Join(2);
        accounts[0].HangUp();
        OnlineGame game = new(_server);
        ann = Player.LoggingIn(game.Game, "Peer1");
        ann.Click("BattleBtn");
        ann.Click("Rooms/Custom");
        return game;
    }

    /// <summary>
    /// Reads the accounts on the server and not what a screen shows. The numbers come in the order
    /// of the accounts passed in.
    /// </summary>
    private int[] ExperienceOf(Peer[] accounts)
        => _server.Peek(world => Array.ConvertAll(accounts, peer => world.Accounts.Get(peer.Uid).Exp));

    /// <summary>
    /// Starts another game with what the back end has told somebody of his match. He is never idle there for long:
    /// whoever is for most of a match is not paid.
    /// </summary>
    private Process Join(Peer player, JsonNode match)
    {
        // Copies the ticket into the form the other process reads. Players of the computer get uid
        // 0 there, whatever uid the ticket lists them under; the one seat is for the player who
        // joins, with the key he was given.
        RoomFile ticket = new()
        {
            Mode = match.Number("game_mode"),
            Court = match.Number("stage"),
            Address = match.Words("in_game_ip"),
            Port = match.Number("in_game_port"),
            NetworkKey = match.Words("guid"),
            Players = [.. match.Items("player_list").Select(entry => new RoomFile.Player
            {
                Uid = entry.Number("ai") == 1 ? 0 : entry.Number("uid"),
                Name = "",
                Team = entry.Number("team"),
                Character = entry.Number("playerid"),
            })],
            Seats = [new(player.Uid, match.Words("room_key"), match.Number("watch_uid"))],
        };
        // Named after the uid, so that several games starting at once do not overwrite each
        // other's file.
        string path = Path.Combine(_server.Folder, $"{player.Uid}.json");
        File.WriteAllText(path, ticket.Write());
        return Start(s_second, "match", path);
    }

    /// <summary>Starts a game that ends with the test, and hears what it says.</summary>
    private Process Start(params string[] arguments)
    {
        ProcessStartInfo start = new("dotnet", arguments) { RedirectStandardOutput = true };
        Process other = Process.Start(start) ?? throw new InvalidOperationException("It did not start.");
        // At the end of the output the line is null, which becomes an empty one in the queue.
        other.OutputDataReceived += (_, line) => _said.Enqueue(line.Data ?? "");
        other.BeginOutputReadLine();
        // Dispose ends what is in this list, so a game that is not entered would outlive the test.
        _others.Add(other);
        return other;
    }
}
