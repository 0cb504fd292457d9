using System.Text.Json;
using System.Text.Json.Nodes;
using BackEnd;
using Sideline;

/// <content>What the lobby's marks, banner and questions say, once the server has given them something.</content>
public sealed partial class LobbyRoadTests
{
    /// <summary>Bob leads the party. After the match Ann likes him, and plays again straight from the result.</summary>
    [Theory]
    [InlineData("Buttons/Ok")]
    [InlineData("Buttons/Cancel")]
    public void Who_still_reads_the_result_is_asked_before_his_party_plays_again(string answer)
    {
        Peer bob = _game.Server.Join("Bob");
        bob.Tell("MatchInviteFriend", $"fuid={Uid}&mode=3");
        _player.Click("Buttons/Agree");
        SeeWords("Waiting for the leader to start...");
        _game.Settle();
        bob.Tell("StartFourTeamMatch");
        _player.See("MatchModePanel/Body");
        _game.Server.Clock.Advance(TimeSpan.FromSeconds(15));
        _player.Click("MatchReady/Lock");
        _game.Settle();
        bob.Tell("GameReady", "findex=1");
        _player.WaitFor(() => Zanra.GameManager.Instance != null, "the match");
        _game.Server.WritePuppetResult();
        _game.Server.KillPuppet();
        bob.Await(PushKey.MatchGone);
        bob.Ask("GameEndSetTeamMember");
        bob.Tell("GetRankGameTeamInfo");

        _player.Click("Judge/Like");
        _game.Settle();
        Assert.Equal(1, bob.Ask("GetFriendBaseInfo", $"fuid={bob.Uid}").Member("base_info").Number("battle_good"));
        Assert.Null(Player.Seen("Judge/Dislike"));

        bob.Drain();
        bob.Tell("StartFourTeamMatch");
        SeeWords("Bob wants to play again. Are you in?");
        Assert.DoesNotContain((int)PushKey.WaitMatch, bob.Drain());
        _player.Click(answer);
        if (answer == "Buttons/Ok")
        {
            _player.See("MatchModePanel/Body");
            Assert.IsType<Ko_GameTeamReadyContext>(UIContextMgr.GetCurrentUIContext());
            Assert.Equal(QueueKind.TwoOnTwo, bob.Await(PushKey.WaitMatch).Number("type"));
        }
        else
        {
            Assert.Equal("Ann doesn't play again now.", bob.AwaitElement((int)PushKey.HeartReply).Words("reason"));
            Assert.IsType<Ko_GameResultContext>(UIContextMgr.GetCurrentUIContext());
        }

        Assert.Empty(_game.Game.Problems);
    }

    [Fact]
    public void The_hosts_notices_and_the_players_horns_run_through_the_banner()
    {
        Peer bob = _game.Server.Join("Bob");
        Peer chat = EnterChat(bob);
        _player.WaitFor(HqChatSocket.instance.IsConnected);
        Write("banner.txt", "Cup tonight!");
        HttpModule.instance.GetNotice(callBack: HqFuncSocket.instance.OnSuccessGetNotice);
        SeeWords("Cup tonight!");
        HttpModule.instance.GetNotice(callBack: HqFuncSocket.instance.OnSuccessGetNotice);
        _game.Settle();
        Assert.Single(PublicGameData.noticeList);
        PublicGameData.noticeList.Clear();

        _player.Click("MoveUI/ChatInfo");
        _player.Type("Strip/Field", "Who is in? #6");
        _player.Click("Strip/Horn");
        SeeWords("You have no horn. The shop has some.");
        Give("item:9:1");
        _player.Click("Strip/Horn");
        _game.Settle();
        JsonNode heard = JsonNode.Parse(chat.Receive().Text)!;
        Assert.Equal(("6", "Who is in? #6"), (heard.Words("type"), heard.Words("msg")));
        Assert.Equal("Who is in? #6", Assert.Single(PublicGameData.noticeList).msg);
        PublicGameData.noticeList.Clear();

        _game.Server.Peek(world => world.Bank.Grant(bob.Uid, "item:9:1"));
        bob.Ask("SendWorldMsg");
        chat.Send(JsonSerializer.Serialize(new { uid = $"{bob.Uid}", type = "6", account_id = bob.Sid, msg = "I am" }));
        _player.WaitFor(() => PublicGameData.noticeList is [{ name: "Bob", msg: "I am" }], "his horn");
        Assert.Empty(_game.Game.Problems);
    }

    [Fact]
    public void The_double_hours_are_announced_marked_and_seen_on_the_result()
    {
        // It is Saturday evening: the next are on Sunday from 15 to 18.
        _game.Server.Clock.Advance(TimeSpan.FromHours(17));
        Give("exp:300|character:4");
        LogInAgain();
        Calendar.Source = new WesternClock();
        Assert.Null(Player.Seen("ActivityBtn/Mark"));
        _player.Click("rankgameBtn");
        SeeWords("Double rewards begin at <color=#BEF9CE>08:00</color>");
        _player.Click("Frame/Back");
        _player.Click("BattleBtn");
        _player.See("ZanraGameRookieMode/Activity");
        SeeWords("Double rewards begin at <color=#BEF9CE>08:00</color>");

        _game.Server.Clock.Advance(TimeSpan.FromHours(1));
        LogInAgain();
        Calendar.Source = new WesternClock();
        _player.See("ActivityBtn/Mark");
        _player.See("Doubles/Coins");

        // They end while he is elsewhere, and begin again.
        _player.Click("ActivityBtn");
        UsersDataManager.now_dt += 4 * 60 * 60;
        _player.Click("Frame/Back");
        _player.WaitFor(() => Player.Seen("Doubles/Coins") is null, "the badge to go");
        UsersDataManager.now_dt -= 4 * 60 * 60;
        _player.See("Doubles/Coins");
        _player.Click("ActivityBtn");
        SeeWords("Until 11:00 every match gives twice the coins and experience!");
        _player.Click("Frame/Back");
        BeginDuel();
        End(own: 1, other: 0);
        _player.Click("Scores/Next");
        _player.See("Progress/Earned");
        Assert.Equal(240, Ko_GameResult.instance!.resultDataLoader!.addCoin);
        Assert.Contains(
            _player.See("Progress").GetAllInChildren<GameResultMyHeroInfoSlot>(), slot => slot.doubleObj?.ActiveInScene == true);
        Assert.Single(
            _player.See("Progress").GetAllInChildren<ResultRewardItem>(), item => item.DoubleMark?.ActiveInScene == true);
    }

    [Fact]
    public void Somebody_new_marks_PLAYERS_until_he_is_looked_at_and_the_host_can_close_a_door()
    {
        Assert.Null(Player.Seen("MyPlayerBtn/Mark"));
        Give("character:4");
        UsersDataManager.instance.AskAnew();
        _player.See("MyPlayerBtn/Mark");
        _player.Click("MyPlayerBtn");
        _player.See("Info/Chosen");
        _game.Settle();
        _player.Click("Frame/Back");
        _player.See("MyPlayerBtn");
        Assert.Null(Player.Seen("MyPlayerBtn/Mark"));

        Write("closed.txt", "1400 the bag");
        _player.See("bag/forbidden");
    }

    [Fact]
    public void RANKED_looks_closed_below_its_level_and_a_host_can_close_either_way_into_it()
    {
        Assert.Equal(Economy.Rule("rank_open_level"), _player.See("rankgameBtn").Get<KoLevelChangeImage>()!.inteval[^1]);
        _player.See("rankgameBtn/forbidden");
        Give("exp:300|character:4");
        LogInAgain();
        _player.See("rankgameBtn");
        Assert.Null(Player.Seen("rankgameBtn/forbidden"));

        _player.Click("rankgameBtn");
        _player.See("Party");
        Write("closed.txt", "4302 ranked parties");
        _player.WaitFor(() => Player.Seen("Party") is null, "the way for parties to close");
        _player.See("Alone");
        Write("closed.txt", "4301 ranked matches");
        _player.WaitFor(() => Player.Seen("Alone") is null, "the way for one to close");
        _player.See("Party");
    }

    /// <summary>Signing in would have a mark of its own, and is done.</summary>
    private void LogInAgain()
    {
        _game.Server.Peek(world => world.Bank.Claim(Uid, $"sign/{world.Today.Number}"));
        _game.Dispose();
        StartAndLogIn();
    }

    /// <summary>A file of the host's counts once it has rested for a second.</summary>
    private void Write(string name, string text)
    {
        File.WriteAllText(Path.Combine(_game.Server.Folder, name), text);
        _game.Server.Clock.Advance(TimeSpan.FromSeconds(1));
        _game.Server.Clock.Advance(TimeSpan.FromSeconds(1));
    }

    /// <summary>That of a player whose evening is later than the game's.</summary>
    private sealed class WesternClock : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone { get; }
            = TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(2), "West", "West");
    }
}
