/*
 * Checks that the tables of rewards and prices fit together. Some tests let Ann live through a
 * number of days, which pays her the rewards of those days directly into the bank, and then buy
 * with real requests what she should be able to afford by then. The others compare tables with one
 * another, or look for double hours in several time zones, and need no purchases. The constants
 * describe her habits, so changing them changes what all the tests about days demand.
 */
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>
/// Ann plays five matches a day with character 2, wins every other, and takes all that there is to take. Here is what the
/// tables give her, and what they ask of her.
/// </summary>
public sealed class EconomyTests : IDisposable
{
    private const int Matches = 5;
    private const int Week = 7;
    private const int Skills = 5;

    private readonly TestServer _server = new();
    private readonly Peer _ann;
    /// <summary>
    /// The reply to GetSkillData, fetched by the first call of SkillsOf and used again by later
    /// ones, so it shows the offers as they stood at that first call.
    /// </summary>
    private JsonNode? _offers;

    public EconomyTests() => _ann = _server.Join("Ann");

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Somebody_can_be_bought_on_the_first_day()
    {
        // Day 1 counts three wins of five, and its rewards alone must pay for character 13 in
        // coins.
        Live(days: 1);
        Assert.Equal(13, Assert.Single(_ann.Ask("BuyPlayer", "id=13&cost_type=1").Items("rewards")).Number("key"));
    }

    [Fact]
    public void By_the_tenth_day_the_first_character_has_five_skills_in_five_slots()
    {
        // The first five skills on offer are learned and put on one after the other; a skill has
        // to be learned before it can be equipped.
        Live(days: 10);
        foreach (JsonNode skill in SkillsOf(2, "skills").Take(Skills))
        {
            _ann.Ask("LearnSkill", $"playerid=2&skill_id={skill.Number("id")}&cost_type=1");
            _ann.Ask("EquipOrOffSkill", $"playerid=2&skill_id={skill.Number("id")}");
        }
    }

    [Fact]
    public void By_the_thirtieth_day_these_five_skills_have_level_five()
    {
        Live(days: 30);
        JsonNode[] offers = SkillsOf(2, "skills");
        foreach (int skill in offers.Take(Skills).Select(offer => offer.Number("id")))
        {
            // The levels of a skill share the last five digits of their ids, and the first level's
            // id is those digits. Were the skill 201, then 201 and 100201 would both belong to it.
            // The first level is among the five.
            int[] levels = [.. offers.Select(offer => offer.Number("id")).Where(id => id % 100_000 == skill)];
            Assert.Equal(5, levels.Length);
            // Levels are learned in the order of the offers, and only the last of them is
            // equipped.
            Array.ForEach(levels, id => _ann.Ask("LearnSkill", $"playerid=2&skill_id={id}&cost_type=1"));
            _ann.Ask("EquipOrOffSkill", $"playerid=2&skill_id={levels[^1]}");
        }
    }

    [Fact]
    public void Two_hundred_days_pay_for_everybody_with_five_skills_a_style_and_a_second_look()
    {
        Live(days: 200);
        foreach (Table.Row character in Table.Of("characters").Rows)
        {
            int id = character.Number("id");
            // Pieces go first: with 60 or more of item 450 a character that has an item price is
            // bought for these, otherwise for coins. The count is taken anew for each character,
            // since the purchases before it have used some up.
            bool isForPieces = character.Text("price").Contains("item") && Pieces(450) >= 60;
            // Characters 2 and 5 are not bought here, but their skills are charged like those of
            // the others.
            if (id is not (2 or 5))
            {
                _ann.Ask("BuyPlayer", $"id={id}&cost_type={(isForPieces ? 5 : 1)}");
            }

            // The price of five skills and one fancy skill is taken from the bank in one sum
            // rather than by learning them, so that coins for the next characters must still be
            // left after it.
            int coins = SkillsOf(id, "skills").Take(Skills).Concat(SkillsOf(id, "fancy_skills").Take(1))
                .Sum(skill => skill.Number("needcoin"));
            _server.Peek(world => world.Bank.Charge(_ann.Uid, $"coin:{coins}"));
        }

        // What an account's first days give is not sold meanwhile, and some are sold for pieces alone.
        string given = string.Join('|', Rewards("newcomer_days", _ => true, "rewards"));
        // False sorts before true, so looks without a cash price come first and get the pieces
        // they depend on. Those that also cost cash share what remains.
        foreach (Table.Row look in Table.Of("looks").Rows
            .Where(look => look.Text("price").Length > 0 && !given.Contains($"skin:{look.Number("id")}"))
            .OrderBy(look => look.Text("price").Contains("cash")))
        {
            // With 39 of item 550 left, a look that has a cash price is bought with type 2; with
            // 40, or without a cash price, with type 6.
            bool isForPieces = Pieces(550) >= 40 || !look.Text("price").Contains("cash");
            _ann.Ask("BuyPlayerSkin", $"id={look.Number("id")}&type={(isForPieces ? 6 : 2)}");
        }
    }

    /// <summary>
    /// A look that has no price cannot be bought, so it must turn up in the column rewards3 of some
    /// story chapter, or nobody could get it there.
    /// </summary>
    [Fact]
    public void A_look_without_a_price_is_a_gift_of_the_story()
    {
        string gifts = string.Join('|', Rewards("story_chapters", _ => true, "rewards3"));
        Assert.All(
            Table.Of("looks").Rows.Where(look => look.Text("price").Length == 0),
            look => Assert.Contains($"skin:{look.Number("id")}", gifts));
    }

    [Fact]
    public void Nothing_is_on_sale_that_everybody_is_given()
    {
        // Lists of rewards are split at the bar, so that single entries such as character:28 can
        // be compared as whole texts.
        string[] given =
        [
            .. ((string[])["guide_rewards", "newcomer_days", "sign_days", "account_levels"])
                .SelectMany(table => Rewards(table, _ => true)).SelectMany(rewards => rewards.Split('|')),
            $"character:{Economy.Rule("start_character")}",
        ];
        const string Cheaper = "2";
        IEnumerable<string> onSale = Rewards("specials", special => special.Text("label") == Cheaper, "sold");
        // Without this the next check would also pass if no special had the label at all.
        Assert.NotEmpty(onSale);
        Assert.Empty(onSale.Intersect(given));
    }

    [Theory]
    [InlineData("Asia/Tokyo")]
    [InlineData("Asia/Shanghai")]
    [InlineData("Europe/Berlin")]
    [InlineData("America/New_York")]
    public void Everybody_finds_double_hours_in_an_evening_of_each_week(string zone)
    {
        TimeZoneInfo home = TimeZoneInfo.FindSystemTimeZoneById(zone);
        // January and July cover both winter and summer time. In Berlin 19:00 is 18:00 UTC in the
        // one and 17:00 UTC in the other.
        foreach (int month in (int[])[1, 7])
        {
            DateTimeOffset first = new(2030, month, 1, 0, 0, 0, TimeSpan.Zero);
            // Walks through the 168 hours of a week from the first of the month in UTC, and needs
            // one that begins between 19:00 and 21:00 at home and is a double hour.
            Assert.Contains(
                Enumerable.Range(0, Week * 24).Select(hour => first.AddHours(hour)),
                hour => TimeZoneInfo.ConvertTime(hour, home).Hour is >= 19 and < 22 && DoubleHours.Include(hour.ToUnixTimeSeconds()));
        }
    }

    [Fact]
    public void Nothing_sells_for_more_than_it_costs()
    {
        // Who can be had for pieces or for coins is worth more than the pieces.
        IEnumerable<(string Sold, string Prices)> offers = Table.Of("shop").Rows
            .Select(offer => (offer.Text("rewards"), offer.Text("price")))
            .Concat(Table.Of("characters").Rows.Select(character => (character.Text("price"), character.Text("price"))));
        Table items = Table.Of("items");
        // For each price in coins, what the items sold would bring must stay below it. Offers
        // without a coin price are passed over. A character's price stands on both sides, so its
        // pieces are weighed against its coins.
        Assert.All(offers, offer => Assert.All(
            Parts(offer.Prices, "coin"), price => Assert.True(Parts(offer.Sold, "item").Sum(Worth) < price[0], $"{offer}")));

        // Takes an item's number and amount. At a sell value of 20, three of them are worth 60; an
        // item that has no sell value is worth nothing.
        int Worth(int[] item)
            => items.Find("id", item[0])!.Text("sell") is { Length: > 0 } sell ? int.Parse(sell) * item[1] : 0;

        // From item:450:3|coin:500 the kind item gives [450, 3] and the kind coin gives [500].
        static IEnumerable<int[]> Parts(string list, string kind) => list.Split('|').Select(part => part.Split(':'))
            .Where(part => part[0] == kind)
            .Select(part => Array.ConvertAll(part[1..], int.Parse));
    }

    private static IEnumerable<string> Rewards(string table, Func<Table.Row, bool> isDue, string column = "rewards")
        => Table.Of(table).Rows.Where(isDue).Select(row => row.Text(column));

    private void Live(int days)
    {
        for (int day = 1; day <= days; day++)
        {
            // Whole division gives 3 wins on odd days, (5 + 1) / 2, and 2 on even ones, 5 / 2, so
            // two days make five wins in ten matches.
            int wins = (Matches + (day % 2)) / 2;
            // One entry for each source of income. Quest boxes come on days that their number
            // divides, signing in starts over after a week, so day 8 pays as day 1, and the story
            // moves on by one stage a day until no stage has that number.
            string[] today =
            [
                .. Enumerable.Range(0, Matches).Select(match => match < wins ? "win" : "lose").Select(end =>
                    $"coin:{Economy.Rule($"{end}_coin")}|exp:{Economy.Rule($"{end}_exp")}"
                        + $"|character_exp:2:{Economy.Rule($"{end}_exp")}"),
                .. Enumerable.Repeat(
                    $"item:450:{Economy.Rule("win_player_pieces")}|item:550:{Economy.Rule("win_look_pieces")}", wins),
                .. Rewards("quests", _ => true).Take(3),
                .. Rewards("quest_boxes", box => day % box.Number("days") == 0),
                .. Rewards("reward_boxes", box => box.Number("wins") <= wins),
                .. Rewards("sign_days", sign => sign.Number("day") == ((day - 1) % Week) + 1),
                .. Rewards("story_stages", stage => stage.Number("id") == day, "first_rewards"),
            ];
            // Grants the whole day at once and leaves the server's clock alone, so 200 days of
            // income arrive on the server's first day.
            _server.Peek(world => world.Bank.Grant(_ann.Uid, string.Join('|', today)));
        }
    }

    private int Pieces(int item) => _server.Peek(world => world.Bank.Count(_ann.Uid, item));

    /// <summary>What a character can learn, the first things first. A game asks for that once, too.</summary>
    private JsonNode[] SkillsOf(int character, string kind) => (_offers ??= _ann.Ask("GetSkillData")).Items("player_skill")
        .Single(player => player.Number("player_id") == character).Items(kind);
}
