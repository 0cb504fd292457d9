namespace BackEnd;

/// <summary>
/// What an account has done in all of its matches: feats in three grades, each of which pays once. A grade that brings a title
/// counts only matches between people who have met in a queue.
/// </summary>
internal sealed class Feats(World world, int uid)
{
    private static readonly Table s_feats = Table.Of("feats");

    private readonly Dictionary<string, int> _all = Count(world, uid, fromQueues: false);
    private readonly Dictionary<string, int> _fromQueues = Count(world, uid, fromQueues: true);

    /// <summary>The grades that were taken. Every account is asked for them again and again, so it is one question.</summary>
    private readonly HashSet<int> _taken = [.. TakenGrades(world.Database, uid)];

    [News("ach_red_point")]
    internal static int HasNews(World world, int uid)
    {
        Feats feats = new(world, uid);
        return s_feats.Rows.Any(feats.IsDue) ? 1 : 0;
    }

    /// <summary>The highest grade of each feat that was taken, by the feat's number.</summary>
    public static Dictionary<int, int> Taken(Database database, int uid) => TakenGrades(database, uid)
        .GroupBy(id => id / 10)
        .ToDictionary(grades => grades.Key, grades => grades.Max() % 10);

    public object Describe() => new
    {
        achievement_list = s_feats.Rows.Select(row => new
        {
            id = row.Number("id"),
            get_reward = _taken.Contains(row.Number("id")) ? 1 : 0,
            schedule = Math.Min(Done(row), row.Number("target")),
            complete = Done(row) >= row.Number("target") ? 1 : 0,
            cond_value = row.Number("target"),
            rewards = world.Bank.Describe(uid, row.Rewards("rewards")),
        }),
        title_list = world.Database.All($"SELECT id FROM titles WHERE uid = {uid} ORDER BY id", row => row.GetInt32(0)),
        gtitle = TitleOf(world.Database, uid),
    };

    public Receipt Submit(int id)
    {
        if (s_feats.Find("id", id) is not { } row || !IsDue(row))
        {
            throw Refusal.Toast("There is nothing to take yet.", "还没有可以领取的奖励。");
        }

        world.Bank.Claim(uid, $"feat/{id}");
        _taken.Add(id);
        Receipt receipt = world.Bank.Grant(uid, row.Rewards("rewards"));
        world.News.Tell(uid);
        return receipt.With(Describe());
    }

    /// <summary>The title that everybody sees beside his name; 0 for none.</summary>
    public static int TitleOf(Database database, int uid)
        => (int)database.Number($"SELECT id FROM titles WHERE uid = {uid} AND is_worn");

    private static List<int> TakenGrades(Database database, int uid) => database.All(
        $"SELECT what FROM claims WHERE uid = {uid} AND what BETWEEN 'feat/' AND 'feat/~'",
        row => int.Parse(row.GetString(0)["feat/".Length..]));

    private static Dictionary<string, int> Count(World world, int uid, bool fromQueues) => world.Database.Find(
        $"""
        SELECT count(*) AS matches, total(won) AS wins, total(points) AS points, total(threes) AS threes,
            total(rebounds) AS rebounds, total(blocks) AS blocks, total(assists) AS assists, total(steals) AS steals,
            total(mvp) AS mvps, count(DISTINCT nullif(character, 0)) AS players
        FROM matches
        WHERE uid = {uid} AND NOT has_left AND ended IS NOT NULL
            AND (NOT {fromQueues} OR (mode <> {QueueKind.AgainstComputer} AND is_custom = 0))
        """,
        row => Enumerable.Range(0, row.FieldCount).ToDictionary(row.GetName, row.GetInt32))!;

    private int Done(Table.Row row)
        => (row.Text("rewards").Contains("title:", StringComparison.Ordinal) ? _fromQueues : _all)[row.Text("counts")];

    private bool IsDue(Table.Row row)
        => Done(row) >= row.Number("target") && !_taken.Contains(row.Number("id"));
}
