using BackEnd;
using Sideline;

/// <content>Getting into one party with somebody else, and waiting with him, whatever happens to the line meanwhile.</content>
public sealed partial class LobbyRoadTests
{
    [Theory]
    [InlineData("PartyOfTwo", 2)]
    [InlineData("PartyOfThree", 3)]
    [InlineData("PartyOfThree", 1)]
    [InlineData("Custom", 1)]
    [InlineData("Custom", 3)]
    public void Who_was_declined_is_invited_back_and_goes_over_into_the_others_room(string room, int mode)
    {
        Peer bob = _game.Server.Join("Bob");
        _player.Click("BattleBtn");
        _player.Click($"Rooms/{room}");
        if (room == "Custom")
        {
            // What he has planned for his own room is no business of the other's.
            _player.Click("Team2/Side/Add");
            _player.Click("Positions/C");
        }

        Invite(0, bob, reply: 0);
        _player.See("Row0/Refused");
        bob.Drain();
        bob.Tell("MatchInviteFriend", $"fuid={Uid}&mode={mode}");
        _player.Click("Buttons/Refuse");
        _game.Settle();
        Assert.Contains((int)PushKey.FriendReply, bob.Drain());
        _game.Server.Clock.Advance(TimeSpan.FromSeconds(5));
        bob.Tell("MatchInviteFriend", $"fuid={Uid}&mode={mode}");
        _player.Click("Buttons/Agree");
        SeeWords("Waiting for the leader to start...");
        _game.Game.Play(5);
        _game.Settle();
        Party party = _game.Server.Peek(world => world.Players.Find(bob.Uid)!.Party)!;
        Assert.Equal((2, 0), (party.Members.Count, party.Computers.Count));
        Assert.Equal(["Ann", "Bob"], Manager.GetTeamFriendList!.Select(member => member.name).Order());

        _player.Press(Key.Escape);
        _game.Settle();
        Assert.Equal([bob.Uid], party.Members.Select(member => member.Uid));
    }

    [Fact]
    public void Who_has_to_wait_before_he_invites_or_queues_again_reads_for_how_long()
    {
        (Peer bob, Peer cat) = (_game.Server.Join("Bob"), _game.Server.Join("Cat"));
        for (int room = 1; room <= 3; room++)
        {
            foreach (string step in (string[])["StartMatching", "MatchingReady"])
            {
                Array.ForEach([bob, cat], peer => peer.Tell(step, $"type=1&index={room}"));
            }

            bob.Tell("ResetMatchStatus", "status=1");
        }

        cat.HangUp();
        bob.Drain();
        _player.Click("BattleBtn");
        _player.Click("Rooms/PartyOfTwo");
        Invite(0, bob, reply: 0);
        _player.Click("Row0/Invite");
        SeeWords("That player wants no invitations now. Try again in 5 seconds.");
        _game.Server.Clock.Advance(TimeSpan.FromSeconds(5));
        Invite(0, bob, reply: 1);
        _player.WaitFor(() => Manager.GetTeamFriendNum() == 2);
        _player.Click("TeamReady/Start");
        SeeWords("Whoever leaves match after match has to wait, and his party too. Time left: 00:50");
        _player.Click("Buttons/Ok");
        _game.Server.Clock.Advance(TimeSpan.FromMinutes(1));
        _player.Click("TeamReady/Start");
        _player.See("MatchModePanel/Body");
    }

    [Fact]
    public void Two_who_invite_each_other_at_once_meet_and_no_question_is_left()
    {
        Peer bob = _game.Server.Join("Bob");
        _player.Click("BattleBtn");
        _player.Click("Rooms/PartyOfTwo");
        _player.Click("Row0/Invite");
        _game.Settle();
        bob.Tell("MatchInviteFriend", $"fuid={Uid}&mode=2");
        _player.See("Buttons/Agree");
        bob.Tell("ReplyMatchInvite", $"reply=1&teamid={bob.Await(PushKey.FriendInvitePop).Number("teamid")}");
        _player.WaitFor(() => Player.Seen("Buttons/Agree") is null, "the question to go");

        // The other's was for three; the room is still one for two.
        _player.Click("TeamReady/Start");
        _player.See("MatchModePanel/Body");
        Assert.Equal(QueueKind.TwoOnTwo, bob.Await(PushKey.WaitMatch).Number("type"));
        SeeWords("After 5 s the computer takes the free places.");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_follows_a_match_or_a_friend_leaves_the_buttons_editor_and_is_no_longer_asked_what_he_was_asked_before(
        bool isMatch)
    {
        Peer bob = _game.Server.Join("Bob");
        if (isMatch)
        {
            _player.Click("BattleBtn");
            _player.Click("Queues/One");
            _player.WaitFor(() => CommonData.IsMathching);
        }

        _player.Click("Right/Settings");
        _player.Click("Buttons/Layout");
        _player.See("Tools/Commands/Save");
        KoPOPWindowUI.instance.ShowOkCancel("Quit the game?", null, "QuitGame", "");
        if (isMatch)
        {
            bob.Tell("StartMatching", "type=1");
            bob.Tell("MatchingReady", $"type=1&index={bob.Await(PushKey.Matching).Number("index")}");
            _player.Click("Accept");
            _player.Click("MatchReady/Lock");
        }
        else
        {
            bob.Tell("MatchInviteFriend", $"fuid={Uid}&mode=2");
            _player.Click("Buttons/Agree");
            SeeWords("Waiting for the leader to start...");
        }

        Assert.False(KoPOPWindowUI.instance.IsShown);
        Assert.Null(Scene.Find<CompositionSystem>());
    }

    /// <summary>
    /// The first three are the player's own doing. Each of the others comes while something else is open: what doesn't wait for
    /// long is on top at once, and both can be answered.
    /// </summary>
    [Fact]
    public void Nothing_that_comes_by_itself_is_lost_below_another_question()
    {
        Peer bob = _game.Server.Join("Bob");
        (string Name, Action Come, string Answer, bool Waits)[] all =
        [
            ("a question", () => KoPOPWindowUI.instance.ShowOkCancel("Sure?", null, "", ""), "PopWindowUI/Box/Board/Buttons/Cancel", true),
            ("a price", () => UIPopWindow.Instance.ShowOKCancel("Buy?", 5, UIPopWindow.MetalType.Coin, "", null, null),
                "UIPopWindow/Box/Board/Buttons/Cancel", true),
            ("an item", () => PopWindow2UI.instance.ShowAnnounce("Used.", "", null), "PopWindow2UI/Box/Message/Buttons/Close", true),
            ("a ban", () => Push(PushKey.InvalidMatch, new { seconds = 60 }), "InvalidMatch/Board/Buttons/Ok", true),
            ("a full party", () => Push(PushKey.ReplyInvite, new { status = 2 }), "PopWindowUI/Box/Board/Buttons/OnlyOk", true),
            ("a rematch", () => Push(PushKey.PopTeamMatch, new { name = "Bob" }), "PopWindowUI/Box/Board/Buttons/Cancel", true),
            ("an invitation", () => Push(PushKey.FriendInvitePop, new { uid = bob.Uid, name = "Bob", teamid = 99, mode = 3 }),
                "InvitePanel/Board/Buttons/Refuse", false),
            ("a match", Meet, "Match3V3Panel/Board/Buttons/Decline", false),
        ];
        foreach ((string Name, Action Come, string Answer, bool Waits) first in all)
        {
            foreach ((string Name, Action Come, string Answer, bool Waits) second in all[3..].Where(each => each != first))
            {
                first.Come();
                _player.WaitFor(() => IsFree(first.Answer), first.Name);
                second.Come();
                _game.Settle();
                _game.Game.Play(1);
                Assert.True(second.Waits || IsFree(second.Answer), $"{second.Name} is not seen over {first.Name}.");
                string top = IsFree(second.Answer) ? second.Answer : first.Answer;
                _player.Click(top);
                _player.Click(top == first.Answer ? second.Answer : first.Answer);
                _player.WaitFor(() => !IsFree(first.Answer) && !IsFree(second.Answer), "both to go");
                bob.Tell("CancelMatching");
                _game.Settle();
            }
        }

        static bool IsFree(string path) => Player.Seen(path) is { } control && Player.IsFree(control);

        void Push(PushKey key, object detail) => _server.Peek(world =>
        {
            world.Players.Find(Uid)!.Push(key, detail);
            return true;
        });

        void Meet() => _server.Peek(world =>
        {
            foreach (int uid in (int[])[Uid, bob.Uid])
            {
                world.Queues.Enter(new Ticket(QueueKind.Of(1), [world.Players.Find(uid)!], isParty: false));
            }

            return true;
        });
    }

    [Fact]
    public void A_friends_words_are_marked_wherever_one_is_in_the_lobby()
    {
        Peer bob = _game.Server.Join("Bob");
        Peer chat = EnterChat(bob);
        _game.Server.Befriend(Uid, bob.Uid);
        _player.WaitFor(() => UsersDataManager.instance.IsFriend(bob.Uid));
        _player.Click("BattleBtn");
        _player.Click("Rooms/PartyOfTwo");
        _player.WaitFor(HqChatSocket.instance.IsConnected);
        chat.Send($$"""{"uid":"{{bob.Uid}}","type":"4","account_id":"{{bob.Sid}}","fuid":"{{Uid}}","msg":"Wait for me"}""");
        _player.See("Right/Friends/Mark");
        _player.Click("Right/Friends");
        _player.See("Talk/Mark");
        _player.Click("Friend/Talk");
        SeeWords("Wait for me");
        Assert.Null(Player.Seen("Talk/Mark") ?? Player.Seen("Right/Friends/Mark"));
    }

    [Theory]
    [InlineData("Mail")]
    [InlineData("Friends")]
    [InlineData("Settings")]
    public void Who_waits_looks_around_and_keeps_his_place_and_whose_line_breaks_is_told_that_it_is_lost(string elsewhere)
    {
        _player.Click("BattleBtn");
        _player.Click("Queues/One");
        _player.See("MatchModePanel/Body");
        _player.Click($"Right/{elsewhere}");
        _game.Game.Play(1);
        if (elsewhere == "Settings")
        {
            _player.Click("Buttons/Layout");
            _player.Click("Tools/Commands/Preview");
            SeeWords("You are waiting for a match. Leave the queue first.");
            _player.Press(Key.Escape);
            _player.WaitFor(() => Scene.Find<CompositionSystem>() is null, "the editor to close");

            // Words that come while others still float are dropped.
            _game.Game.Play(1.5);
        }

        _player.Press(Key.Escape);
        _player.See("Queues/One");
        _game.Settle();
        Assert.Equal(2, StatusOnServer);

        ConnectAnew("The connection was lost. Please queue again.");
        _player.WaitFor(() => Player.Seen("MatchModePanel/Body") is null && !CommonData.IsMathching, "the clock to go");
        Assert.Equal(1, StatusOnServer);
        _player.Click("Queues/Three");
        _player.See("MatchModePanel/Body");
        _game.Settle();
        Assert.Equal(2, StatusOnServer);
    }

    /// <summary>His party goes with his line, unless the server hears of a new one first.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whose_line_breaks_while_his_party_waits_can_go_on_alone(bool isNoticed)
    {
        Peer bob = _game.Server.Join("Bob");
        _player.Click("BattleBtn");
        _player.Click("Rooms/PartyOfTwo");
        Invite(0, bob, reply: 1);
        _player.See("Seat1/Info/Kick");
        _player.Click("TeamReady/Start");
        _player.See("MatchModePanel/Body");
        if (isNoticed)
        {
            ConnectAnew("The connection was lost. Please queue again.");
        }
        else
        {
            ConnectUnnoticed();
            SeeWords("The connection was lost. Please queue again.");
            _player.See("Seat1/Info/Kick");
            _player.Click("Frame/Back");
        }

        _player.Click("Queues/One");
        _player.See("MatchModePanel/Body");
        _game.Settle();
        Assert.Equal(2, StatusOnServer);
        Assert.Contains((int)PushKey.TeamCancel, bob.Drain());
    }

    [Fact]
    public void Who_leaves_his_party_over_a_dead_line_has_left_it_once_he_is_connected_again()
    {
        Peer bob = _game.Server.Join("Bob");
        _player.Click("BattleBtn");
        _player.Click("Rooms/PartyOfTwo");
        Invite(0, bob, reply: 1);
        _player.See("Seat1/Info/Kick");
        _game.Settle();

        // What is sent now never arrives.
        _player.See("Frame/Back").Get<Touchable>()!.Click();
        HqFuncSocket.instance.ForgetTraffic();
        _player.See("Queues/One");
        Assert.NotNull(_game.Server.Peek(world => world.Players.Find(Uid)?.Party));

        ConnectUnnoticed();
        _player.WaitFor(HqFuncSocket.instance.IsConnected);
        _game.Settle();
        Assert.Null(_game.Server.Peek(world => world.Players.Find(Uid)?.Party));
        bob.Tell("StartMatching", "type=1");
        bob.Await(PushKey.WaitMatch);
    }

    [Fact]
    public void Whose_line_breaks_over_a_match_that_was_found_is_told_and_whose_breaks_at_its_gate_still_gets_in()
    {
        Peer bob = _game.Server.Join("Bob");
        _player.Click("BattleBtn");
        _player.Click("Queues/One");
        _player.WaitFor(() => CommonData.IsMathching);
        bob.Tell("StartMatching", "type=1");
        _player.See("Buttons/Accept");
        ConnectAnew("The connection was lost. Please queue again.");
        _player.WaitFor(() => Player.Seen("Buttons/Accept") is null, "the window to go");
        bob.Tell("CancelMatching");
        bob.Drain();
        _player.Click("Frame/Back");

        string room = Meet("One", 1, bob);
        _player.Click("MatchReady/Lock");
        _game.Settle();
        bob.Tell("GameReady", room);
        bob.Await(PushKey.CreateGameRoomSuccess);
        ConnectAnew();
        _player.WaitFor(() => Scene.Active.Name != "gameMain", "the court");
    }

    [Fact]
    public void Who_is_alone_in_a_custom_room_finds_it_as_he_has_laid_it_out()
    {
        _player.Click("BattleBtn");
        _player.Click("Rooms/Custom");
        _player.Click("Team2/Seat4");
        _player.Click("Team1/Side/Add");
        _player.Click("Positions/PG");
        List<string> before = Seated();
        Assert.Equal(("AI-Point guard", "Ann"), (before[0], before[4]));
        _player.Click("Right/Mail");
        _game.Game.Play(1);
        _player.Press(Key.Escape);
        _player.See("Team2/Seat4");
        Assert.Equal(before, Seated());

        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gametempgomain", "gameTempGoMain");
        _game.Game.Play(1);
        _player.See("Team2/Seat4");
        Assert.Equal(before, Seated());
    }

    [Fact]
    public void A_match_that_ends_while_the_line_is_down_leaves_nobody_playing_and_is_paid()
    {
        BeginDuel();
        _game.Settle();
        _server.Stop();
        End(own: 1, other: 0);
        SeeWords("The server cannot be reached. Try again?");
        _server.Restart();
        _player.Click("Buttons/Ok");
        _player.WaitFor(HqFuncSocket.instance.IsConnected);
        _player.Click("Scores/Next");
        _game.Settle();
        Assert.Equal(1, StatusOnServer);
        _player.Click("Late/Retry");
        _player.See("Progress/Earned");
        _game.Settle();
        Assert.Equal((1, 1320), (StatusOnServer, Stored.Coin));
    }

    private static MatchManager Manager => MatchManager.instance;

    private int StatusOnServer => _server.Peek(world => world.Players.Find(Uid)?.Status ?? 0);
}
