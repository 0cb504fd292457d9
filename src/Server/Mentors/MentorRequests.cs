namespace BackEnd;

/// <summary>
/// Mentors help an account's whole team in a match: one coach and one assistant, who stand on the chosen one of its pages.
/// </summary>
public static class MentorRequests
{
    private const int SparesForAnother = 5;

    /// <summary>A mentor costs ten pieces.</summary>
    private const int PiecesForSpare = 2;
    private const int MostPages = 3;
    private const int LongestName = 12;
    private const string Coach = "coach";
    private const string Assistant = "assistant";

    private static readonly Table s_mentors = Table.Of("mentors");
    private static readonly int s_coinsForPiece = Table.Of("items").Find("id", Reward.MentorPiece)!.Number("sell");

    [Request(TellsHoldings = true)]
    public static object GetCoachInfo(Call call) => Describe(call);

    [Request]
    public static object BuyCoach(Call call) => Hire(call, call.Number("type"));

    /// <summary>Pays for a mentor with pieces.</summary>
    [Request]
    public static object ComposeCoach(Call call) => Hire(call, new Reward(RewardKind.Item, Reward.MentorPiece, 1).Payment);

    /// <summary>Makes five spare assistants into the next one whom the account lacks.</summary>
    [Request]
    public static object ComposeAssistCoach(Call call)
    {
        int uid = call.Account.Uid;
        int[] given = [.. Enumerable.Range(1, SparesForAnother).Select(place => call.Number($"insid{place}")).Distinct()];
        if (given.Length < SparesForAnother || given.Except(SparesOf(call.Database, uid)).Any())
        {
            throw Refusal.Toast("It takes five spare assistants.", "需要五名多余的助教。");
        }

        Table.Row next = s_mentors.Rows.FirstOrDefault(mentor => mentor.Text("kind") == Assistant
                && mentor.Number("level") <= call.Account.Level && !Has(call, mentor.Number("id")))
            ?? throw Refusal.Toast("You have every assistant of your level.", "你已拥有当前等级的所有助教。");
        Array.ForEach(given, insid => call.Database.Execute($"DELETE FROM mentors WHERE uid = {uid} AND insid = {insid}"));
        return call.World.Bank.Grant(uid, $"{Assistant}:{next.Number("id")}").With(Describe(call));
    }

    /// <summary>Puts a coach on a page, with which the account plays from then on.</summary>
    [Request]
    public static object ChangeCoachByPage(Call call)
    {
        int coach = call.Number("coach_id");
        if (!Has(call, coach) || s_mentors.Find("id", coach)?.Text("kind") != Coach)
        {
            throw Refusal.Toast("You do not have this coach.", "你没有这名教练。");
        }

        (int uid, int page) = (call.Account.Uid, FindPage(call));
        call.Database.Execute($"""
            UPDATE mentor_pages SET coach = iif(page = {page}, {coach}, coach), is_chosen = page = {page} WHERE uid = {uid}
            """);
        return Describe(call);
    }

    /// <summary>The same with an assistant.</summary>
    [Request]
    public static object EquipAssistCoach(Call call)
    {
        (int uid, int insid) = (call.Account.Uid, call.Number("insid"));
        int assistant = (int)call.Database.Number($"SELECT id FROM mentors WHERE uid = {uid} AND insid = {insid}");
        if (s_mentors.Find("id", assistant)?.Text("kind") != Assistant)
        {
            throw Refusal.Toast("You do not have this assistant.", "你没有这名助教。");
        }

        int page = FindPage(call);
        call.Database.Execute($"""
            UPDATE mentor_pages SET assistant = iif(page = {page}, {assistant}, assistant), is_chosen = page = {page}
            WHERE uid = {uid}
            """);
        return Describe(call);
    }

    /// <summary>Opens another page, with the same pair as the chosen one.</summary>
    [Request]
    public static object BuyCoachPage(Call call)
    {
        int uid = call.Account.Uid;
        int page = (int)call.Database.Number($"SELECT max(page) FROM mentor_pages WHERE uid = {uid}") + 1;
        if (page > MostPages)
        {
            throw Refusal.Toast("You have all pairs already.", "你已拥有全部组合。");
        }

        Receipt receipt = call.World.Bank.Charge(
            uid, $"coin:{Economy.Rule("mentor_page_coin")}", call.Number("cost_type"));
        call.Database.Execute($"""
            INSERT INTO mentor_pages (uid, page, coach, assistant)
            SELECT uid, {page}, coach, assistant FROM mentor_pages WHERE uid = {uid} AND is_chosen
            """);
        call.Database.Execute($"UPDATE mentor_pages SET is_chosen = page = {page} WHERE uid = {uid}");
        return receipt.With(Describe(call));
    }

    [Request]
    public static object ModifyCoachPageName(Call call)
    {
        (int page, string name) = (FindPage(call), call.Words("name"));
        if (name.Length is 0 or > LongestName)
        {
            throw Refusal.Toast($"A name has 1 to {LongestName} characters.", $"名称需为1至{LongestName}个字符。");
        }

        call.Database.Execute(
            $"UPDATE mentor_pages SET name = {name} WHERE uid = {call.Account.Uid} AND page = {page}");
        return Describe(call);
    }

    /// <summary>
    /// What an account gets for a gift. Pieces and spare assistants bring mentors: who lacks nobody whom they could bring gets coins,
    /// as many as the bag pays for pieces.
    /// </summary>
    internal static Reward Exchange(Database database, int uid, Reward gift)
    {
        bool isPiece = gift is { Kind: RewardKind.Item, Key: Reward.MentorPiece };
        if ((!isPiece && gift.Kind != RewardKind.Assistant)
            || s_mentors.Rows.Any(mentor => (isPiece || mentor.Text("kind") == Assistant) && !Has(database, uid, mentor.Number("id"))))
        {
            return gift;
        }

        return new(RewardKind.Coin, 0, gift.Value * s_coinsForPiece * (isPiece ? 1 : PiecesForSpare));
    }

    /// <summary>The pair that an account plays with; nobody for no account.</summary>
    internal static int[] PairOf(Database database, int uid) => database.Find(
        $"SELECT coach, assistant FROM mentor_pages WHERE uid = {uid} AND is_chosen",
        row => (int[])[row.GetInt32(0), row.GetInt32(1)]) ?? [];

    /// <summary>Gives a new account the two whom everybody begins with.</summary>
    internal static void Begin(Database database, int uid)
    {
        int[] pair = Economy.Rules("start_mentors");
        Array.ForEach(pair, mentor => database.Execute($"INSERT INTO mentors (uid, id) VALUES ({uid}, {mentor})"));
        database.Execute($"""
            INSERT INTO mentor_pages (uid, page, coach, assistant, is_chosen) VALUES ({uid}, 1, {pair[0]}, {pair[1]}, 1)
            """);
    }

    /// <summary>Who asks for somebody whom he has is answered as at the first time, and pays nothing.</summary>
    private static object Hire(Call call, int payment)
    {
        (int uid, int id) = (call.Account.Uid, call.Number("id"));
        if (Has(call, id))
        {
            return Describe(call);
        }

        Table.Row mentor = s_mentors.Find("id", id) ?? throw Refusal.Toast("There is no such mentor.", "没有这名导师。");
        if (mentor.Number("level") > call.Account.Level)
        {
            throw Refusal.Toast(
                $"This mentor joins you at level {mentor.Number("level")}.",
                $"达到{mentor.Number("level")}级后才能请到这名导师。");
        }

        call.World.Bank.Charge(uid, mentor.Text("price"), payment);
        return call.World.Bank.Grant(uid, $"{mentor.Text("kind")}:{id}").With(Describe(call));
    }

    private static bool Has(Call call, int id) => Has(call.Database, call.Account.Uid, id);

    private static bool Has(Database database, int uid, int id)
        => database.Number($"SELECT count(*) FROM mentors WHERE uid = {uid} AND id = {id}") > 0;

    private static int FindPage(Call call)
    {
        int page = call.Number("page");
        return call.Database.Number(
            $"SELECT count(*) FROM mentor_pages WHERE uid = {call.Account.Uid} AND page = {page}") > 0
            ? page
            : throw Refusal.Toast("You do not have this pair.", "你没有这个组合。");
    }

    /// <summary>The first of each kind stays, and is the one on the pages.</summary>
    private static List<int> SparesOf(Database database, int uid) => database.All(
        $"""
        SELECT insid FROM mentors AS spare WHERE uid = {uid} AND EXISTS (
            SELECT 1 FROM mentors WHERE uid = {uid} AND id = spare.id AND insid < spare.insid)
        """,
        row => row.GetInt32(0));

    private static object Describe(Call call)
    {
        int uid = call.Account.Uid;
        (int Insid, int Id)[] all = [.. call.Database.All(
            $"SELECT insid, id FROM mentors WHERE uid = {uid} ORDER BY insid", row => (row.GetInt32(0), row.GetInt32(1)))];
        return new
        {
            coach_list = all.Select(
                each => new { insid = each.Insid, id = each.Id, count = all.Count(other => other.Id == each.Id) }),
            page_list = call.Database.All($"SELECT * FROM mentor_pages WHERE uid = {uid} ORDER BY page", row => new
            {
                page = row["page"],
                name = row["name"],
                coach_id = row["coach"],
                assist = Array.Find(all, each => each.Id == (int)(long)row["assistant"]).Insid,
            }),
            page = call.Database.Number($"SELECT page FROM mentor_pages WHERE uid = {uid} AND is_chosen"),
            frags = call.World.Bank.Count(uid, Reward.MentorPiece),
            page_coin = Economy.Rule("mentor_page_coin"),
        };
    }
}
