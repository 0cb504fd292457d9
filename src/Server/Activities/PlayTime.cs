namespace BackEnd;

/// <summary>How long accounts have been in the game today, and what that pays.</summary>
internal sealed class PlayTime(World world, int uid)
{
    private const int CanBeTaken = 1;
    private const int IsAwaited = 2;

    private static readonly Table.Row s_prize = Table.Of("play_times").Rows[0];

    private string Claim => $"played/{world.Today.Number}";

    private long Missing => Math.Max(0, (s_prize.Number("minutes") * 60) - Seconds);

    private long Seconds
    {
        get
        {
            // A clock that was put back would take seconds off.
            long since = world.Players.Find(uid) is { } player ? Math.Max(player.Since, world.Today.Start) : world.Now;
            return Math.Max(0, world.Now - since) + world.Database.Number(
                $"SELECT seconds FROM play_times WHERE uid = {uid} AND day = {world.Today.Number}");
        }
    }

    /// <summary>Keeps the time of somebody who leaves.</summary>
    public static void Keep(World world, Player player)
    {
        long seconds = new PlayTime(world, player.Uid).Seconds;
        world.Database.Execute($"INSERT OR REPLACE INTO play_times VALUES ({player.Uid}, {world.Today.Number}, {seconds})");
    }

    public object Describe() => new
    {
        serverTime = world.Now,
        remain = Missing,
        day = 1,
        result = world.Bank.HasClaimed(uid, Claim) ? 0 : Missing == 0 ? CanBeTaken : IsAwaited,
        config = new { time_to = "24:00", limit_rewards = Receipt.Describe(s_prize.Rewards("rewards")) },
    };

    public Receipt Take() => Missing == 0 && world.Bank.Claim(uid, Claim)
        ? world.Bank.Grant(uid, s_prize.Rewards("rewards")).With(Describe())
        : throw Refusal.Toast("There is nothing to take yet.", "还没有可以领取的奖励。");
}
