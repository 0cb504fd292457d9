using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class RegularSeasonTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Each_match_moves_the_level_once_giving_up_is_a_defeat_and_nobody_falls_below_the_first()
    {
        Peer ann = _server.Join("Ann");
        Assert.Equal([(1, 1), (2, 2), (2, 2), (1, 2)], [Play(0), Play(1), Play(1, isRepeated: true), Play(0)]);
        Play(1);
        Assert.Equal((3, 3), Play(1));

        // Nothing is heard of it any more, whether the next match is another's or the game was closed.
        Begin(7);
        Assert.Equal((2, 3), Standing());
        Assert.Equal((3, 3), Play(1));
        Begin(7);
        Assert.Equal((2, 3), Play(1, mode: 23));
        Play(0);

        // A match outside the season is none.
        Assert.Equal((1, 3), Play(1, mode: 23));
        Assert.Equal(3, ann.Ask("GetFriendBaseInfo", $"fuid={ann.Uid}").Member("battle_info").Number("max_regular"));
        Assert.Equal(3, ann.Ask("GetUserAccountInfo", $"fuid={ann.Uid}").Number("max_regular"));

        (int Level, int Best) Play(int win, int mode = 7, bool isRepeated = false)
        {
            if (!isRepeated)
            {
                Begin(mode);
            }

            Assert.Equal(
                win == 1 ? 120 : 60, ann.Ask("BattleEnd", $"win={win}&mode={mode}&player1=2").Number("add_coin"));
            return Standing();
        }

        void Begin(int mode)
        {
            if (mode == 7)
            {
                ann.Ask("JoinRegularGame");
            }

            ann.Tell("ResetMatchStatus", "status=3");
            _server.Clock.Advance(TimeSpan.FromMinutes(3));
        }

        (int Level, int Best) Standing()
        {
            JsonNode standing = ann.Ask("GetRegularInfo");
            return (standing.Number("regular_level"), standing.Number("max_regular"));
        }
    }

    [Fact]
    public void The_nearest_accounts_are_met_and_the_computer_makes_up_the_number()
    {
        Peer ann = _server.Join("Ann");
        Assert.All(Rivals(), rival => Assert.InRange(rival, -8, -1));
        Peer[] others = _server.Join(5);
        foreach ((int index, Peer other) in others.Index())
        {
            other.Ask("SetRegularPlayers", "player1=2&player2=14&player3=18");
            _server.Execute($"UPDATE regular_teams SET level = {(index + 1) * 3} WHERE uid = {other.Uid}");
        }

        Assert.Equal(others[..4].Select(other => other.Uid), Rivals());
        Assert.Equal(
            [2, 14, 18],
            ann.Ask("RegularEnemyPlayerInfo", $"fuid={others[0].Uid}").Items("player_list").Select(player => (int)player));
        foreach (string team in (string[])["player1=30&player2=2&player3=5", "player1=2&player2=2&player3=5", "player1=2&player2=5&player3=999"])
        {
            Assert.NotEqual(0, ann.Try("SetRegularPlayers", team).Number("err"));
        }

        int[] Rivals() => [.. ann.Ask("GetRegularInfo").Items("enemy_list").Select(rival => rival.Number("uid"))];
    }
}
