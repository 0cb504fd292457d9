using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class RankingTests : IDisposable
{
    private const int Guard = 2;
    private const int Centre = 14;

    private readonly TestServer _server = new();
    private readonly Peer _ann;
    private readonly Peer _bob;

    public RankingTests() => (_ann, _bob) = (_server.Join("Ann"), _server.Join("Bob"));

    public void Dispose() => _server.Dispose();

    [Fact]
    public void This_seasons_matches_between_people_are_ranked_by_what_was_done_with_a_position()
    {
        Play(_ann, Guard, "WWWL");
        Play(_ann, Centre, "WW");
        Play(_bob, Centre, "WWWWLLLLLL");
        Play(_bob, Centre, "WWWWWWWWW", mode: 10);

        Assert.Equal(["Ann 5", "Bob 4"], List("GetWinNumRankInfo", "0", "win_num"));
        Assert.Equal(["Bob 4", "Ann 2"], List("GetWinNumRankInfo", "C", "win_num"));
        Assert.Empty(List("GetWinNumRankInfo", "SF", "win_num"));
        Assert.Equal(["Ann 5", "Bob 4"], List("GetMVPRankInfo", "0", "mvp"));
        Assert.Equal(["Bob 40"], List("GetWinRateRankInfo", "0", "win_rate"));
        Play(_ann, Guard, "W");
        Assert.Equal(6, _ann.Ask("GetWinRankList").Number("my_win_num"));
        Assert.Equal(["Ann 5", "Bob 4"], List("GetWinNumRankInfo", "0", "win_num"));
        Assert.Equal(85.7, (double?)_ann.Ask("GetWinRateRankInfo", "pos=0")["my_win_rate"]);
    }

    [Theory]
    [InlineData("CoinRankInfo", "coin:1")]
    [InlineData("LevelRankInfo", "exp:1")]
    public void Of_all_time_everybody_has_a_place_and_of_equals_the_older_account_the_better(string ranking, string more)
    {
        Assert.Equal((2, "Ann Bob"), Places());
        _server.Peek(world => world.Bank.Grant(_bob.Uid, more));

        // His own place is told at once, the list once a minute.
        Assert.Equal((1, "Ann Bob"), Places());
        _server.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal((1, "Bob Ann"), Places());

        (int Own, string Best) Places()
        {
            JsonNode reply = _bob.Ask(ranking);
            return (reply.Number("my_rank"), string.Join(' ', reply.Items("ranklist").Select(each => each.Words("name"))));
        }
    }

    [Fact]
    public void Whoever_plays_ranked_matches_stands_in_the_ranking_by_division()
    {
        Assert.Equal(0, _ann.Ask("GetQualifyingRankInfo").Number("my_rank"));
        _server.Peek(world => world.Ladder.Record(_ann.Uid, new RankedGame(5, 21, 12)));
        _server.Clock.Advance(TimeSpan.FromMinutes(1));
        JsonNode ranking = _ann.Ask("GetQualifyingRankInfo");
        Assert.Equal((21, 1), (ranking.Number("my_rank"), ranking.Number("my_star")));
        Assert.Equal(["Ann"], ranking.Items("rank_list").Select(line => line.Words("name")));
    }

    [Fact]
    public void The_best_by_wins_get_a_mail_when_the_season_ends_and_only_one()
    {
        Play(_ann, Guard, "WW");
        Play(_bob, Guard, "W");
        for (int day = 0; day < 2; day++)
        {
            // The season ends with June.
            Peer bob = _server.Return("Bob", TimeSpan.FromDays(31));
            Assert.Empty(bob.Ask("GetWinNumRankInfo", "pos=0").Items("rank_list"));
            Assert.Equal(["cash:100", "cash:70"], _server.Peek(world => world.Database.All(
                $"SELECT rewards FROM mails WHERE kind = {(int)MailKind.Rankings} ORDER BY id", row => row.GetString(0))));
        }
    }

    [Fact]
    public void A_season_that_the_clock_had_ended_too_early_is_paid_when_it_ends()
    {
        DateTimeOffset today = _server.Clock.GetUtcNow();
        foreach (int days in (int[])[400, 0, 31])
        {
            _server.Clock.AdjustTime(today.AddDays(days));
            _ann.LogIn("Ann");
            if (days == 0)
            {
                Play(_ann, Guard, "W");
            }
        }

        Assert.Equal(1, _server.Peek(world => world.Database.Number(
            $"SELECT count(*) FROM mails WHERE kind = {(int)MailKind.Rankings}")));
    }

    private void Play(Peer player, int character, string results, int mode = 3)
    {
        foreach (char result in results)
        {
            long now = _server.Peek(world => world.Now);
            _server.Execute($"""
                INSERT INTO matches (uid, mode, begun, ended, report, character, won, mvp)
                VALUES ({player.Uid}, {mode}, {now}, {now}, '', {character}, {result == 'W'}, {result == 'W'})
                """);
        }
    }

    private IEnumerable<string> List(string function, string position, string value)
        => _ann.Ask(function, $"pos={position}").Items("rank_list").Select(line => $"{line.Words("name")} {line[value]}");
}
