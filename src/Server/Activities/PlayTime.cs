namespace BackEnd;

/// <summary>How long an account has been in the game on a day, and what that pays.</summary>
internal sealed class PlayTime(World world, int uid)
{
    private const int CanBeTaken = 1;
    private const int IsAwaited = 2;

    private static readonly Table.Row s_prize = Table.Of("play_times").Rows[0];

    /// <summary>When he has come, by the clock as it is set now; now for somebody who is not here.</summary>
    private long Since
        => world.Now - (world.Players.Find(uid) is { } player ? (long)(world.Uptime - player.Since).TotalSeconds : 0);

    /// <summary>Keeps the time of somebody who leaves.</summary>
    public static void Keep(World world, Player player)
    {
        // Only one day is kept, and what an earlier one pays goes with it.
        Leftovers.Send(world, player.Uid);
        long seconds = new PlayTime(world, player.Uid).SecondsOn(world.Today);
        world.Database.Execute($"INSERT OR REPLACE INTO play_times VALUES ({player.Uid}, {world.Today.Number}, {seconds})");
    }

    public object Describe() => new
    {
        serverTime = world.Now,
        remain = MissingOn(world.Today),
        day = 1,
        result = world.Bank.HasClaimed(uid, ClaimOf(world.Today)) ? 0
            : MissingOn(world.Today) == 0 ? CanBeTaken : IsAwaited,
        config = new { time_to = "24:00", limit_rewards = world.Bank.Describe(uid, s_prize.Rewards("rewards")) },
    };

    public Receipt Take() => MissingOn(world.Today) == 0 && world.Bank.Claim(uid, ClaimOf(world.Today))
        ? world.Bank.Grant(uid, s_prize.Rewards("rewards")).With(Describe())
        : throw Refusal.Toast("There is nothing to take yet.", "还没有可以领取的奖励。");

    /// <summary>Claims what earlier days pay, as far as their time is known, and says what that gives.</summary>
    public IEnumerable<Reward> ClaimEarlier()
    {
        int kept = (int)world.Database.Number($"SELECT day FROM play_times WHERE uid = {uid}");
        int[] days = [kept, .. Enumerable.Range(Day.At(Since).Number, Math.Max(0, world.Today.Number - Day.At(Since).Number))];
        return days.Distinct()
            .Select(number => new Day(number))
            .Where(day => day.Number < world.Today.Number && MissingOn(day) == 0 && world.Bank.Claim(uid, ClaimOf(day)))
            .SelectMany(_ => s_prize.Rewards("rewards"));
    }

    private static string ClaimOf(Day day) => $"played/{day.Number}";

    private long MissingOn(Day day) => Math.Max(0, (s_prize.Number("minutes") * 60) - SecondsOn(day));

    private long SecondsOn(Day day)
    {
        long here = Math.Max(0, Math.Min(world.Now, day.End + 1) - Math.Max(Since, day.Start));
        return here + world.Database.Number($"SELECT seconds FROM play_times WHERE uid = {uid} AND day = {day.Number}");
    }
}
