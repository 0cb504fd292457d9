using System.Text.Json.Nodes;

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
        Assert.Equal(1380, _server.Peek(world => world.Accounts.Get(ann.Uid).Coin));
    }
}
