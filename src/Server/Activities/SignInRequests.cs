namespace BackEnd;

/// <summary>
/// Signing in: the first day of a week on which an account does so pays what the table has for day 1, the next for day 2,
/// and so on. Each week begins anew.
/// </summary>
public static class SignInRequests
{
    private static readonly Table s_days = Table.Of("sign_days");

    [News("login_new")]
    internal static int HasNews(World world, int uid) => StateOf(world, uid).IsSigned ? 0 : 1;

    [Request]
    public static object GetSignInfo(Call call)
    {
        (int day, bool isSigned) = StateOf(call.World, call.Account.Uid);
        return new
        {
            day,
            status = isSigned ? 1 : 0,

            // Its reader ends at the first end of a list.
            sign_list = s_days.Rows.Select(row => new { day = row.Number("day") }),
            day_rewards = s_days.Rows.Select(row => call.World.Bank.Describe(call.Account.Uid, row.Rewards("rewards"))),
        };
    }

    /// <summary>Takes today's reward.</summary>
    [Request]
    public static object SignUp(Call call)
    {
        (World world, int uid) = (call.World, call.Account.Uid);
        (int day, bool isSigned) = StateOf(world, uid);
        if (isSigned)
        {
            throw Refusal.ToCaller("already_sign", "already_sign");
        }

        if (call.Number("day") != day)
        {
            throw Refusal.ToCaller("other_day", "other_day");
        }

        world.Bank.Claim(uid, ClaimOf(world.Today.Number));
        Receipt receipt = world.Bank.Grant(uid, s_days.Find("day", day)!.Rewards("rewards"));
        world.News.Tell(uid);
        return Replies.Join(new { day, status = 1 }, receipt.Members);
    }

    private static (int Day, bool IsSigned) StateOf(World world, int uid)
    {
        Day today = world.Today;
        long before = world.Database.Number($"""
            SELECT count(*) FROM claims
            WHERE uid = {uid} AND what >= {ClaimOf(today.FirstOfWeek)} AND what < {ClaimOf(today.Number)}
            """);
        return ((int)before + 1, world.Bank.HasClaimed(uid, ClaimOf(today.Number)));
    }

    private static string ClaimOf(int day) => $"sign/{day}";
}
