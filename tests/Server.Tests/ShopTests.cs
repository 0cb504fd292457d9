using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>Ann has characters 2 and 5.</summary>
public sealed class ShopTests : IDisposable
{
    private const int StreetBox = 1;
    private const int DoubleCoins = 3;
    private const int WeekendPack = 5;

    private readonly TestServer _server = new();
    private readonly Peer _ann;

    public ShopTests()
    {
        _ann = _server.Join("Ann");
        _server.Peek(world => world.Bank.Grant(_ann.Uid, "coin:9000|cash:100"));
    }

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData(StreetBox, 2, 1, 9000, 200, 5)]
    [InlineData(DoubleCoins, 3, 2, 10000, 164, 15)]
    public void Items_are_paid_by_the_piece_less_their_discount(
        int offer, int count, int currency, int coin, int cash, int item)
    {
        JsonNode reply = Buy(offer, count, currency);
        Assert.Equal((coin, cash), (reply.Number("coin"), reply.Number("cash")));
        JsonNode got = Assert.Single(reply.Items("rewards"));
        Assert.Equal((item, count), (got.Number("key"), got.Number("value")));
    }

    [Fact]
    public void What_is_sold_three_times_a_day_is_there_again_on_the_next()
    {
        Buy(StreetBox, 2);
        Buy(StreetBox, 1);
        Assert.Equal("There are no more of them today.", Try(StreetBox, 1));
        Assert.Equal(3, OfferOf(StreetBox).Number("limit_time"));
        _server.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(0, OfferOf(StreetBox).Number("limit_time"));
        Buy(StreetBox, 3);
    }

    [Fact]
    public void What_is_sold_at_the_weekend_says_when_that_ends_and_is_gone_on_monday()
    {
        Buy(WeekendPack, 1);
        DateTimeOffset end = DateTimeOffset.FromUnixTimeSeconds(
            long.Parse(OfferOf(WeekendPack).Words("label_value")));
        Assert.Equal(new DateTimeOffset(2030, 6, 3, 0, 0, 0, TimeSpan.FromHours(9)), end);
        _server.Clock.SetUtcNow(end);
        Assert.Equal("The shop does not have this.", Try(WeekendPack, 1));
        Assert.DoesNotContain(ItemsOnSale(), offer => offer.Number("id") == WeekendPack);
    }

    [Fact]
    public void The_first_page_has_others_each_day_and_nobody_whom_the_account_has()
    {
        JsonNode before = _ann.Ask("GetShopInfo");
        Assert.Equal("shop_list", ((JsonObject)before).Last().Key);
        _server.Clock.Advance(TimeSpan.FromDays(1));
        JsonNode after = _ann.Ask("GetShopInfo");
        Assert.NotEqual(before["new_player"]!.Number("key"), after["new_player"]!.Number("key"));
        Assert.Equal([1105], Looks(after));

        _ann.Ask("BuyPlayerSkin", "id=1105&type=2");
        Assert.Empty(Looks(_ann.Ask("GetShopInfo")));

        static IEnumerable<int> Looks(JsonNode reply) => reply.Items("shop_list")
            .Where(offer => offer.Number("shop_page") == 1 && offer.Number("type") == 3)
            .Select(offer => offer.Number("key"))
            .Order();
    }

    [Fact]
    public void Pieces_buy_what_has_a_price_in_them()
    {
        JsonNode all = _ann.Ask("GetFragShopInfo");
        Assert.Equal(60, all.Items("player_shop").Single(offer => offer.Number("playerid") == 12).Number("need_frag"));
        Assert.DoesNotContain(all.Items("player_shop"), offer => offer.Number("playerid") == 8);
        Assert.Equal(30, all.Items("skin_shop").Single(offer => offer.Number("skinid") == 1112).Number("need_frag"));
        Assert.DoesNotContain(all.Items("skin_shop"), offer => offer.Number("skinid") == 1114);
    }

    [Theory]
    [InlineData("BuyPlayer", "id=21&cost_type=1", "character:21", "coin", 2880)]
    [InlineData("BuyPlayerUseFrag", "playerid=21", "character:21", "player_frag", 48)]
    [InlineData("BuyPlayerSkin", "id=1113&type=2", "skin:1113", "cash", 63)]
    public void A_sale_takes_the_reduced_price(string function, string query, string sold, string purse, int price)
    {
        _server.Peek(world => world.Bank.Grant(_ann.Uid, "character:13|item:450:60"));
        int before = _ann.Ask("GetBagInfo").Number(purse);
        Assert.Equal(before - price, _ann.Ask(function, query).Number(purse));
        JsonNode offer = _ann.Ask("GetShopInfo").Items("shop_list").Last(
            offer => $"{(offer.Number("type") == 2 ? "character" : "skin")}:{offer.Number("key")}" == sold);
        Assert.Equal(("2", sold == "skin:1113" ? "70" : "80"), (offer.Words("label"), offer.Words("label_value")));
    }

    [Fact]
    public void A_look_of_an_accounts_first_days_is_sold_for_pieces_once_they_are_over()
    {
        _server.Peek(world => world.Bank.Grant(_ann.Uid, "item:550:40"));
        Assert.Equal("5", Way(_ann));
        Assert.Equal("Your first days in the game give you this.", _ann.Try("BuySkinUseFrag", "skinid=1102").Words("reason"));
        Peer ann = _server.Return("Ann", TimeSpan.FromDays(14));
        Assert.Equal("2", Way(ann));
        Assert.Equal(0, ann.Ask("BuySkinUseFrag", "skinid=1102").Number("skin_frag"));

        static string Way(Peer ann) => ann.Ask("GetShopInfo").Items("shop_list").Last(offer => offer.Number("key") == 1102).Words("goway");
    }

    [Theory]
    [InlineData("id=99&num=1&cost=1", "The shop does not have this.")]
    [InlineData("id=2&num=0&cost=1", "You cannot buy so many.")]
    [InlineData("id=2&num=10000&cost=1", "You cannot buy so many.")]
    [InlineData("id=2&num=100&cost=1", "You do not have enough coins.")]
    [InlineData("id=4&num=5&cost=2", "You do not have enough gems.")]
    [InlineData("id=4&num=1&cost=1", "It is not sold for that.")]
    [InlineData("id=1&num=4&cost=1", "There are no more of them today.")]
    public void What_is_refused_changes_nothing(string query, string reason)
    {
        string before = Everything();
        Assert.Equal(reason, _ann.Try("BuyShopItem", query).Words("reason"));
        Assert.Equal(before, Everything());
    }

    private JsonNode Buy(int offer, int count, int currency = 1)
        => _ann.Ask("BuyShopItem", $"id={offer}&num={count}&cost={currency}&index=0");

    private string Try(int offer, int count)
        => _ann.Try("BuyShopItem", $"id={offer}&num={count}&cost=1&index=0").Words("reason");

    private JsonNode OfferOf(int item) => ItemsOnSale().Single(offer => offer.Number("id") == item);

    private IEnumerable<JsonNode> ItemsOnSale()
        => _ann.Ask("GetShopInfo").Items("shop_list").Where(offer => offer.Number("shop_page") == 4);

    private string Everything() => _ann.Ask("GetBagInfo").ToJsonString() + _ann.Ask("GetShopInfo").ToJsonString();
}
