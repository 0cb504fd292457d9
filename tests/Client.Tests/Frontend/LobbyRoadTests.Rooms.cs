/*
 * Plays the rooms before a match from both sides: _player clicks through the real screens, while a
 * Peer speaks to the server directly, acting with Tell and reading what is pushed to him with
 * Await or Drain. Most steps therefore check a screen, a push or the server's world in turn. Meet
 * brings both players into a ready room and Invite carries an invitation to its answer, and both
 * leave the client ready for the next click. The order of the two sides' messages often decides
 * the outcome, so waits between them should not be dropped.
 */
using System.Text.Json.Nodes;
using BackEnd;
using Sideline;
using static ZanraLobby2Game;

/// <content>The ready room, the party room and the custom room, with other players.</content>
public sealed partial class LobbyRoadTests
{
    /// <summary>
    /// Follows one pick from the screen to the rival and back, then lets the match fail after the
    /// player has left the ready room for another screen. The message and the way back to the
    /// queues have to work from there too.
    /// </summary>
    [Fact]
    public void Who_has_picked_and_is_ready_waits_for_the_other_and_is_told_if_no_court_opens()
    {
        Peer bob = _game.Server.Join("Bob");
        string room = Meet("One", 1, bob);

        // He begins as who stands in the lobby, not as whom he has got last.
        AwaitPick(2);
        _player.Click("Cells/Cell2");

        // That one is not his.
        _player.Click("Cells/Cell1");
        AwaitPick(_player.See("Cells/Cell1").Get<PlayerCard>()!.Bust.Model);
        // Bob's remaining pushes are of one kind, MatchingReady, so no further pick has reached
        // him beyond those that AwaitPick has read.
        Assert.Equal([(int)PushKey.MatchingReady], bob.Drain().Distinct());

        _player.Click("MatchReady/Lock");
        _player.See("Own/Seat0/Ready");
        SeeWords("Waiting for the others...");
        _player.Click("Frame/Back");
        _player.See("Buttons/Cancel");
        // The puppet has to be broken before Bob reports ready. His is the last answer missing,
        // and with it the server tries to open the court.
        _game.Server.BreakPuppet();
        bob.Tell("GameReady", room);
        SeeWords("The server could not open a court. The match is off.");
        _player.Click("Queues/One");
        _player.See("MatchModePanel/Body");

        // Checks a pick at both ends: the model in the player's only seat, and the playerid in the
        // push that Bob gets. The screen alone would not prove that the server has passed it on.
        void AwaitPick(int character)
        {
            _player.WaitFor(() => Models("Own").SequenceEqual([(uint)character]));
            Assert.Equal(character, bob.Await(PushKey.SelectPlayer1v1).Items("player_list")[0].Number("playerid"));
        }
    }

    /// <summary>
    /// Gives both players the same look with different bonuses, so that a sheet which used the
    /// wrong player's bonus would show other numbers. The attribute in the table counts from one
    /// and the list from zero: attribute 2 is bonuses[1], and Bob's 3 is bonuses[2].
    /// </summary>
    [Fact]
    public void The_ready_room_counts_what_the_worn_look_of_either_player_adds()
    {
        Peer bob = _game.Server.Join("Bob");
        foreach ((int uid, int bonus) in ((int, int)[])[(Uid, 2), (bob.Uid, 3)])
        {
            // The grant has to come first, since the UPDATE of skins only changes rows that are
            // there already.
            _game.Server.Peek(world => world.Bank.Grant(uid, "skin:1102"));
            _game.Server.Execute($"UPDATE skins SET attribute = {bonus} WHERE uid = {uid}");
            _game.Server.Execute($"UPDATE characters SET skin = 1102 WHERE uid = {uid} AND id = 2");
        }

        // The rows were changed directly in the database, so the client has to read its data again
        // before the match is made.
        LookAnew();
        // Meet runs while the argument is being built, so the match stands before Bob picks. The
        // text becomes the room's pair followed by "&playerid=2". Look 1102 then shows as model
        // 102.
        bob.Tell("SelectPlayer", $"{Meet("One", 1, bob)}&playerid=2");
        _player.WaitFor(() => Models("Rivals").SequenceEqual([102u]));
        List<SkinAddAttributeData> bonuses = CharacterDataManager.instance.GetSkinDataByID(1102)!.skinAddAttributeList;
        AssertShown(bonuses[1]);
        _player.Click("Rivals/Seat0");
        AssertShown(bonuses[2]);

        // Reckons the five ratings at level 1 with the given bonus and compares them, as whole
        // numbers joined by spaces, with what the sheet shows.
        void AssertShown(SkinAddAttributeData bonus)
        {
            StatData counted = HeroDataManager.RatingsOf(2, level: 1, bonus);
            Assert.Equal(
                $"{counted.middle:0} {counted.threepoint:0} {counted.dribble:0} {counted.pass:0} {counted.steal:0}",
                string.Join(' ', ((string[])["Middle", "Three", "Dribble", "Pass", "Steal"]).Select(
                    rating => Read($"Sheet/Bars/{rating}/Number"))));
        }
    }

    /// <summary>
    /// Two people queue for three against three, and the server fills the other seats once its
    /// clock has moved on. The warning on leaving depends on whether another person is still in the
    /// match, so it has to change while it is open.
    /// </summary>
    [Fact]
    public void Whose_rival_leaves_a_match_that_the_computer_has_completed_sees_the_computer_in_his_place()
    {
        Peer bob = _game.Server.Join("Bob");
        _player.Click("BattleBtn");
        _player.Click("Queues/Three");
        _player.WaitFor(() => CommonData.IsMathching);
        bob.Tell("StartMatching", "type=3");
        // The server's clock moves only when told to here, and both have to be in the queue before
        // the fifteen seconds pass.
        _game.Server.Clock.Advance(TimeSpan.FromSeconds(15));
        _player.See("MatchReady/Lock");
        SeeWords("Bob");
        _player.Click("Frame/Back");
        SeeWords("If you leave now, the others play on, and the computer takes your place. Leave?");
        bob.Tell("CancelMatching");
        SeeWords("Bob left. The computer plays on instead.");
        Assert.DoesNotContain("Bob", Player.Words);

        // The question has become another.
        SeeWords("If you leave now, the match is off. Leave?");
        _player.Click("Buttons/Cancel");
        _player.Click("MatchReady/Lock");
        _player.See("Own/Seat0/Ready");
    }

    /// <summary>
    /// Bob queues first and gets the home side, so the player is away. Meet cannot be used for
    /// this, because it puts the player into the queue first.
    /// </summary>
    [Fact]
    public void Who_will_play_for_the_away_team_picks_in_its_colour()
    {
        Peer bob = _game.Server.Join("Bob");
        bob.Tell("StartMatching", "type=1");
        // Waits until the server has Bob in its queue. Without it the player's request could
        // arrive first and turn the sides round.
        bob.Await(PushKey.WaitMatch);
        _player.Click("BattleBtn");
        _player.Click("Queues/One");
        bob.Tell("MatchingReady", $"index={bob.Await(PushKey.Matching).Number("index")}");
        _player.Click("Accept");
        _player.See("Own/Seat0");
        _player.WaitFor(() => Models("Own").Any(model => model != 0));
        // The player's own card stands under Own although he is away, so the colour has to come
        // from the side and not from the place on the screen.
        Assert.Equal(
            ("card-away", "card-home"), (_player.See("Own/Seat0").Get<Panel>()?.Style, _player.See("Rivals/Seat0").Get<Panel>()?.Style));
    }

    /// <summary>
    /// Changes one mate in a match of captains and follows the line-up into the match data that the
    /// game starts from. Bob is ready from the beginning, so the player's own Lock is the last step
    /// before the match opens.
    /// </summary>
    [Fact]
    public void A_captain_picks_his_team_and_takes_it_to_the_address_that_he_is_given()
    {
        Peer bob = _game.Server.Join("Bob");
        bob.Tell("GameReady", Meet("Captain", 2, bob));
        _player.Click("Own/Seat2");

        // The list begins where the present mate is seen, and the back end has drawn him.
        _game.Game.Play(0.5);
        // Takes the first choice that can be clicked and that stands in neither team. A character
        // already on show would leave the line-up as it was and prove nothing.
        PlayerChoice other = _player.See("MatchReady").GetAllInChildren<PlayerChoice>().First(
            choice => Player.IsFree(choice.Object)
                && !Models("Own").Concat(Models("Rivals")).Contains((uint)choice.Card.Bust.Model));
        uint mate = (uint)other.Card.Bust.Model;
        _player.Click($"Cells/{other.Object.Name}");
        _player.WaitFor(() => Models("Own").Last() == mate);
        // The line-up is noted before Lock, since the ready room is gone once the match loads. Own
        // comes before Rivals, the order in which the match lists its characters.
        List<uint> shown = [.. Models("Own"), .. Models("Rivals")];

        _player.Click("MatchReady/Lock");
        _player.See("Other/Card5");

        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        Assert.Equal(shown, match.characters.Select(player => player.model));
        // The first of each three is a person, with type 1 on the player's side and 2 on the
        // rival's. The four mates have type 4.
        Assert.Equal([1, 4, 4, 2, 4, 4], match.characters.Select(player => (int)player.type));
        Assert.Distinct(match.characters.Select(player => player.nickName));
        Assert.Equal((GameMode.MULTI_3ON3_AI4, PublicMatchData.Match_Room_Guid), (match.gameMode, match.networkKey));
        // The address and port are those of the puppet game, and the key has to be the one that
        // the puppet's room keeps for its first seat.
        Assert.Equal(
            ("ENET", "127.0.0.1", PuppetGame.Port, _game.Server.PuppetRoom().Items("seats")[0].Words("key")),
            (PublicGameData.InGameProtocol, Preferences.Current.Get("NewGameServerIP", ""),
                Preferences.Current.Get("NewGameServerPort", 0), PublicMatchData.My_Match_Room_Key));

        // Who is back without a result has no room to return to.
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/gametempgomain", "gameTempGoMain");
        _player.See("Queues/One");
    }

    /// <summary>
    /// The two sides of a quick phrase differ: a key such as QuickMessage_8 is sent, and each
    /// client puts its own words in place of it. Typed words cross as they are, except that a mark
    /// such as "#1" is drawn as a face.
    /// </summary>
    [Fact]
    public void What_is_said_in_the_ready_room_crosses_both_screens()
    {
        Peer bob = _game.Server.Join("Bob");
        Peer chat = EnterChat(bob);
        Meet("One", 1, bob);
        _player.WaitFor(HqChatSocket.instance.IsConnected);
        _player.Click("Strip/Quick");
        _player.Click("Grid/Phrase7");
        _player.Type("Strip/Field", "gl hf");
        _player.Click("Strip/Send");
        _player.WaitFor(() => Player.Words.Any(words => words.EndsWith("</color>: gl hf")));
        // The phrases on the screen count from zero and the keys from one, so Phrase7 goes out as
        // QuickMessage_8. The two messages must also arrive in the order in which they were sent.
        Assert.Equal(["QuickMessage_8", "gl hf"],
            [.. Enumerable.Range(0, 2).Select(_ => JsonNode.Parse(chat.Receive().Text)?.Words("msg") ?? "")]);

        chat.Send($$"""{"uid":"{{bob.Uid}}","type":"3","account_id":"{{bob.Sid}}","msg":"You too #1"}""");
        _player.WaitFor(() => Player.Words.Any(words => words.EndsWith("Bob</color>: You too [:face-laugh]")));
        chat.Send($$"""{"uid":"{{bob.Uid}}","type":"3","account_id":"{{bob.Sid}}","msg":"QuickMessage_1"}""");
        _player.WaitFor(() => Player.Words.Any(words => words.EndsWith("Bob</color>: Hello!")));
    }

    /// <summary>
    /// Takes one party through its whole life: a refusal, an acceptance, chat, the queue, sending a
    /// member out and leaving. At the end the server must hold no party for anybody, and a party of
    /// two opened afterwards must have no third seat.
    /// </summary>
    [Fact]
    public void A_party_is_filled_queued_thinned_and_left()
    {
        (Peer bob, Peer cat) = (_game.Server.Join("Bob"), _game.Server.Join("Cat"));
        _player.Click("BattleBtn");
        _player.Click("Rooms/PartyOfThree");
        // Cat refuses after six seconds of play, so the row has to take a late answer as well. Its
        // Invite button must not be back at that moment.
        Invite(1, cat, reply: 0, seconds: 6);
        _player.See("Row1/Refused");
        Assert.Null(Player.Seen("Row1/Invite"));
        Invite(0, bob, reply: 1);
        _player.See("Seat1/Info/Kick");
        // Seen gives null for what is not on the screen, so the ?? lets one assertion cover both:
        // Bob can't be invited again, and the leader has no button to send himself out.
        Assert.Null(Player.Seen("Row0/Invite") ?? Player.Seen("Seat0/Info/Kick"));
        _player.WaitFor(HqChatSocket.instance.IsConnected);
        EnterChat(bob).Send($$"""{"uid":"{{bob.Uid}}","type":"2","account_id":"{{bob.Sid}}","msg":"Ready"}""");
        _player.WaitFor(() => _player.See("Talk/Words").Get<Label>()!.Text == "Bob: Ready", "Bob's words");

        _player.Click("TeamReady/Start");
        // The way back disappears while the party is in the queue. Bob's push proves that the
        // whole party was queued and not the leader alone.
        _player.WaitFor(() => Player.Seen("Frame/Back") is null);
        Assert.Equal(QueueKind.ThreeOnThree, bob.Await(PushKey.WaitMatch).Number("type"));
        _player.Click("Body/Cancel");
        _player.Click("Seat1/Info/Kick");
        _player.See("Seat1/Empty");
        _player.Click("Frame/Back");
        _game.Settle();
        Assert.IsType<Ko_GameRookieModeContext>(UIContextMgr.GetCurrentUIContext());
        Assert.True(_game.Server.Peek(world => world.Players.All.All(player => player.Party is null)));

        _player.Click("Rooms/PartyOfTwo");
        _player.Click("TeamReady/Start");
        _player.See("MatchModePanel/Body");
        Assert.Null(Player.Seen("Seats/Seat2"));
    }

    /// <summary>
    /// The kind of match has to survive four ways of starting: alone, with a guest, and as the one
    /// who is left after the leader has gone, while a plain party opened afterwards must not
    /// inherit it. The mark is the field that carries the kind in an invitation, both in the one
    /// that Bob gets and in the one that he sends.
    /// </summary>
    [Theory]
    [InlineData("JoyBtn", "PartyOfClones", "is_clone", QueueKind.Clones, "Clones", "a match of clones")]
    [InlineData("BattleBtn", "PartyForLeague", "is_region", QueueKind.RegionalLeague, "Regional league", "the regional league")]
    public void A_party_for_a_special_match_stays_one_whoever_leads_it(
        string door, string room, string mark, int queue, string name, string words)
    {
        Peer bob = OpenClubs();
        // Clicking waits until the client has learnt of a level above one, which reaches it some
        // time after the clubs have been opened.
        _player.WaitFor(() => User.level > 1, "his level");
        _player.Click(door);
        _player.Click($"Rooms/{room}");
        _player.Click("TeamReady/Start");
        AwaitQueue("Ann, who has invited nobody,");
        _player.Click("Body/Cancel");
        _player.Click("Row0/Invite");
        _game.Settle();
        JsonNode invitation = bob.Await(PushKey.FriendInvitePop);
        Assert.Equal(1, invitation.Number(mark));
        bob.Tell("ReplyMatchInvite", $"reply=1&teamid={invitation.Number("teamid")}");
        _player.See("Seat1/Info/Kick");
        _player.Click("TeamReady/Start");
        AwaitQueue("the party");
        _player.See("MatchModePanel/Body");
        Assert.Contains(name, Player.Words);
        _player.Click("Body/Cancel");
        _player.Click("Frame/Back");
        _player.See($"Rooms/{room}");
        _game.Settle();

        _game.Server.Clock.Advance(TimeSpan.FromSeconds(5));
        bob.Tell("MatchInviteFriend", $"fuid={Uid}&mode=2&{mark}=1");
        SeeWords($"Bob invites you to {words}.");
        _player.Click("Buttons/Agree");
        SeeWords("Waiting for the leader to start...");
        // Bob leads this party. With him gone the player can press Start himself, and the queue
        // must still be the special one.
        bob.Tell("ExitRankTeam");
        _player.Click("TeamReady/Start");
        AwaitQueue("who is left");
        _player.Click("Body/Cancel");
        _player.Click("Frame/Back");

        // Nothing of it goes along into a party for the plain match.
        _player.Click("Frame/Back");
        _player.Click("BattleBtn");
        _player.Click("Rooms/PartyOfThree");
        SeeWords("PARTY 3 V 3");
        _player.Click("TeamReady/Start");
        AwaitQueue("the plain party", QueueKind.ThreeOnThree);

        // Asks the server for the kind of the player's ticket, not the screen. Without a second
        // argument it expects the queue of the test case; the plain party passes its own. The name
        // only serves the description of the wait.
        void AwaitQueue(string who, int? other = null) => _player.WaitFor(
            () => _game.Server.Peek(world => world.Players.Find(Uid)?.Ticket?.Kind.Type) == (other ?? queue),
            $"{who} in queue {other ?? queue}");
    }

    /// <summary>
    /// Seats 0 to 2 belong to the first team and 3 to 5 to the second. The host moves to seat 4,
    /// fills the first team with the computer's players, and gives seat 0 to Bob, so that each
    /// later swap is between seats 0 and 4.
    /// </summary>
    [Fact]
    public void The_host_of_a_custom_room_moves_invites_swaps_and_starts()
    {
        const string Asked = "You have asked to swap seats. Wait for the answer.";
        Peer bob = _game.Server.Join("Bob");
        _player.Click("BattleBtn");
        _player.Click("Rooms/Custom");
        _player.Click("Team2/Seat4");
        foreach (string position in (string[])["C", "PF", "SF"])
        {
            _player.Click("Team1/Side/Add");
            _player.Click($"Positions/{position}");
        }

        Assert.Superset(new HashSet<string> { "AI-Centre", "AI-Power forward" }, Player.Words.ToHashSet());
        // Three computer players fill the first team, so no more can be added until one is sent
        // out.
        Assert.False(_player.See("Team1/Side/Add").Get<Button>()?.Interactable);
        _player.Click("Seat0/Info/Kick");
        _player.See("Seat0/Empty");
        _player.Click("People/Club");
        SeeWords("0/0");
        _player.Click("People/Friends");
        Invite(0, bob, reply: 1);
        _player.See("Ko_GameCustomMode/Start");
        _player.WaitFor(() => Seated().Contains("AI-Small forward"), "the computer's players");
        Assert.Equal(["Bob", "AI-Power forward", "AI-Small forward", "", "Ann", ""], Seated());
        _game.Settle();
        // The server keeps the computer's players by seat. Seat 0 is no longer among them, because
        // the centre was sent out and Bob sits there.
        Assert.Equal([1, 2], _game.Server.Peek(world => world.Players.Find(bob.Uid)?.Party?.Computers.Keys));

        _player.Click("Team1/Seat0");
        SeeWords(Asked);
        // The message has to go before the second click, or the next SeeWords would be met by the
        // old one and not by a new answer.
        _player.WaitFor(() => !Player.Words.Contains(Asked), "the words to go");
        _player.Click("Team1/Seat0");
        SeeWords(Asked);
        bob.Tell("CancelChangeTeamPos", $"pos={bob.Await(PushKey.ExchangeApply).Number("pos")}");
        // A value of -1 means that no request of the player's is open. Only then does Bob ask in
        // turn, so the two requests do not cross.
        _player.WaitFor(() => Ko_GameCustomMode.instance?.invitePos == -1);
        bob.Tell("ExchangeTeamPosApply", "pos=4");
        _player.Click("Buttons/Refuse");
        _game.Settle();
        bob.Await(PushKey.CancelExchangePos);

        // He has fifteen seconds for that, whatever else he is being asked.
        KoPOPWindowUI.instance.ShowOkCancel("Sure?", null, "", "");
        bob.Tell("ExchangeTeamPosApply", "pos=4");
        SeeWords("00:14");
        _player.Click("Buttons/Agree");
        _player.Click("PopWindowUI/Box/Board/Buttons/Cancel");
        // Only the two people change places, 0 for 4. The other seats are left open in the pattern
        // because the swap does not concern them.
        _player.WaitFor(() => Seated() is ["Ann", _, _, _, "Bob", _]);

        _player.Click("Ko_GameCustomMode/Start");
        _player.See("MatchReady/Lock");
        // Bob's leaving ends the match and brings the room back, which the next click on a seat
        // relies on. Once he is sent out, the room can't be started.
        bob.Tell("CancelMatching");
        _player.Click("Seat4/Info/Kick");
        _player.See("Seat4/Empty");
        Assert.Null(Player.Seen("Ko_GameCustomMode/Start"));
        _player.Press(Key.Escape);
        _player.See("Queues/One");
        Assert.Equal(0, PublicGameData.teamId);
    }

    /// <summary>
    /// The text has been typed but not sent when the party's tab disappears. The field must be
    /// emptied with it, or the next Send would carry the words to whichever channel is open then.
    /// </summary>
    [Fact]
    public void What_is_being_written_to_a_party_goes_to_nobody_else_when_the_writer_is_sent_out()
    {
        Peer bob = _game.Server.Join("Bob");
        bob.Tell("MatchInviteFriend", $"fuid={Uid}&mode=2");
        _player.Click("Buttons/Agree");
        SeeWords("Waiting for the leader to start...");
        _player.Click("Talk/Chat");
        _player.See("Tabs/Party/On");
        _player.Type("Strip/Field", "Between us: Cat is");
        bob.Tell("KickOutTeamMember", $"teamid={PublicGameData.teamId}&pos=1");
        _player.WaitFor(() => Player.Seen("Tabs/Party") is null, "the party's tab to go");
        Assert.Equal("", _player.See("Strip/Field").Get<InputField>()?.Text);
        _game.Settle();
    }

    /// <summary>
    /// Row0 stands for different people under Friends and under Club, so the mark has to follow the
    /// person. Switching the list while an invitation is open shows whether it does.
    /// </summary>
    [Fact]
    public void An_invitation_marks_whom_it_was_for_and_not_the_club_mate_who_has_his_row_next()
    {
        Peer cat = _game.Server.Join("Cat");
        _game.Server.Join("Bob");
        _game.Server.FoundClub("Night Owls", cat);
        // Copies the founder's row under the player's id, which works as one insert because Cat is
        // the only member so far. With Cat offline the club then counts "0/1": one other member,
        // none of them there.
        _game.Server.Execute($"INSERT INTO club_members SELECT {Uid}, club, 3, joined FROM club_members");
        cat.HangUp();
        _player.Click("BattleBtn");
        _player.Click("Rooms/Custom");
        _player.Click("Row0/Invite");
        _player.See("Row0/Asked");
        _player.Click("People/Club");
        SeeWords("0/1");
        Assert.Null(Player.Seen("Row0/Asked"));
    }

    /// <summary>
    /// The tag is added after the screen has been opened, so the check has to happen on the press.
    /// The player must not end up in a queue.
    /// </summary>
    [Fact]
    public void Duels_of_one_position_can_be_closed()
    {
        OpenClubs();
        _player.Click("JoyBtn");
        CommonData.FunTag.Add((int)FunTag.Joy_Profession);
        _player.Click("Queues/PG");
        SeeWords("This is not open yet.");
        Assert.False(CommonData.IsMathching);
    }

    /// <summary>
    /// Watches Bob's match once from a party as a friend and once from a custom room as a club
    /// mate. When the match breaks off, the player has to be back in the room that he came from,
    /// with the watching mode switched off.
    /// </summary>
    [Theory]
    [InlineData("PartyOfTwo", "Friends", "TeamReady/Start")]
    [InlineData("Custom", "Club", "Ko_GameCustomMode/Leave")]
    public void A_friend_or_a_club_mate_who_plays_can_be_watched_from_the_room(string room, string tab, string back)
    {
        Peer bob = _game.Server.Picked(1, 2)[1];
        if (tab == "Club")
        {
            _game.Server.FoundClub("Night Owls", bob);
            _game.Server.Execute($"INSERT INTO club_members SELECT {Uid}, club, 3, joined FROM club_members");
        }
        else
        {
            _game.Server.Befriend(Uid, bob.Uid);
        }

        // Bob's room has to exist before the list is opened, since the button to watch depends on
        // his being in a match.
        bob.Await(PushKey.CreateGameRoomSuccess);
        _player.Click("BattleBtn");
        _player.Click($"Rooms/{room}");
        if (tab == "Club")
        {
            _player.Click("People/Club");
        }

        _player.Click("Row0/Watch");
        _player.WaitFor(() => Zanra.GameManager.Instance != null);
        // The puppet hears who comes, with which key, and whom he wants to watch, in this order.
        Assert.Equal(
            $"{UsersDataManager.instance.playUserData.uid} {PublicMatchData.My_Match_Room_Key} {bob.Uid}",
            _game.Server.HeardByPuppet());
        Assert.Equal((true, bob.Uid), (PublicMatchData.Watch_Mode, PublicMatchData.watch_uid));

        _game.Server.KillPuppet();
        _player.Click("Buttons/OnlyOk");
        _player.See(back);
        Assert.False(PublicMatchData.Watch_Mode);
    }

    /// <summary>
    /// Here Bob is the host, so the player sees the room without the host's buttons. Bob sits in
    /// seat 1 and the player is placed in 3, the first seat of the other team; he then moves to 5,
    /// which is why Bob sends out pos=5.
    /// </summary>
    [Fact]
    public void The_guest_of_a_custom_room_sees_the_same_room_and_hears_when_he_is_sent_out()
    {
        Peer bob = _game.Server.Join("Bob");
        bob.Tell("MatchInviteFriend", $"fuid={UsersDataManager.instance.playUserData.uid}&mode=1&pos=1");
        _player.Click("Agree");
        SeeWords("Waiting for the leader to start...");
        Assert.Equal(["", "Bob", "", "Ann", "", ""], Seated());
        Assert.Null(Player.Seen("Info/Kick") ?? Player.Seen("TeamReady"));
        _player.Click("Team2/Seat5");
        _player.See("Seat5/Info");
        Assert.Null(Player.Seen("TeamControl/Switch"));
        bob.Tell("SetTeamControl", "on=1");
        SeeWords("Each leads a team of three");
        // The switch appears for the guest once the host has turned it on, but only to be read.
        Assert.False(_player.See("TeamControl/Switch").Get<Touchable>()!.Interactable);

        bob.Tell("KickOutTeamMember", "pos=5");
        SeeWords("You were sent out of the room.");
        Assert.IsType<ZanraGame_MainContext>(UIContextMgr.GetCurrentUIContext());
    }

    /// <summary>
    /// Gives the names by seat, with "" for an empty one, and an empty list while no custom room is
    /// open. It can therefore be asked repeatedly in a wait.
    /// </summary>
    private static List<string> Seated()
        => Ko_GameCustomMode.instance?.matchSlots.ConvertAll(seat => seat.GetData()?.name ?? "") ?? [];

    /// <summary>
    /// Compares with whole texts on the screen, so a part of a sentence is not enough.
    /// </summary>
    private void SeeWords(string words) => _player.WaitFor(() => Player.Words.Contains(words), words);

    /// <summary>
    /// Queues by a poster, and confirms a match with another who does the same. Returns the room's pair.
    /// </summary>
    private string Meet(string poster, int queue, Peer other)
    {
        _player.Click("BattleBtn");
        _player.Click($"Queues/{poster}");
        // The player has to be in the queue before the other joins it; that makes him the first of
        // the two.
        _player.WaitFor(() => CommonData.IsMathching);
        other.Tell("StartMatching", $"type={queue}");
        // The name of the match's number depends on the queue, so it is taken from QueueKind. The
        // pair, such as "index=7", can go into later messages as it is.
        string key = QueueKind.Of(queue).IndexKey;
        string room = $"{key}={other.Await(PushKey.Matching).Number(key)}";
        other.Tell("MatchingReady", room);
        // Throws away the pushes from the matching, so that a later Await or Drain begins with
        // what the test itself causes.
        other.Drain();
        _player.Click("Accept");
        _player.See("MatchReady/Lock");
        _game.Game.Play(0.5);
        return room;
    }

    /// <summary>
    /// Invites from the given row and answers as the friend, 1 to accept and 0 to refuse. The
    /// team's number is read from the pushed invitation, so it has to have arrived, and the given
    /// seconds of play pass before the answer.
    /// </summary>
    private void Invite(int row, Peer friend, int reply, int seconds = 0)
    {
        _player.Click($"Row{row}/Invite");
        _game.Settle();
        _game.Game.Play(seconds);
        friend.Tell(
            "ReplyMatchInvite", $"reply={reply}&teamid={friend.Await(PushKey.FriendInvitePop).Number("teamid")}");
    }
}
