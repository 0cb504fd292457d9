using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class ProfileTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly Peer _ann;

    public ProfileTests() => _ann = _server.Join("Ann");

    public void Dispose() => _server.Dispose();

    [Fact]
    public void A_profile_is_counted_from_the_matches_that_have_ended()
    {
        Peer bob = _server.Join("Bob");
        Play(3, 5, "WWWL");
        Play(6, 2, "LWW");
        Play(10, 2, "L");
        _server.Execute($"INSERT INTO matches (uid, begun) VALUES ({_ann.Uid}, 1)");

        JsonNode profile = bob.Ask("GetUserAccountInfo", $"fuid={_ann.Uid}");
        Assert.Equal((8, 5, 3, 16), (profile.Number("total_games"), profile.Number("total_win"),
            profile.Number("total_lose"), profile.Number("total_score")));
        Assert.Equal((3, 2), (profile.Number("max_3v3_stay_win"), profile.Number("max_rank_stay_win")));
        Assert.Equal([(3, 4, 3), (6, 3, 2), (10, 1, 0)], profile.Items("match_games").Select(
            mode => (mode.Number("mode"), mode.Number("total"), mode.Number("win"))));
        Assert.Equal([(5, 4, 75), (2, 4, 50)], profile.Items("usual_player_list").Select(
            each => (each.Number("playerid"), each.Number("total"), each.Number("rate"))));
        Assert.Equal(8, profile.Member("recent_game_datas").Number("recent_games"));
        Assert.Equal(8, bob.Ask("GetFriendBaseInfo", $"fuid={_ann.Uid}").Member("battle_info").Number("total_games"));
        Assert.NotEqual(0, bob.Try("GetUserAccountInfo", "fuid=1").Number("err"));
    }

    [Fact]
    public void A_profile_counts_only_players_who_can_play()
    {
        Assert.Equal((2, 2), Counted());
        _server.Execute($"UPDATE characters SET until = 1 WHERE id = 2");
        Assert.Equal((1, 1), Counted());

        (int, int) Counted() => (
            _ann.Ask("GetUserAccountInfo", $"fuid={_ann.Uid}").Number("player_num"),
            _ann.Ask("GetFriendBaseInfo", $"fuid={_ann.Uid}").Member("base_info").Number("player_num"));
    }

    [Fact]
    public void Whoever_has_just_played_with_somebody_judges_him_once_for_each_match()
    {
        using TestServer server = new(PuppetGame.Into);
        Peer[] peers = server.Picked(1, 2);
        Peer stranger = server.Join("Cy");
        string of = $"fuid={peers[1].Uid}";
        Assert.NotEqual(0, peers[0].Try("SetBattleFeedback", $"{of}&feedback=1").Number("err"));
        peers[0].Await(PushKey.CreateGameRoomSuccess);
        server.WritePuppetResult();
        server.KillPuppet();
        peers[0].Await(PushKey.MatchGone);

        peers[0].Ask("SetBattleFeedback", $"{of}&feedback=1");
        Assert.NotEqual(0, peers[0].Try("SetBattleFeedback", $"{of}&feedback=2").Number("err"));
        Assert.NotEqual(0, stranger.Try("SetBattleFeedback", $"{of}&feedback=2").Number("err"));
        Assert.NotEqual(0, peers[1].Try("SetBattleFeedback", $"{of}&feedback=1").Number("err"));
        peers[1].Ask("SetBattleFeedback", $"fuid={peers[0].Uid}&feedback=2");
        Assert.Equal([(0, 1), (1, 0)], peers.Select(peer => stranger.Ask("GetFriendBaseInfo", $"fuid={peer.Uid}")
            .Member("base_info")).Select(card => (card.Number("battle_good"), card.Number("battle_bad"))));
        Assert.Equal(1, stranger.Ask("GetUserAccountInfo", of).Number("battle_good"));
    }

    [Fact]
    public void A_frame_is_worn_only_by_who_has_reached_its_division()
    {
        Assert.Equal([0], Frames());
        Assert.NotEqual(0, _ann.Try("ChangeHeadFrame", "frame=1").Number("err"));
        _server.Execute($"UPDATE accounts SET best_stage = 12");
        Assert.Equal([0, 1, 2], Frames());
        Assert.Equal(2, _ann.Ask("ChangeHeadFrame", "frame=2").Number("frame"));
        Assert.NotEqual(0, _ann.Try("ChangeHeadFrame", "frame=9").Number("err"));
        Assert.Equal(7, _ann.Ask("ChangeIcon", "iconid=7").Number("iconid"));
        Assert.NotEqual(0, _ann.Try("ChangeIcon", "iconid=99").Number("err"));
        Assert.Equal((7, 2), _server.Peek(world => (world.Accounts.Get(_ann.Uid).Icon, world.Accounts.Get(_ann.Uid).Frame)));
    }

    /// <summary>The others stay open: there he earns back what he has lost.</summary>
    [Theory]
    [InlineData(59, "StartMatching", "type=6", false)]
    [InlineData(60, "StartMatching", "type=6", true)]
    [InlineData(0, "StartMatching", "type=3", true)]
    [InlineData(59, "StartTeamRankMatch", "", false)]
    [InlineData(49, "StartSixTeamMatch", "", false)]
    [InlineData(50, "StartSixTeamMatch", "", true)]
    [InlineData(0, "StartFourTeamMatch", "", true)]
    public void Little_credit_closes_ranked_matches_and_parties_of_three(int credit, string request, string query, bool isOpen)
    {
        _server.Execute($"UPDATE accounts SET exp = 300, credit = {credit}");
        JsonNode told = _ann.Ask("GameMainInfo");
        Assert.Equal((credit, 60, 50), (told.Number("credit"), told.Number("credit_ranked"), told.Number("credit_party")));
        if (query.Length == 0)
        {
            _ann.Tell("CreateMatchTeam");
        }

        _ann.Tell(request, query);
        Assert.Equal(isOpen, _ann.Drain().Contains((int)PushKey.WaitMatch));
    }

    [Fact]
    public void Who_leaves_a_match_between_people_loses_credit_and_with_little_of_it_they_pay_half()
    {
        using TestServer server = new(PuppetGame.Into);
        Peer[] peers = server.Picked(QueueKind.TwoOnTwo, 4);
        string guid = peers[0].Await(PushKey.CreateGameRoomSuccess).Words("guid");
        foreach ((int seat, int credit) in ((int, int)[])[(0, 49), (1, 97), (2, 4), (3, 50)])
        {
            server.Execute($"UPDATE accounts SET credit = {credit} WHERE uid = {peers[seat].Uid}");
        }

        server.WritePuppetResult(left: peers[2].Uid);
        peers[0].Ask("GetBattleResult", $"guid={guid}");
        Assert.Equal(
            [(54, 1060), (100, 1120), (0, 1000), (55, 1060)],
            server.Peek(world => Array.ConvertAll(peers, peer => world.Accounts.Get(peer.Uid)))
                .Select(account => (account.Credit, account.Coin)));

        // Half a piece is none.
        Assert.Equal(
            [(60, 0), (120, 1)],
            peers[..2].Select(peer => peer.Ask("BattleEnd", $"mode=5&game_guid={guid}"))
                .Select(told => (told.Number("add_coin"), told.Number("add_skin_frag"))));
    }

    private int[] Frames()
        => [.. _ann.Ask("GetUserHeadFrameInfo").Items("frame_list").Select(frame => frame.Number("id"))];

    private void Play(int mode, int character, string results)
    {
        foreach (char result in results)
        {
            _server.Execute($"""
                INSERT INTO matches (uid, mode, begun, ended, report, character, won, points)
                VALUES ({_ann.Uid}, {mode}, 1, 1, '', {character}, {result == 'W'}, 2)
                """);
        }
    }
}
