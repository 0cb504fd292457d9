namespace BackEnd;

/// <summary>What is for sale, and the sale of items. Characters and looks are bought by the requests of their own.</summary>
public static class ShopRequests
{
    // So many does the first page show beside the large picture and the items.
    private const int CharactersToday = 2;
    private const int LooksToday = 3;

    private const int LargestCount = 9999;

    private static readonly Table s_looks = Table.OfLooks();
    private static readonly Table s_specials = Table.Of("specials");

    private static readonly Offer[] s_characters = Offers("characters", ShopPage.Characters, RewardKind.Character);
    private static readonly Offer[] s_dresses = Offers("looks", ShopPage.Looks, RewardKind.Skin);

    private static readonly Offer[] s_items =
    [
        .. Table.Of("shop").Rows.Select(row => new Offer(
            ShopPage.Items, row.Number("id"), row.Rewards("rewards").Single(), row.Rewards("price"),
            (OfferLabel)row.Numbers("label").SingleOrDefault(), row.Numbers("value").SingleOrDefault())),
    ];

    /// <summary>One of its two readers stops at the first list that it doesn't know, so "shop_list" is the last.</summary>
    [Request]
    public static object GetShopInfo(Call call)
    {
        // The first page has what the account still lacks, and each day begins with others.
        HashSet<int> owned = [.. call.Database.All(
            $"""
            SELECT id FROM characters WHERE uid = {call.Account.Uid} AND until = 0
            UNION SELECT id FROM skins WHERE uid = {call.Account.Uid} AND until = 0
            """,
            row => row.GetInt32(0))];
        List<Offer> characters = TurnTo(call.World.Today, s_characters.Where(offer => !owned.Contains(offer.Id)));
        Offer[] dresses = Dresses(call);
        List<Offer> looks = TurnTo(call.World.Today, dresses.Where(
            offer => offer.Way == OfferWay.Shop && !owned.Contains(offer.Id)
                && owned.Contains(s_looks.Find("skinID", offer.Id)!.Number("characterid"))));
        Dictionary<int, int> bought = BoughtToday(call);
        Offer[] items = [.. OnSale(call.World.Today)];
        return Replies.Join(
            new { shopversion = 1 },
            characters.Count > 0 ? new { new_player = characters[0].Feature() } : null,
            looks.Count > 0 ? new { new_skin = looks[0].Feature() } : null,
            new
            {
                shop_list = characters.Skip(1).Take(CharactersToday)
                    .Concat(looks.Take(LooksToday))
                    .Concat(items.Where(offer => offer.Label != OfferLabel.None))
                    .Select(offer => offer.Describe(ShopPage.First, bought))
                    .Concat(s_characters.Concat(dresses).Concat(items)
                        .Select(offer => offer.Describe(offer.Page, bought))),
            });
    }

    /// <summary>How many the account has bought today of what is sold so many times a day.</summary>
    [Request(TellsHoldings = true)]
    public static object GetPurchases(Call call)
        => new { bought_list = BoughtToday(call).Select(each => new { id = each.Key, num = each.Value }) };

    [Request]
    public static object BuyShopItem(Call call)
    {
        (int uid, int id, int count) = (call.Account.Uid, call.Number("id"), call.Number("num"));
        Offer offer = OnSale(call.World.Today).FirstOrDefault(offer => offer.Id == id)
            ?? throw Refusal.Toast("The shop does not have this.", "商店没有这件商品。");
        if (count is < 1 or > LargestCount)
        {
            throw Refusal.Toast("You cannot buy so many.", "购买数量不正确。");
        }

        int bought = BoughtToday(call).GetValueOrDefault(id) + count;
        if (offer.Label == OfferLabel.DailyLimit && bought > offer.Value)
        {
            throw Refusal.Toast("There are no more of them today.", "今日购买次数已达上限。");
        }

        call.World.Bank.Charge(uid, Reward.Write(offer.PriceNow), call.Number("cost"), count);
        call.Database.Execute($"""
            INSERT INTO purchases VALUES ({uid}, {id}, {call.World.Today.Number}, {bought})
            ON CONFLICT DO UPDATE SET day = excluded.day, count = excluded.count
            """);
        return call.World.Bank.Grant(uid, [offer.Sold with { Value = offer.Sold.Value * count }]);
    }

    /// <summary>What is sold for pieces of characters and of looks.</summary>
    [Request]
    public static object GetFragShopInfo(Call call) => new
    {
        player_frag = call.World.Bank.Count(call.Account.Uid, Reward.CharacterFragment),
        skin_frag = call.World.Bank.Count(call.Account.Uid, Reward.SkinFragment),
        player_shop = ForPieces(s_characters, Reward.CharacterFragment)
            .Select(offer => new { playerid = offer.Id, need_frag = offer.Price }),
        skin_shop = ForPieces(Dresses(call), Reward.SkinFragment)
            .Select(offer => new { skinid = offer.Id, need_frag = offer.Price }),
    };

    /// <summary>Runes come with levels or are bought one by one. Nobody draws them, so that costs nothing.</summary>
    [Request]
    public static object GetShopRuneInfo(Call call) => new { one_coin = 0, five_coin = 0, one_cash = 0, five_cash = 0 };

    /// <summary>What a character or a look costs an account now, as tables write prices; none if there is no such offer.</summary>
    internal static string? PriceOf(Call call, RewardKind kind, int id)
    {
        Offer? offer = (kind == RewardKind.Character ? s_characters : Dresses(call)).FirstOrDefault(offer => offer.Id == id);
        return offer?.Way == OfferWay.FirstDays
            ? throw Refusal.Toast("Your first days in the game give you this.", "这是新手福利，按天领取即可获得。")
            : offer is null ? null : Reward.Write(offer.PriceNow);
    }

    private static Offer[] Offers(string table, ShopPage page, RewardKind kind)
    {
        return [.. Table.Of(table).Rows.Select(Read)];

        Offer Read(Table.Row row)
        {
            Reward sold = new(kind, row.Number("id"), 1);
            Table.Row? special = s_specials.Rows.FirstOrDefault(each => each.Rewards("sold").Contains(sold));
            return new Offer(
                page, sold.Key, sold, row.Rewards("price"),
                (OfferLabel)(special?.Number("label") ?? 0), special?.Numbers("value").SingleOrDefault() ?? 0);
        }
    }

    /// <summary>The looks, as the caller can have them.</summary>
    private static Offer[] Dresses(Call call)
    {
        NewcomerDays days = new(call.World, call.Account.Uid);
        return Array.ConvertAll(s_dresses, offer => offer with { IsOfFirstDays = days.Give(offer.Sold) });
    }

    /// <summary>The items that are sold on a day. Some are there only at the weekend, and say when that ends.</summary>
    internal static IEnumerable<Offer> OnSale(Day today)
    {
        Day monday = new(today.FirstOfWeek + 7);
        return s_items.Where(offer => offer.Label != OfferLabel.Weekend || monday.Number - today.Number <= 2)
            .Select(offer => offer.Label == OfferLabel.Weekend ? offer with { Value = monday.Start } : offer);
    }

    private static IEnumerable<(int Id, int Price)> ForPieces(Offer[] offers, int piece) => offers
        .Where(offer => offer.Way != OfferWay.FirstDays)
        .Select(offer => (offer.Id, offer.PriceNow.FirstOrDefault(price => price.Key == piece).Value))
        .Where(offer => offer.Value > 0);

    private static List<Offer> TurnTo(Day today, IEnumerable<Offer> offers)
    {
        List<Offer> all = [.. offers];
        int first = all.Count == 0 ? 0 : today.Number % all.Count;
        return [.. all.Skip(first), .. all.Take(first)];
    }

    /// <summary>How many of each item the account has bought today.</summary>
    private static Dictionary<int, int> BoughtToday(Call call) => call.Database
        .All(
            $"SELECT offer, count FROM purchases WHERE uid = {call.Account.Uid} AND day = {call.World.Today.Number}",
            row => (Offer: row.GetInt32(0), Count: row.GetInt32(1)))
        .ToDictionary(each => each.Offer, each => each.Count);
}
