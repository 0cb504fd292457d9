/*
 * Plays duels at a test server whose match process is a puppet, and checks what the contest of a
 * position ranks, pays, records and sells. Except in the shop test, players are brought into a
 * match of type 14, End finishes it in favour of the first of them, and the server is then asked
 * for the outcome, which it keeps under position 4. What would take many matches to reach is put
 * straight into the world through Execute and Peek. xUnit makes a new instance for each test, so
 * none sees another's server.
 */
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>The contest of each position, with a puppet for the match's server.</summary>
public sealed class DuelTests : IDisposable
{
    /// <summary>
    /// The type that StartMatching takes for this duel. Its results are asked for with pos=4, not
    /// with this number.
    /// </summary>
    private const int PointGuards = 14;
    /// <summary>
    /// The item number under which the bank counts medals, as in item:10:99.
    /// </summary>
    private const int Medal = 10;

    private readonly TestServer _server = new(PuppetGame.Into);

    public void Dispose() => _server.Dispose();

    [Fact]
    public void A_duel_between_people_brings_places_medals_and_a_record()
    {
        Peer[] peers = End(_server.Picked(PointGuards, 2));
        // Opponent 99, a score of 90 to 0 and position 1 are all untrue. The answers still name
        // the real two and position 4, so the server goes by its own record of the match.
        string lie = $"uid1={peers[1].Uid}&uid2=99&point1=90&point2=0&pos=1";
        foreach (Peer peer in peers)
        {
            // Both players report the same duel and both must read the same totals, so the second
            // report pays nothing on top.
            JsonNode told = peer.Ask("SetStrongestBattleResult", lie);
            Assert.Equal((4, peers[0].Uid, peers[1].Uid), (told.Number("pos"), told.Number("uid1"), told.Number("uid2")));
            Assert.Equal((1, 1, 5, 5), Side(told, 1));
            Assert.Equal((0, 0, 1, 1), Side(told, 2));
        }

        Assert.Equal([(peers[0].Uid, 1)], peers[1].Ask("GetStrongestPosRank", "pos=4").Items("rank_list")
            .Select(line => (line.Number("uid"), line.Number("win"))));
        Assert.Empty(peers[0].Ask("GetStrongestPosRank", "pos=1").Items("rank_list"));
        JsonNode duel = peers[1].Ask("GetStrongestBattleRecord", "pos=4").Items("record_list").Single();
        // The loser sees the duel from his side: the winner as opponent, lost by 2 to 4, and one
        // medal for it.
        Assert.Equal(
            (peers[0].Uid, 0, 2, 4, 1),
            (duel.Number("uid"), duel.Number("win"), duel.Number("own"), duel.Number("other"), duel.Number("get_pos_coin")));

        static (int Rank, int First, int Coins, int Got) Side(JsonNode told, int side) => (
            told.Number($"rank{side}"), told.Number($"first_win{side}"), told.Number($"pos_coin{side}"),
            told.Number($"get_pos_coin{side}"));
    }

    [Fact]
    public void The_first_of_each_position_find_a_prize_when_the_season_has_ended()
    {
        Peer winner = End(_server.Picked(PointGuards, 2))[0];
        JsonNode prize = winner.Ask("GetStrongestPosRank", "pos=4").Items("rank_rewards").First();
        Assert.Equal((1, 300), (prize.Number("rank_start"), prize.Items("rewards").Single().Number("value")));
        // The first round brings the mail, the second shows that another month adds no second one.
        for (int month = 0; month < 2; month++)
        {
            // The season ends with June.
            _server.Return("Peer1", TimeSpan.FromDays(31));
            Assert.Equal([(winner.Uid, "coin:300")], _server.Peek(world => world.Database.All(
                $"SELECT uid, rewards FROM mails WHERE title = '#1 point guard'", row => (row.GetInt32(0), row.GetString(1)))));
        }
    }

    [Fact]
    public void A_duel_with_the_computer_counts_for_no_contest()
    {
        Peer ann = _server.Join("Ann");
        ann.Tell("StartMatching", $"type={PointGuards}");
        // Tell brings back no answer, so this question stands between it and the clock, which must
        // not move before the server knows that she waits.
        ann.Ask("CheckIfTimeOut");
        _server.Clock.Advance(TimeSpan.FromSeconds(15));
        ann.Await(PushKey.Matching);
        ann.Tell("GameReady", "index=1");
        End([ann]);
        Assert.Equal(0, ann.Ask("SetStrongestBattleResult", "pos=4").Number("pos"));
        Assert.Empty(ann.Ask("GetStrongestPosRank", "pos=4").Items("rank_list"));
        Assert.Equal(0, Medals(ann));
    }

    [Fact]
    public void A_days_medals_come_to_an_end()
    {
        Peer[] peers = _server.Join(2);
        // Uses up the winner's paid duels of today with finished wins at position 4, so that the
        // real duel below is one too many for him alone.
        for (int duel = 0; duel < Economy.Rule("duels_paid_a_day"); duel++)
        {
            _server.Execute($"""
                INSERT INTO matches (uid, mode, begun, ended, report, character, won, position)
                VALUES ({peers[0].Uid}, 1, {Now}, {Now}, '', 2, 1, 4)
                """);
        }

        End(_server.Picked(PointGuards, peers));
        Assert.Equal([0, 1], peers.Select(Medals));
    }

    [Fact]
    public void Medals_buy_what_is_on_offer_today_and_others_can_be_seen_once_a_day()
    {
        Peer ann = _server.Join("Ann");
        int[] first = Wares("GetStrongestShopInfo");
        Assert.NotEqual(0, ann.Try("BuyStrongestShop", $"id={first[0]}").Number("err"));
        _server.Peek(world => world.Bank.Grant(ann.Uid, $"item:{Medal}:99"));
        int[] others = Wares("FreshSameProfessionShop");
        Assert.Equal((8, 4), (first.Union(others).Count(), others.Length));
        Assert.NotEqual(0, ann.Try("FreshSameProfessionShop").Number("err"));
        // The fresh offer has taken the place of the first, so a ware from before cannot be had
        // even with 99 medals.
        Assert.NotEqual(0, ann.Try("BuyStrongestShop", $"id={first[0]}").Number("err"));
        Assert.All(others, id => Assert.NotEmpty(ann.Ask("BuyStrongestShop", $"id={id}").Items("rewards")));
        Assert.InRange(Medals(ann), 0, 98);

        _server.Clock.Advance(TimeSpan.FromDays(1));
        // Wares uses this variable, not the peer it held at first, so from here on it asks over
        // the new connection.
        ann = _server.Return("Ann", TimeSpan.Zero);
        Assert.Equal(4, Wares("FreshSameProfessionShop").Length);

        int[] Wares(string function)
            => [.. ann.Ask(function).Items("shop_list").Select(ware => ware.Number("id"))];
    }

    private long Now => _server.Peek(world => world.Now);

    private int Medals(Peer peer) => _server.Peek(world => world.Bank.Count(peer.Uid, Medal));

    /// <summary>The first one wins.</summary>
    private Peer[] End(Peer[] peers)
    {
        // The order matters: the guid comes with the room, the result must be written before the
        // puppet dies, and only after MatchGone is the result asked for.
        string guid = peers[0].Await(PushKey.CreateGameRoomSuccess).Words("guid");
        _server.WritePuppetResult();
        _server.KillPuppet();
        peers[0].Await(PushKey.MatchGone);
        peers[0].Ask("GetBattleResult", $"guid={guid}");
        return peers;
    }
}
