using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class QueueTests : IDisposable
{
    private static readonly string[] s_indexKeys = ["index", "tindex", "findex", "sindex", "rindex"];

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData(1, 2, "index", PushKey.MatchingReady)]
    [InlineData(2, 2, "tindex", PushKey.MatchingReady)]
    [InlineData(13, 2, "index", PushKey.MatchingReady)]
    [InlineData(5, 4, "findex", PushKey.FourMatchingReady)]
    [InlineData(3, 6, "sindex", PushKey.SixMatchingReady)]
    [InlineData(20, 6, "sindex", PushKey.SixMatchingReady)]
    [InlineData(6, 6, "rindex", PushKey.SixMatchingReady)]
    public void AFullQueueMeetsAndConfirms(int type, int count, string indexKey, PushKey readyKey)
    {
        Peer[] peers = _server.Join(count);
        _server.Execute($"UPDATE accounts SET exp = 300");
        Queue(type, peers);
        JsonNode[] found = [.. peers.Select(peer => peer.Await(PushKey.Matching))];
        JsonNode room = found[0];
        Assert.Equal([indexKey], s_indexKeys.Where(key => room[key] is not null));
        Assert.Contains(room.Number("stage"), (int[])[3, 5, 6]);
        Assert.Single(found.Select(push => push.Words("guid")).Distinct());
        Assert.Equal(peers.Select((_, seat) => seat < count / 2 ? 1 : 2), found.Select(push => push.Number("side")));
        Assert.Equal(
            peers.Select((_, seat) => (seat, $"Peer{seat + 1}")),
            count == 2
                ? [(0, room.Words("name1")), (1, room.Words("name2"))]
                : room.Items("player_list").Select(player => (player.Number("index"), player.Words("name"))));

        string confirmation = count == 2 ? "MatchingReady" : "SixMatchingReady";
        peers[0].Tell(confirmation, $"{indexKey}={room.Number(indexKey) + 1}");
        Assert.Empty(peers[0].Drain());
        foreach ((int before, Peer peer) in peers.Reverse().Index())
        {
            peer.Tell(confirmation, $"{indexKey}={room.Number(indexKey)}");
            peer.Tell(confirmation, $"{indexKey}={room.Number(indexKey)}");
            JsonNode[] told = [.. peers.Append(peer).Select(other => other.Await(readyKey))];
            Assert.All(told, push => Assert.Equal(before + 1, push.Number("ready_num")));
            int seat = count - 1 - before;
            Assert.Equal(
                seat, count == 2 ? told[0].Number("ready_index") - 1 : told[0].Items("ready_list")[0].Number("index"));
        }

        _server.Clock.Advance(TimeSpan.FromSeconds(20));
        Assert.All(peers, peer => Assert.Empty(peer.Drain()));
    }

    [Theory]
    [InlineData(1, 2, false)]
    [InlineData(1, 2, true)]
    [InlineData(5, 4, false)]
    [InlineData(5, 4, true)]
    [InlineData(3, 6, false)]
    [InlineData(3, 6, true)]
    public void WhenOneRefusesOrIsLostTheOthersWaitOn(int type, int count, bool isLost)
    {
        Peer[] peers = _server.Join(count);
        Queue(type, peers);
        if (isLost)
        {
            peers[0].HangUp();
        }
        else
        {
            peers[0].Tell("CancelReady");
            Assert.Equal([1000, 1003, 1018], peers[0].Drain());
        }

        foreach (Peer peer in peers[1..])
        {
            JsonNode failure = peer.Await(PushKey.CancelReady);
            Assert.Equal((0, isLost ? 1 : 0), (failure.Number("time_out"), failure.Number("user_offline")));
            Assert.Equal([1000, 1098], peer.Drain());
        }

        Queue(type, _server.Join("Late"));
        Assert.All(peers[1..], peer => Assert.Equal([1000], peer.Drain()));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(5, 4)]
    [InlineData(3, 6)]
    public void SilenceEndsTheCheckAfterFifteenSecondsAndQueuesNobody(int type, int count)
    {
        Peer[] peers = _server.Join(count);
        Queue(type, peers);
        _server.Clock.Advance(TimeSpan.FromSeconds(14.9));
        Assert.All(peers, peer => Assert.Equal([1000], peer.Drain()));
        _server.Clock.Advance(TimeSpan.FromSeconds(0.1));
        Assert.All(peers, peer => Assert.Equal(1, peer.Await(PushKey.CancelReady).Number("time_out")));
        Queue(type, peers[0]);
        Assert.All(peers, peer => Assert.Empty(peer.Drain()));
    }

    [Theory]
    [InlineData("CancelMatching", "")]
    [InlineData("ResetMatchStatus", "status=1")]
    [InlineData("StartMatching", "type=2")]
    public void WhoHasLeftAQueueIsNotMatchedNorIsAnybodyWithHimself(string function, string query)
    {
        Peer[] peers = _server.Join(2);
        Queue(1, peers[0], peers[0]);
        peers[0].Tell(function, query);
        peers[0].Await(PushKey.CancelMatch);
        Queue(1, peers[1]);
        Assert.Empty(peers[1].Drain());
    }

    [Theory]
    [InlineData("lost", true)]
    [InlineData("ResetMatchStatus", true)]
    [InlineData("InitConnect", false)]
    public void WhoLeavesAConfirmedRoomEndsItButCannotDeclareItPlayed(string way, bool ends)
    {
        Peer[] peers = _server.Join(4);
        Queue(5, peers);
        JsonNode room = peers[0].Await(PushKey.Matching);
        foreach (Peer peer in peers)
        {
            peer.Tell("SixMatchingReady", $"findex={room.Number("findex")}");
            peer.Drain();
        }

        Array.ForEach(peers, peer => peer.Drain());
        if (way == "lost")
        {
            peers[0].HangUp();
        }
        else
        {
            peers[0].Tell(way, $"guid={room.Words("guid")}");
            Assert.DoesNotContain(1003, peers[0].Drain());
        }

        foreach (Peer peer in peers[1..])
        {
            Assert.True(!ends || peer.Await(PushKey.CancelReady).Number("confirmed") == 1);
            Assert.Empty(peer.Drain());
            Assert.Equal(ends ? 1 : 3, _server.Peek(world => world.Players.Find(peer.Uid)?.Status));
        }
    }

    [Fact]
    public void RankedPlayGoesByTheStoredLevel()
    {
        Peer peer = _server.Join("Ann");
        peer.Tell("StartMatching", "type=6&level=50");
        Assert.Equal(7, peer.AwaitElement(1099).Number("err"));
        Assert.Empty(peer.Drain());
    }

    internal static void Queue(int type, params Peer[] peers)
    {
        foreach (Peer peer in peers)
        {
            peer.Tell("StartMatching", $"type={type}&name=Forged");
            peer.Await(PushKey.WaitMatch);
        }
    }
}
