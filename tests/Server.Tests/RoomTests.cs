using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>The ready room and the custom room.</summary>
public sealed class RoomTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData(1, 2, "", PushKey.SelectPlayer1v1, PushKey.GameReady1v1, 2)]
    [InlineData(2, 2, "Three", PushKey.SelectPlayer3v3ai, PushKey.GameReady3v3ai, 6)]
    [InlineData(5, 4, "", PushKey.SelectPlayer1v1, PushKey.GameReady1v1, 4)]
    [InlineData(3, 6, "Six", PushKey.SelectPlayer3v3, PushKey.GameReady3v3, 6)]
    [InlineData(6, 6, "Rank", PushKey.SelectPlayerRank, PushKey.GameReadyRank, 6)]
    public void OnlyOwnCharactersArePickedAndOnlyUntilReady(
        int queue, int people, string prefix, PushKey picked, PushKey locked, int onCourt)
    {
        (Peer[] peers, string room) = Confirmed(queue, people);
        peers[0].Tell($"{prefix}SelectPlayer", $"{room}&playerid=14");
        Assert.Equal([(int)PushKey.HeartReply], peers[0].Drain());
        peers[0].Tell($"{prefix}SelectPlayer", $"{room}&playerid=2&level=99");
        JsonNode[] seats = peers[1].Await(picked).Items("player_list");
        Assert.Equal((onCourt, 2, 1), (seats.Length, seats[0].Number("playerid"), seats[0].Number("level")));
        Assert.Equal(onCourt / 2, seats.Count(seat => seat.Number("team") == 1));

        peers[0].Tell($"{prefix}GameReady", room);
        peers[0].Tell($"{prefix}SelectPlayer", $"{room}&playerid=5");
        peers[0].Tell("GetPlayerSkills");
        Assert.Equal(1, peers[1].Await(locked).Items("player_list")[0].Number("ready"));
        Assert.Equal(2, peers[0].Await(PushKey.GetPlayerSkills).Items("player_list")[0].Number("playerid"));
    }

    [Fact]
    public void SomebodyOnTrialIsPickedOnlyAsLongAsHisTrialLasts()
    {
        (Peer[] peers, string room) = Confirmed(1, 2);
        _server.Peek(world => world.Bank.Grant(peers[0].Uid, "character:17:10s"));
        peers[0].Tell("SelectPlayer", $"{room}&playerid=17");
        Assert.Equal(17, peers[0].Await(PushKey.SelectPlayer1v1).Items("player_list")[0].Number("playerid"));
        _server.Clock.Advance(TimeSpan.FromSeconds(10));
        peers[0].Tell("SelectPlayer", $"{room}&playerid=17");
        Assert.Equal([(int)PushKey.HeartReply], peers[0].Drain());
    }

    [Fact]
    public void ACaptainBorrowsAnybodyButNobodyTwice()
    {
        (Peer[] peers, string room) = Confirmed(2, 2);
        int[] NextTeam() => [.. peers[1].Await(PushKey.SelectPlayer3v3ai).Items("player_list")[..3]
            .Select(seat => seat.Number("playerid"))];

        peers[0].Tell("ThreeSelectMasterPlayer", "playerid=5&player2=9999&player3=4");
        peers[0].Tell("ThreeSelectMasterPlayer", "playerid=2&player2=14&player3=14");
        int[] team = NextTeam();
        Assert.Equal([2, 14], team[..2]);
        Assert.Distinct(team);

        peers[0].Tell("ThreeSelectMasterPlayer", "playerid=2&player2=14&player3=4");
        peers[0].Tell("ThreeSelectPlayer", $"{room}&playerid=5");
        Assert.Equal([2, 14, 4], NextTeam());
        Assert.Equal([5, 14, 4], NextTeam());
    }

    /// <summary>
    /// "1:18" is a pick by the second, "0:0" his word that he is ready. Everybody has 2, a point guard, and 5 and 18, who are
    /// small forwards; nobody has 14.
    /// </summary>
    [Theory]
    [InlineData(13, "", "18 18")]
    [InlineData(14, "", "2 2")]
    [InlineData(14, "0:5 1:18 1:12", "2 2")]
    [InlineData(13, "0:2 1:5 0:14", "18 5")]
    [InlineData(13, "0:5 0:0 0:18", "5 18")]
    [InlineData(20, "", "18 18 18 18 18 18")]
    [InlineData(20, "1:2 2:0 4:2 5:5", "18 18 18 18 18 18")]
    [InlineData(20, "0:14 0:2 3:5", "2 2 2 5 5 5")]
    [InlineData(20, "3:2 3:0 3:5 0:5", "5 5 5 2 2 2")]
    public void TheRulesOfAQueueHoldForEveryPick(int queue, string picks, string onCourt)
    {
        (Peer[] peers, string room) = Confirmed(queue, QueueKind.Of(queue).SideSize * 2, "character:18");
        foreach (string[] pick in picks.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(pick => pick.Split(':')))
        {
            peers[int.Parse(pick[0])].Tell(pick[1] == "0" ? "GameReady" : "SelectPlayer", $"{room}&playerid={pick[1]}");
            peers[int.Parse(pick[0])].Drain();
        }

        _server.Clock.Advance(TimeSpan.FromSeconds(30));
        JsonNode[] seats = peers[0].Await(PushKey.SelectPlayerTimeOut).Items("player_list");
        Assert.Equal(onCourt, string.Join(' ', seats.Select(seat => seat.Number("playerid"))));
        Assert.All(seats, seat => Assert.Equal(1, seat.Number("ready")));
    }

    [Fact]
    public void WhoHasNobodyOfAPositionDoesNotWaitForIt()
    {
        Peer ann = _server.Join("Ann");
        int Waiting(int type) => ann.Ask("GetStrongestPosInfo").Items("queue_list")
            .Single(queue => queue.Number("type") == type).Number("num");

        ann.Tell("StartMatching", "type=11");
        Assert.Equal([(int)PushKey.HeartReply], ann.Drain());
        ann.Tell("StartMatching", "type=13");
        ann.Await(PushKey.WaitMatch);
        Assert.Equal((0, 1), (Waiting(11), Waiting(13)));
    }

    [Fact]
    public void WhenTheClockRunsOutEverybodyStaysWithHisPick()
    {
        (Peer[] peers, _) = Confirmed(1, 2);
        _server.Clock.Advance(TimeSpan.FromSeconds(29));
        Assert.Empty(peers[0].Drain());
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.All(
            peers[0].Await(PushKey.SelectPlayerTimeOut).Items("player_list"),
            seat => Assert.Equal((5, 1), (seat.Number("playerid"), seat.Number("ready"))));
    }

    [Fact]
    public void SeatsAreSwappedOnlyWithTheHoldersConsent()
    {
        Peer[] peers = CustomRoom(3);
        (Peer host, Peer guest, Peer third) = (peers[0], peers[1], peers[2]);
        Assert.Equal([4, 0, 1], SeatsOf(peers));
        guest.Tell("ChangeTeamPos", "pos=4");
        guest.Tell("ChangeTeamPos", "pos=6");
        guest.Tell("KickOutTeamMember", "pos=1");
        guest.Tell("ExchangeTeamPosApply", "pos=4");
        guest.Tell("ChangeTeamPos", "pos=4");
        Assert.Equal([4, 0, 1], SeatsOf(peers));

        third.Tell("ExchangeTeamPosApply", "pos=4");
        Assert.Equal(1, third.Await(PushKey.GetTeamList).Number("on_apply"));
        host.Tell("ChangeTeamPos", "pos=0");
        Assert.Equal([0, 4, 1], SeatsOf(peers));

        third.Tell("ExchangeTeamPosApply", "pos=0");
        Assert.Equal(1, host.Await(PushKey.ExchangeApply).Number("pos"));
        _server.Clock.Advance(TimeSpan.FromSeconds(15));
        third.Await(PushKey.CancelExchangePos);
        host.Tell("ChangeTeamPos", "pos=1");
        Assert.Equal([0, 4, 1], SeatsOf(peers));
    }

    [Theory]
    [InlineData(2, "", "index", 2)]
    [InlineData(3, "", "findex", 4)]
    [InlineData(6, "pos=1&playerid=14", "sindex", 6)]
    [InlineData(2, "pos=1&playerid=14 pos=2&playerid=9999 pos=0&playerid=4", "sindex", 6)]
    public void TheComputerMakesTheSidesOfACustomRoomEven(int people, string computers, string indexKey, int onCourt)
    {
        Peer[] peers = CustomRoom(people);
        foreach (string computer in computers.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            peers[1].Tell("AddRoomComputer", computer);
        }

        peers[1].Drain();
        peers[0].Tell("StartRoomMatch");
        JsonNode start = peers[0].Await(PushKey.StartTeamRoomGame);
        Assert.Equal((1, 2), (start.Number(indexKey), start.Number("side")));
        peers[1].Tell("GetPlayerSkills");
        JsonNode[] seats = peers[1].Await(PushKey.GetPlayerSkills).Items("player_list");
        Assert.Equal(
            (onCourt, onCourt / 2, onCourt - people),
            (seats.Length, seats.Sum(seat => seat.Number("team")), seats.Sum(seat => seat.Number("ai"))));
        Assert.DoesNotContain(seats, seat => seat.Number("playerid") == 9999);
        Assert.True(onCourt - people < 4 || seats[1].Number("playerid") == 14);
    }

    private (Peer[] Peers, string Room) Confirmed(int queue, int people, string gifts = "")
    {
        Peer[] peers = _server.Join(people);
        Array.ForEach(peers, peer => _server.Peek(world => world.Bank.Grant(peer.Uid, gifts)));
        _server.Execute($"UPDATE accounts SET exp = 300");
        string room = $"{QueueKind.Of(queue).IndexKey}=1";
        Each(peers, "StartMatching", $"type={queue}");
        Each(peers, "MatchingReady", room);
        return (peers, room);
    }

    private static void Each(Peer[] peers, string function, string query)
    {
        foreach (Peer peer in peers)
        {
            peer.Tell(function, query);
            peer.Drain();
        }

        Array.ForEach(peers, peer => peer.Drain());
    }

    /// <summary>The host has taken seat 4 before he invited the others.</summary>
    private Peer[] CustomRoom(int people)
    {
        Peer[] peers = _server.Join(people);
        foreach (Peer guest in peers[1..])
        {
            peers[0].Tell("MatchInviteFriend", $"fuid={guest.Uid}&mode=1&pos=4");
            guest.Tell("ReplyMatchInvite", $"reply=1&teamid={guest.Await(PushKey.FriendInvitePop).Number("teamid")}");
            guest.Drain();
        }

        Array.ForEach(peers, peer => peer.Drain());
        return peers;
    }

    private int[] SeatsOf(Peer[] peers)
    {
        Array.ForEach([.. peers, .. peers], peer => peer.Drain());
        return _server.Peek(world => Array.ConvertAll(
            peers, peer => world.Players.Find(peer.Uid) is { Party: { } party } player ? party.SeatOf(player) : -1));
    }
}
