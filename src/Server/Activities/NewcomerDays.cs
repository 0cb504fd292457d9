namespace BackEnd;

/// <summary>
/// What an account gets on each of its first seven days. One that was missed can be had for a price, a week longer.
/// </summary>
internal sealed class NewcomerDays(World world, int uid)
{
    private static readonly Table s_days = Table.Of("newcomer_days");

    /// <summary>Whoever comes so shortly before midnight has his first day from then on, and until then, too.</summary>
    private const int LateSeconds = 2 * 3600;

    private readonly int _first = Day.At(world.Accounts.Get(uid).Created + LateSeconds).Number;

    /// <summary>The account's day, which begins with 1.</summary>
    private int Today => Math.Max(1, world.Today.Number - _first + 1);

    private bool IsOver => Today > 2 * s_days.Rows.Count;

    [News("_loginRed")]
    internal static int HasNews(World world, int uid)
    {
        NewcomerDays days = new(world, uid);
        return s_days.Find("day", days.Today) is not null && !days.IsTaken(days.Today) ? 1 : 0;
    }

    /// <summary>Whether one of them can still be had that gives something.</summary>
    public bool Give(Reward gift) => !IsOver && s_days.Rows.Any(row => row.Rewards("rewards").Contains(gift));

    /// <summary>All days, or none any more.</summary>
    public object Describe(bool isChinese) => new
    {
        curDay = Today,
        rewards = s_days.Rows.Where(_ => !IsOver).Select(row => new
        {
            id = row.Number("day"),
            day = row.Number("day"),
            name = isChinese ? $"第{row.Number("day")}天" : $"Day {row.Number("day")}",
            status = IsTaken(row.Number("day")) ? 1 : 0,
            rewards = world.Bank.Describe(uid, row.Rewards("rewards")),
            currency = Receipt.Describe(row.Rewards("price")),
            dt = new Day(_first + row.Number("day") - 1).Start,
        }),
    };

    /// <param name="day">Whose reward.</param>
    /// <param name="shown">When the player was shown his days. What was free then stays so after midnight.</param>
    public object Take(int day, Day shown)
    {
        if (IsOver || day > Today || s_days.Find("day", day) is not { } row)
        {
            throw Refusal.Toast("That day has not come yet.", "还没到这一天。");
        }

        if (!world.Bank.Claim(uid, ClaimOf(day)))
        {
            throw Refusal.Toast("You have taken it already.", "已经领取过了。");
        }

        if (day < Today && _first + day - 1 != shown.Number)
        {
            world.Bank.Charge(uid, row.Text("price"));
        }

        Receipt receipt = world.Bank.Grant(uid, row.Rewards("rewards"));
        world.News.Tell(uid);
        return receipt;
    }

    private static string ClaimOf(int day) => $"newcomer/{day}";

    private bool IsTaken(int day) => world.Bank.HasClaimed(uid, ClaimOf(day));
}
