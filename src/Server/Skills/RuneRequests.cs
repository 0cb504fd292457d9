namespace BackEnd;

/// <summary>
/// Runes raise a rating of all of an account's characters while they lie in a slot. The level that opens a slot also
/// brings a rune for it, and from then on another is sold: for another rating, so that no choice is the stronger one.
/// </summary>
public static class RuneRequests
{
    private static readonly Table s_runes = Table.Of("runes");
    private static readonly Table s_slots = Table.Of("rune_slots");

    [Request(TellsHoldings = true)]
    public static object GetRuneInfo(Call call) => Describe(call);

    /// <summary>Puts a rune into a slot, from wherever it lay, and takes out what lay there.</summary>
    [Request]
    public static object EquipRune(Call call)
    {
        Table.Row rune = FindOwn(call);
        (int uid, int kind, int pos) = (call.Account.Uid, rune.Number("kind"), call.Number("pos"));
        Table.Row slot = s_slots.Rows.FirstOrDefault(row => row.Number("kind") == kind && row.Number("pos") == pos)
            ?? throw Refusal.Toast("There is no such slot.", "没有这个符文槽。");
        if (slot.Number("level") > call.Account.Level)
        {
            throw Refusal.Toast("This slot is still closed.", "该符文槽尚未开启。");
        }

        call.Database.Execute($"INSERT OR REPLACE INTO runes VALUES ({uid}, {kind}, {pos}, {rune.Number("id")})");
        return Describe(call);
    }

    [Request]
    public static object TakeOffRune(Call call)
    {
        call.Database.Execute(
            $"DELETE FROM runes WHERE uid = {call.Account.Uid} AND id = {FindOwn(call).Number("id")}");
        return Describe(call);
    }

    /// <summary>Sells the rune that "type" names.</summary>
    [Request]
    public static Receipt BuyShopRune(Call call)
    {
        (int uid, int id) = (call.Account.Uid, call.Number("type"));
        Table.Row rune = s_runes.Find("id", id) is { } row && row.Text("price").Length > 0
            ? row
            : throw Refusal.Toast("This rune is not sold.", "没有出售该符文。");
        int level = rune.Number("level");
        if (level > call.Account.Level)
        {
            throw Refusal.Toast($"It is sold from level {level} on.", $"达到{level}级后才能购买。");
        }

        if (Own(call).Contains(rune))
        {
            throw Refusal.Toast("You have this rune already.", "你已拥有该符文。");
        }

        call.World.Bank.Charge(uid, rune.Text("price"));
        return call.World.Bank.Grant(uid, $"crest:{id}");
    }

    /// <summary>What an account's runes add in a match.</summary>
    internal static IEnumerable<RoomFile.Rune> Bonuses(Database database, int uid) => database
        .All($"SELECT id FROM runes WHERE uid = {uid}", row => s_runes.Find("id", row.GetInt32(0)))
        .OfType<Table.Row>()
        .Select(rune => new RoomFile.Rune((uint)rune.Number("rating"), rune.Number("value")));

    private static Table.Row FindOwn(Call call)
        => Own(call).Find(rune => rune.Number("id") == call.Number("insid"))
            ?? throw Refusal.Toast("You do not have this rune.", "你没有这个符文。");

    private static List<Table.Row> Own(Call call)
    {
        List<int> given = call.Database.All(
            $"SELECT id FROM crests WHERE uid = {call.Account.Uid}", row => row.GetInt32(0));
        return [.. s_runes.Rows.Where(rune => given.Contains(rune.Number("id"))
            || (rune.Text("price").Length == 0 && rune.Number("level") <= call.Account.Level))];
    }

    /// <summary>An account has one of each, so the rune's own number is that of its kind too.</summary>
    private static object Describe(Call call)
    {
        Dictionary<int, int> slots = call.Database
            .All($"SELECT id, pos FROM runes WHERE uid = {call.Account.Uid}", row => (row.GetInt32(0), row.GetInt32(1)))
            .ToDictionary();
        return new
        {
            rune_list = Own(call).Select(rune => new
            {
                insid = rune.Number("id"),
                dataid = rune.Number("id"),
                level = 1,
                type = rune.Number("kind"),
                pos = slots.GetValueOrDefault(rune.Number("id")),
            }),
        };
    }
}
