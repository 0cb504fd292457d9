/*
 * Checks story mode through a running back end: which tasks earn stars, what a match pays, which
 * stages open and when chapter rewards come. Each test case gets its own server and a new player,
 * whose balance starts at 1000 coins. Play runs one match as the client would and returns the
 * reply, while Stored reads the account inside the server, so that the answer and the kept state
 * are checked apart.
 */
using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class StoryTests : IDisposable
{
    private const string Perfect = "team_score=30&enemy_scrore=0&score=30&two_points=9&three_points=9&rebound=9&block=9"
        + "&steal=9&assist=9&loose=9&dunk=9";

    private readonly TestServer _server = new();
    /// <summary>
    /// Not readonly, because a restart closes the connection and a new peer must log in to the same
    /// account.
    /// </summary>
    private Peer _ann;

    public StoryTests() => _ann = _server.Join("Ann");

    private Account Stored => _server.Peek(world => world.Accounts.Get(_ann.Uid));

    public void Dispose() => _server.Dispose();

    /// <summary>
    /// Indexes are those of the tasks done: 3 to 2 with one rebound gives "02", while 4 to 6 gives
    /// none although its two-pointers and rebound would do. A draw earns no star here, yet pays 350
    /// and opens stage 2.
    /// </summary>
    [Theory]
    [InlineData("team_score=4&enemy_scrore=6&two_points=2&rebound=1", "", 60, false)]
    [InlineData("team_score=3&enemy_scrore=3&two_points=0&rebound=0", "", 350, true)]
    [InlineData("team_score=3&enemy_scrore=2&two_points=1&rebound=1", "02", 350, true)]
    [InlineData("team_score=4&enemy_scrore=2&two_points=2&rebound=0", "01", 350, true)]
    public void AStageGivesAStarForEachTaskUnlessItIsLost(string deeds, string done, int coins, bool opensNext)
    {
        Assert.Equal(done, string.Concat(Play(1, deeds).Items("complete_list").Select(task => task.Number("index"))));
        Assert.Equal(1000 + coins, Stored.Coin);
        _server.Clock.Advance(TimeSpan.FromSeconds(120));
        _ann.Tell("ResetMatchStatus", "status=3");
        Assert.Equal(opensNext, _ann.Try("SetStoryResult", $"stage=2&playerid=2&{Perfect}").Number("err") == 0);
    }

    [Fact]
    public void AMatchIsPaidOnceAFirstClearOnceAndEveryStarStays()
    {
        // No match has been started yet, so the result is refused.
        Assert.NotEqual(0, _ann.Try("SetStoryResult", $"stage=1&playerid=2&{Perfect}").Number("err"));
        JsonNode first = Play(1, Perfect);
        _server.Restart();
        _ann = _server.Connect();
        _ann.LogIn("Ann");
        // Sending the same result again, even after a restart, repeats the first reply and pays
        // nothing more.
        Assert.Equal(first.ToJsonString(), _ann.Ask("SetStoryResult", $"stage=1&playerid=2&{Perfect}").ToJsonString());
        Assert.NotEqual(0, _ann.Try("SetStoryResult", $"stage=2&playerid=2&{Perfect}").Number("err"));
        Assert.NotEqual(0, _ann.Try("BattleEnd", "win=1&mode=21&player1=2").Number("err"));
        Assert.Equal((1350, 100), (Stored.Coin, Stored.Exp));

        // A repeated win pays 120 instead of 350, and the three stars stay though only the win was
        // achieved this time.
        JsonNode again = Play(1, "team_score=3&enemy_scrore=0&two_points=0&rebound=0");
        Assert.Equal((3, 1470), (again.Number("star"), Stored.Coin));
    }

    [Fact]
    public void ATaskThatWasDoneOnceKeepsItsStarAndTheResultCountsIt()
    {
        Assert.Equal("2: 02", Progress(Play(1, "team_score=3&enemy_scrore=2&two_points=1&rebound=1")));
        // The lost match adds nothing, but takes nothing away either.
        Assert.Equal("2: 02", Progress(Play(1, "team_score=4&enemy_scrore=6&two_points=2&rebound=0")));
        Assert.Equal("3: 012", Progress(Play(1, "team_score=4&enemy_scrore=2&two_points=2&rebound=0")));

        static string Progress(JsonNode reply)
        {
            string result = Stars(reply);
            Assert.Equal(result, Stars(reply.Items("story_list")[0].Items("stage_list")[0]));
            return result;
        }

        static string Stars(JsonNode stage) => $"{stage.Number("star")}: "
            + string.Concat(stage.Items("complete_list").Select(task => task.Number("index")));
    }

    [Fact]
    public void TheStoryAloneOpensAllItsChaptersAndEveryRewardIsTakenOnce()
    {
        // Relies on the table's order: each stage must be opened by those before it.
        foreach (Table.Row stage in Table.Of("story_stages").Rows)
        {
            int level = Stored.Level;
            JsonNode result = Play(stage.Number("id"), Perfect);
            Assert.Equal((3, Stored.Level - level), (result.Number("star"), result.Number("level_rewards")));
            int before = Stored.Coin;
            string chapter = $"map=1&part={stage.Number("part")}";
            _ann.Ask("ReceiveStoryStarReward", chapter);
            // Coins come only after stages such as 2, 4, 7 and 9.
            Assert.Equal(stage.Number("id") % 5 is 2 or 4, Stored.Coin > before);
            Assert.Null(_ann.Ask("ReceiveStoryStarReward", chapter)["rewards"]);
        }

        Assert.Equal(200, Stored.Cash);
    }

    private JsonNode Play(int stage, string deeds)
    {
        // Both steps come before the result, since one without a newly started match is refused.
        _server.Clock.Advance(TimeSpan.FromSeconds(120));
        _ann.Tell("ResetMatchStatus", "status=3");
        return _ann.Ask("SetStoryResult", $"stage={stage}&playerid=2&{deeds}");
    }
}
