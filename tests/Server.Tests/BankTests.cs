using System.Text.Json;
using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class BankTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly Peer _ann;

    public BankTests() => _ann = _server.Join("Ann");

    private long Now => _server.Clock.GetUtcNow().ToUnixTimeSeconds();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void AReplyNamesTheGiftsBeforeWhatTheAccountNowHas()
    {
        JsonNode reply = Grant("coin:50|cash:5|item:450:3|exp:100|character:17");
        Assert.Equal(
            ["rewards", "coin", "cash", "player_frag", "skin_frag", "player_list"],
            reply.AsObject().Select(member => member.Key));

        // The second level pays too.
        Assert.Equal(
            [(1, 0, 50), (6, 0, 5), (98, 450, 3), (26, 0, 100), (2, 17, 1), (1, 0, 200)],
            reply.Items("rewards").Select(gift => (gift.Number("type"), gift.Number("key"), gift.Number("value"))));
        Assert.Equal((1250, 105, 3, 0), (
            reply.Number("coin"), reply.Number("cash"), reply.Number("player_frag"), reply.Number("skin_frag")));
        Assert.Equal([2, 5, 17], reply.Items("player_list").Select(character => character.Number("id")));
    }

    [Fact]
    public void ATrialGrowsByAnotherAndEndsWithWhatIsForGood()
    {
        (string Gift, long? End)[] steps =
        [
            ("character:17:2h|skin:1128:1d", 2 * 3600), ("character:17:1h", 3 * 3600), ("character:17", null),
            ("character:17:1h", null),
        ];
        foreach ((string gift, long? end) in steps)
        {
            Grant(gift);
            JsonNode owned = _ann.Ask("GetPlayers");
            JsonNode character = owned.Items("player_list").Single(character => character.Number("id") == 17);
            Assert.Equal(end is null ? 0 : Now + end, (long)character.Member("end_time"));
            Assert.Equal(Now + (24 * 3600), (long)Assert.Single(owned.Items("skin_list")).Member("end_dt"));
        }
    }

    [Theory]
    [InlineData("coin:400|cash:60", 1, "", 600, 100, 5)]
    [InlineData("coin:400|cash:60", 2, "", 1000, 40, 5)]
    [InlineData("item:450:5", 5, "", 1000, 100, 0)]
    [InlineData("coin:1000", 0, "", 0, 100, 5)]
    [InlineData("coin:1001", 1, "You do not have enough coins.", 1000, 100, 5)]
    [InlineData("cash:101", 2, "You do not have enough gems.", 1000, 100, 5)]
    [InlineData("item:450:6", 5, "You do not have enough of them.", 1000, 100, 5)]
    [InlineData("item:550:1", 6, "You do not have enough of them.", 1000, 100, 5)]
    [InlineData("coin:400", 2, "It is not sold for that.", 1000, 100, 5)]
    public void APriceIsPaidWholeOrNotAtAll(
        string prices, int payment, string refusal, int coin, int cash, int fragments)
    {
        Grant("item:450:5");
        Exception? error = Record.Exception(() => _server.Peek(world => world.Bank.Charge(_ann.Uid, prices, payment)));
        Assert.Equal(refusal, error?.Message ?? "");
        Assert.Equal((coin, cash, fragments), _server.Peek(world => (
            world.Accounts.Get(_ann.Uid).Coin, world.Accounts.Get(_ann.Uid).Cash, world.Bank.Count(_ann.Uid, 450))));
    }

    [Fact]
    public void DoublingsAddUpAndAreToldAtTheLogin()
    {
        Grant("double_coin:3|double_coin:4|double_exp:1h");
        Grant("double_exp:1h");
        JsonNode account = _ann.LogIn("Ann").Member("detail");
        Assert.Equal(
            (7, 0, 0, Now + 7200),
            (account.Number("double_coin_count"), account.Number("double_coin_dt"), account.Number("double_exp_count"),
                (long)account.Member("double_exp_dt")));
    }

    private JsonNode Grant(string rewards)
        => _server.Peek(world => JsonSerializer.SerializeToNode(world.Bank.Grant(_ann.Uid, rewards)))!;
}
