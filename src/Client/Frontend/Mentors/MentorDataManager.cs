using Newtonsoft.Json.Linq;

/// <summary>The mentors who exist, those whom the account has, and the pages on which they stand in pairs.</summary>
public static class MentorDataManager
{
    private const string Table = "mentors.csv";
    private const int NoPage = -1;

    private static List<MentorData>? s_all;

    [field: OfAccount]
    public static List<OwnMentor> Own { get; private set; } = [];

    [field: OfAccount]
    public static List<MentorPage> Pages { get; private set; } = [];

    /// <summary>The number of the page that the account plays with.</summary>
    [field: OfAccount]
    public static int Page { get; private set; } = NoPage;

    /// <summary>How many pieces it has to hire mentors with.</summary>
    [field: OfAccount]
    public static int Pieces { get; private set; }

    /// <summary>What another page costs, in coins.</summary>
    public static int PagePrice { get; private set; }

    public static MentorPage? Chosen => Pages.Find(page => page.Number == Page);

    /// <summary>The two on the chosen page.</summary>
    public static List<int> Pair => Chosen is { } page ? [page.Coach, page.Assistant] : [];

    /// <summary>The assistants of whom there are others of the same kind.</summary>
    public static List<int> Spares => [.. Own
        .Where(mentor => Own.Exists(other => other.Id == mentor.Id && other.Insid < mentor.Insid))
        .Select(mentor => mentor.Insid)];

    public static List<MentorData> All
    {
        get
        {
            if (s_all is null)
            {
                s_all = [];
                LobbyTable.Load(Table, text => s_all.AddRange(LobbyTable.Rows(Table, text, 1).Select(Read)));
            }

            return s_all;
        }
    }

    /// <summary>Who helps in a match: those whom it lends, or else the account's pair.</summary>
    public static List<int> HelpersIn(List<int>? lent) => lent is { Count: > 0 } ? lent : Pair;

    /// <summary>What a mentor is called, in the player's language.</summary>
    public static string NameOf(int id) => Localization.Localize(MentorTable.Find_rune_id(id)?.name_string ?? "");

    public static bool Has(int id) => Own.Exists(mentor => mentor.Id == id);

    /// <summary>Takes over whom the account has, and with whom it plays.</summary>
    public static void ReadOwn(string reply)
    {
        JToken detail = Reply.Detail(reply);
        Own = [.. detail.Items("coach_list").Select(entry => new OwnMentor(entry.Int("insid"), entry.Int("id")))];
        Pages = [.. detail.Items("page_list").Select(entry => new MentorPage(
            entry.Int("page"),
            entry.Text("name"),
            entry.Int("coach_id"),
            Own.Find(mentor => mentor.Insid == entry.Int("assist"))?.Id ?? 0))];
        (Page, Pieces, PagePrice) = (detail.Int("page"), detail.Int("frags"), detail.Int("page_coin"));
    }

    private static MentorData Read(LobbyRow row)
    {
        List<Reward> prices = Reward.List(row.Text(3));
        return new MentorData(
            row.Int(0),
            row.Text(1) == "coach",
            row.Int(2),
            prices.Find(price => price.Kind == RewardKind.Coin).Value,
            prices.Find(price => price.Kind == RewardKind.Item).Value);
    }
}
