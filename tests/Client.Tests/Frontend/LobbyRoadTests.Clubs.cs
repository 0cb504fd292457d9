using System.Text.Json.Nodes;
using BackEnd;
using Sideline;

/// <content>Clubs.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Who_founds_a_club_lets_others_in_talks_to_them_and_invites_them()
    {
        Peer bob = OpenClubs();
        _player.Click("LeftUIGroup/ClubBtn");

        // There is none to be found, and no page of others either.
        _player.Type("Search/Field", "Owls");
        _player.Click("Search/Go");
        _player.Click("Search/Others");
        _player.WaitFor(() => Player.Seen("Search/Others") is null, "all clubs");
        _player.Click("GameClubNew/Found");
        _player.Type("Body/Name", "Night Owls");
        _player.Click("Buttons/Found");
        _player.See("Home/Leave");
        SeeWords("Night Owls");
        _game.Settle();

        // He is in another screen when somebody asks, and sees the mark on the way back.
        int club = _server.Peek(world => world.Clubs.Of(Uid)!.Club);
        _server.Execute($"UPDATE clubs SET status = 2");
        _player.Click("Frame/Back");
        bob.Ask("ApplyGuild", $"guild_id={club}");
        _player.See("ClubBtn/Mark");
        _player.Click("LeftUIGroup/ClubBtn");
        _player.Click("Tabs/Wishes");
        _player.Click("Answers/Accept");
        Assert.Equal(1, bob.AwaitElement((int)PushKey.GuildNotice).Number("type"));
        Assert.Equal(2, bob.Ask("GetGuildInfo").Number("memembers"));
        _game.Settle();

        Peer chat = EnterChat(bob);
        _player.WaitFor(HqChatSocket.instance.IsConnected);
        chat.Send($$"""{"uid":"{{bob.Uid}}","type":"5","account_id":"{{bob.Sid}}","msg":"Thanks for having me"}""");
        _player.Click("Home/Talk");
        SeeWords("Thanks for having me");
        _player.Type("Strip/Field", "Saturday at eight");
        _player.Click("Strip/Send");
        Assert.Equal("Saturday at eight", JsonNode.Parse(chat.Receive().Text)!.Words("msg"));
        _player.Click("Window/Close");
        _player.Click("Frame/Back");
        _player.WaitFor(() => Player.Seen("ClubBtn/Mark") is null, "the mark to go");

        chat.Send($$"""{"uid":"{{bob.Uid}}","type":"5","account_id":"{{bob.Sid}}","msg":"Who brings water?"}""");
        _player.See("ChatInfo/ClubMark");
        _player.Click("MoveUI/ChatInfo");
        _player.See("Tabs/Club/On");
        _player.Click("Window/Close");
        Assert.Null(Player.Seen("ChatInfo/ClubMark"));

        // As during a match.
        _player.WaitFor(() => Player.Seen("Tabs/Club") is null, "the window to close");
        HqChatSocket.CloseIfOpen();
        chat.Send($$"""{"uid":"{{bob.Uid}}","type":"5","account_id":"{{bob.Sid}}","msg":"Who plays tonight?"}""");
        chat.Send($$"""{"uid":"{{bob.Uid}}","account_id":"{{bob.Sid}}"}""");
        chat.Receive();
        HqChatSocket.instance.ChatInit();
        _player.See("ChatInfo/ClubMark");
        SeeWords("Bob: Who plays tonight?");

        _player.Click("BattleBtn");
        _player.Click("Rooms/Custom");
        _player.Click("People/Club");
        bob.Drain();
        _player.Click("Row0/Invite");
        Assert.Equal("Ann", bob.Await(PushKey.FriendInvitePop).Words("name"));
    }

    [Fact]
    public void Who_is_let_in_is_in_without_asking_and_who_is_put_out_has_no_club_no_lines_and_no_dead_window()
    {
        Peer bob = OpenClubs();
        int club = _server.FoundClub("Night Owls", bob);
        _player.Click("LeftUIGroup/ClubBtn");
        _player.Click("Card/Ask");
        _player.See("Card/Withdraw");

        // Turned down, he can ask again without leaving the screen.
        bob.Ask("ReplyGuildApply", "reply=2");
        _player.Click("Card/Ask");
        _player.See("Card/Withdraw");
        _game.Game.Play(2);
        bob.Ask("ReplyGuildApply", "reply=1");
        SeeWords("You are now a member of Night Owls.");
        _player.See("Home/Leave");
        _game.Settle();

        bob.Ask("ChangeMemberPower", $"memberid={Uid}&type=1");
        _player.Click("Cell1/Office");
        _player.See("Offices/Out");
        bob.Ask("ExitGuild");
        _player.WaitFor(() => Player.Seen("Offices/Out") is null, "the window about Bob to close");
        _player.Click("Notice/Edit");
        _player.Type("Window/Field", "We meet at n");

        // News of others don't touch what he writes.
        Peer cat = _server.Join("Cat");
        _server.Execute($"UPDATE clubs SET status = 1; UPDATE accounts SET exp = 1000");
        cat.Ask("ApplyGuild", $"guild_id={club}");
        _game.Settle();
        Assert.Equal("We meet at n", _player.See("Window/Field").Get<InputField>()?.Text);

        _server.Execute($"UPDATE club_members SET power = 4 - power WHERE uid IN ({Uid}, {cat.Uid})");
        cat.Ask("ChangeMemberPower", $"memberid={Uid}&type=0");
        _player.WaitFor(() => Player.Seen("Window/Field") is null, "the editor to close");
        _player.See("GameClubNew/Found");
        Assert.Null(Player.Seen("Home/Leave"));
        Assert.Empty(ChatLog.LinesOf(Conversation.Club));
        _game.Settle();
    }

    [Fact]
    public void What_is_being_written_to_the_club_goes_to_nobody_else_when_the_writer_is_put_out()
    {
        Peer bob = OpenClubs();
        _server.FoundClub("Night Owls", bob);
        _player.Click("LeftUIGroup/ClubBtn");
        _player.Click("Card/Ask");
        _player.See("Card/Withdraw");
        bob.Ask("ReplyGuildApply", "reply=1");
        _player.Click("Home/Talk");
        _player.Type("Strip/Field", "Between us: Cat is");
        bob.Ask("ChangeMemberPower", $"memberid={Uid}&type=0");
        _player.WaitFor(() => Player.Seen("Tabs/Club") is null, "the club's tab to go");
        Assert.Equal("", _player.See("Strip/Field").Get<InputField>()?.Text);
        _game.Settle();
    }

    /// <summary>Has everybody at the level at which clubs open, and no newcomer any more. Returns somebody else.</summary>
    private Peer OpenClubs()
    {
        Peer bob = _server.Join("Bob");
        _server.Execute($"UPDATE accounts SET exp = 1000, coin = 1000");
        _server.Execute($"INSERT INTO claims VALUES ({Uid}, 'guide/tutorial/1')");
        GamePromotionCtrl.IfShowPromotionTwice = GameProfitLoginCtrl.IfShowPuzzleDrawTwice = false;
        _player.Click("Right/Settings");
        _player.Click("Frame/Back");
        return bob;
    }
}
