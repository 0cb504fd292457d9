using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace BackEnd;

public sealed class ResultTests : IDisposable
{
    private const string Win = "win=1&mode=23&player1=2&player2=7&player3=2&mvp=7&ismvp=1&skin1=2";

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void OnlyAMatchThatBeganIsPaidAndOnlyOnceAlsoAcrossARestart()
    {
        Peer ann = _server.Join("Ann");
        Assert.NotEqual(0, ann.Try("BattleEnd", Win).Number("err"));
        ann.Tell("ResetMatchStatus", "status=3");
        JsonNode first = ann.Ask("BattleEnd", Win);
        Assert.Equal(
            [2, 100, 120, 0, 100, 0, 0],
            ((string[])["level", "exp", "add_coin", "mvp", "player_add_exp1", "player_add_exp2", "player_add_exp3"])
                .Select(first.Number));

        _server.Restart();
        ann = _server.Connect();
        ann.LogIn("Ann");
        Assert.Equal(first.ToJsonString(), ann.Ask("BattleEnd", Win).ToJsonString());
        Assert.NotEqual(0, ann.Try("BattleEnd", "win=0&mode=21&player1=2").Number("err"));
        Assert.Equal(1320, _server.Peek(world => world.Accounts.Get(ann.Uid).Coin));

        ann.Tell("ResetMatchStatus", "status=3");
        _server.Clock.Advance(TimeSpan.FromSeconds(99));
        Assert.NotEqual(0, ann.Try("BattleEnd", "win=0&mode=21&player1=2").Number("err"));
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        ann.Ask("BattleEnd", "win=0&mode=21&player1=2");
        JsonNode record = ann.Ask("GetPlayerGameInfo", "playerid=2");
        Assert.Equal((2, 1), (record.Number("game_total_num"), record.Number("game_win_num")));
        JsonNode detail = ann.Ask("GetPlayerBattleDetail", "playerid=2");
        Assert.Equal((2, 1, 0), (detail.Number("total"), detail.Number("win"), detail.Number("loose")));
        Assert.Equal(1380, _server.Peek(world => world.Accounts.Get(ann.Uid).Coin));
    }

    [Fact]
    public void AMatchThatPaysDoubleSaysSoAgainAndUsesUpOneOfItsDoublingsUnlessATimeRuns()
    {
        Peer ann = _server.Join("Ann");
        _server.Peek(world => world.Bank.Grant(ann.Uid, "double_coin:2|double_exp:1|double_exp:1h"));
        int[] Play(string how = Win)
        {
            _server.Clock.Advance(TimeSpan.FromMinutes(2));
            ann.Tell("ResetMatchStatus", "status=3");
            JsonNode told = ann.Ask("BattleEnd", how);
            Assert.Equal(told.ToJsonString(), ann.Ask("BattleEnd", how).ToJsonString());
            return [.. ((string[])["add_coin", "user_add_exp", "double_coin", "double_exp", "double_coin_count",
                "double_exp_count"]).Select(told.Number)];
        }

        Assert.Equal([240, 200, 1, 1, 1, 1], Play());
        _server.Clock.Advance(TimeSpan.FromHours(2));
        Assert.Equal([240, 200, 1, 1, 0, 0], Play());
        Assert.Equal([120, 100, 0, 0, 0, 0], Play());

        // Two levels have paid 200 each.
        Assert.Equal((2000, 500), _server.Peek(world => (
            world.Accounts.Get(ann.Uid).Coin, world.Accounts.Get(ann.Uid).Exp)));
    }

    [Fact]
    public void InTheDoubleHoursEveryMatchPaysTwiceAndNoDoublingIsUsedUp()
    {
        Peer ann = _server.Join("Ann");
        _server.Peek(world => world.Bank.Grant(ann.Uid, "double_coin:2|double_exp:2"));

        // It is Saturday evening: the next are on Sunday from 15 to 18.
        _server.Clock.Advance(TimeSpan.FromHours(17));
        JsonNode before = Play(Win);
        JsonNode lobby = ann.Ask("GameMainInfo");
        Assert.Equal(
            (3600, 4 * 3600),
            (lobby.Number("double_hours_begin") - lobby.Number("nowdt"), lobby.Number("double_hours_end") - lobby.Number("nowdt")));
        _server.Clock.Advance(TimeSpan.FromHours(1));
        JsonNode within = Play(Win);
        _server.Clock.Advance(TimeSpan.FromHours(3));
        JsonNode after = Play(Win);
        Assert.Equal([(0, 240, 200, 1), (1, 240, 200, 1), (0, 240, 200, 0)], new[] { before, within, after }.Select(told => (
            told.Number("double_activity"), told.Number("add_coin"), told.Number("user_add_exp"), told.Number("double_coin_count"))));

        JsonNode Play(string how)
        {
            ann.Tell("ResetMatchStatus", "status=3");
            return ann.Ask("BattleEnd", how);
        }
    }

    [Fact]
    public void AWinBringsPiecesAndADefeatNone()
    {
        Peer ann = _server.Join("Ann");
        foreach ((string how, int pieces) in (Span<(string, int)>)[(Win, 1), ("win=0&mode=21&player1=2", 0)])
        {
            _server.Clock.Advance(TimeSpan.FromMinutes(2));
            ann.Tell("ResetMatchStatus", "status=3");
            JsonNode told = ann.Ask("BattleEnd", how);
            Assert.Equal((pieces, pieces), (told.Number("add_player_frag"), told.Number("add_skin_frag")));
            Assert.Equal(1, _server.Peek(world => world.Bank.Count(ann.Uid, 550)));
        }
    }

    [Fact]
    public void AnEndedMatchKeepsItsKindItsEndAndWhatThePlayerDid()
    {
        Peer ann = _server.Join("Ann");
        ann.Tell("ResetMatchStatus", "status=3");
        ann.Ask("CheckIfTimeOut");
        _server.Clock.Advance(TimeSpan.FromMinutes(3));
        ann.Ask("BattleEnd", Win + "&total_score=12&three_score=2&rebound=-3&block=1&assists=3&steals=4&dribble=5");
        Assert.Equal("10 180 12 2 0 1 3 4 5", _server.Peek(world => world.Database.Find(
            $"SELECT mode, ended - begun, points, threes, rebounds, blocks, assists, steals, loose_balls FROM matches", Line)));
    }

    /// <summary>Twice what the best of the computer's players does to the weakest is still believed.</summary>
    [Theory]
    [InlineData("BattleEnd", "total_score=92&three_score=30&rebound=8&steals=36", "92 30 8 0 0 36")]
    [InlineData("BattleEnd", "total_score=999&three_score=999&rebound=999&block=999&assists=999&steals=999", "18 18 18 18 18 18")]
    [InlineData("BattleEnd", "total_score=2147483647&rebound=-2147483648&three_score=0", "180 0 0 0 0 0")]
    [InlineData(
        "SetStoryResult",
        "team_score=999&enemy_scrore=0&score=999&three_points=999&rebound=999&block=999&assist=999&steal=999&loose=999",
        "15 15 15 15 15 15")]
    public void AReportCountsForNoMoreThanAMatchAllowsThoughItsBeginningWasHeardOfLate(string function, string deeds, string counted)
    {
        Peer ann = _server.Join("Ann");
        ann.Tell("ResetMatchStatus", "status=3");
        ann.Ask(function, $"win=1&mode=21&player1=2&stage=1&playerid=2&two_points=0&{deeds}");
        Assert.Equal(counted, _server.Peek(world => world.Database.Find(
            $"SELECT points, threes, rebounds, blocks, assists, steals FROM matches", Line)));
    }

    private static string Line(SqliteDataReader row)
        => string.Join(' ', Enumerable.Range(0, row.FieldCount).Select(row.GetInt32));
}
