using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class LadderTests
{
    [Theory]
    [InlineData(21, 0, "W", 21, 1, "")]
    [InlineData(19, 0, "LL", 19, 0, "")]
    [InlineData(18, 1, "LL", 19, 2, "")]
    [InlineData(14, 0, "WWW", 14, 4, "")]
    [InlineData(21, 2, "WWL", 21, 3, "10")]
    [InlineData(21, 3, "WLW", 20, 1, "")]
    [InlineData(21, 3, "LWL", 21, 2, "")]
    [InlineData(2, 5, "WWW", 1, 3, "")]
    [InlineData(1, 0, "L", 2, 4, "")]
    public void ResultsMoveAStanding(int stage, int star, string results, int stageAfter, int starAfter, string series)
    {
        Standing after = results.Aggregate(new Standing(stage, star), (now, result) => now.After(result == 'W'));
        Assert.Equal((stageAfter, starAfter, series), (after.Stage, after.Star, after.Series));
    }

    [Fact]
    public void ASeasonIsPaidAndToldOnceAndThenStandsInTheHistory()
    {
        using TestServer server = new();
        Peer ann = server.Join("Ann");
        server.Execute($"UPDATE accounts SET rank_stage = 14");
        Array.ForEach([5, 2, 5], id => server.Peek(world => world.Ladder.Record(ann.Uid, new RankedGame(id, 21, id))));
        JsonNode running = ann.Ask("GetRankGameUserInfo");
        Assert.Equal(
            (1, 3, 0), (running.Number("upgrade_status"), running.Number("total_win"), running.Number("last_rank")));

        // Every third win in a row brings another star, and the count towards the next begins anew.
        Assert.Equal((0, 3), (running.Number("stay_win"), running.Number("max_stay_win")));
        Assert.InRange(
            (long)running.Member("nowdt") * 1000, (long)running.Member("start_dt"), (long)running.Member("end_dt"));
        Assert.Single(ann.Ask("GetRankGameStageInfo", "stage=14").Items("user_list"));
        Assert.Empty(ann.Ask("GetRankGameStageInfo", "stage=13").Items("user_list"));

        server.Stop();
        server.Clock.Advance(TimeSpan.FromDays(31));
        server.Restart();
        ann = server.Connect();
        ann.LogIn("Ann");
        foreach (int lastRank in (int[])[14, 0])
        {
            JsonNode next = ann.Ask("GetRankGameUserInfo");
            Assert.Equal(
                (lastRank, 21, 0, 1000, 100),
                (next.Number("last_rank"), next.Number("stage"), next.Number("total"), next.Number("coin"),
                    next.Number("cash")));
        }

        JsonNode past = Assert.Single(ann.Ask("GetSeasonHistory").Items("history_list"));
        Assert.Equal((14, 5), (past.Number("stage"), past.Number("useful_player")));

        // The clock is set back over the season's end, which gives him his stage back, and runs over it again.
        server.Clock.AdjustTime(server.Clock.GetUtcNow().AddDays(-31));
        Assert.Equal(14, ann.Ask("GetRankGameUserInfo").Number("stage"));
        server.Peek(world => world.Ladder.Record(ann.Uid, new RankedGame(5, 21, 5)));
        server.Clock.AdjustTime(server.Clock.GetUtcNow().AddDays(31));
        JsonNode again = ann.Ask("GetRankGameUserInfo");
        Assert.Equal(
            (0, 21, 1000, 100),
            (again.Number("last_rank"), again.Number("stage"), again.Number("coin"), again.Number("cash")));
        JsonNode prize = Assert.Single(ann.Ask("GetMailInfo").Items("mail_list"), mail => mail.Number("mail_type") == 2);
        Assert.Equal([6000, 200], prize.Items("rewards").Select(reward => reward.Number("value")));
        Assert.Equal(
            [5, 5, 2, 5], ann.Ask("GetUserRankGames").Items("game_list").Select(game => game.Number("playerid")));

        // A clock that is behind for once takes nothing from the season that runs.
        server.Execute($"UPDATE accounts SET rank_stage = 10");
        server.Peek(world => world.Ladder.Record(ann.Uid, new RankedGame(5, 21, 5)));
        server.Clock.AdjustTime(server.Clock.GetUtcNow().AddDays(-31));
        Assert.NotEqual(10, ann.Ask("GetRankGameUserInfo").Number("stage"));
        server.Clock.AdjustTime(server.Clock.GetUtcNow().AddDays(31));
        Assert.Equal(10, ann.Ask("GetRankGameUserInfo").Number("stage"));
    }

    [Fact]
    public void ASeasonEndsForThoseWhoAreAwayToo()
    {
        using TestServer server = new();
        (Peer ann, Peer bob) = (server.Join("Ann"), server.Join("Bob"));
        server.Befriend(ann, bob);
        server.Execute($"UPDATE accounts SET rank_stage = 14");
        server.Peek(world => world.Ladder.Record(bob.Uid, new RankedGame(5, 21, 5)));
        bob.HangUp();
        server.Clock.Advance(TimeSpan.FromDays(31));

        // Also where the first who comes is refused.
        Assert.NotEqual(0, ann.Try("ApplyFriend", $"fuid={bob.Uid}").Number("err"));
        Assert.Equal(21, Assert.Single(ann.Ask("GetFriendList").AsArray())!.Number("rank_stage"));
        Assert.Equal(1, server.Peek(world => world.Database.Number(
            $"SELECT count(*) FROM mails WHERE uid = {bob.Uid} AND title LIKE '%season%'")));
    }

    [Theory]
    [InlineData(31, 14)]
    [InlineData(31 + 92, 0)]
    public void OnlyTheEndOfTheLastSeasonIsToldAsThat(int days, int told)
    {
        using TestServer server = new();
        Peer ann = server.Join("Ann");
        server.Execute($"UPDATE accounts SET rank_stage = 14");
        server.Peek(world => world.Ladder.Record(ann.Uid, new RankedGame(5, 21, 5)));
        server.Clock.Advance(TimeSpan.FromDays(days));
        ann = server.Connect();
        ann.LogIn("Ann");
        Assert.Equal(told, ann.Ask("GetRankGameUserInfo").Number("last_rank"));
        Assert.Single(ann.Ask("GetMailInfo").Items("mail_list"), mail => mail.Number("mail_type") == 2);
    }
}
