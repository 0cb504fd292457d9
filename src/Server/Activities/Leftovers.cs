namespace BackEnd;

/// <summary>What was won on an earlier day and not taken before midnight comes by mail.</summary>
internal static class Leftovers
{
    public static void Send(World world, int uid)
    {
        if (world.ClubWeeks.ClaimLeftovers(uid) is { Count: > 0 } chests)
        {
            world.Mails.Send(uid, Letter.ForLastWeek(Reward.Write(chests)));
        }

        // One line for each kind: three quests would give coins three times.
        List<Reward> rewards = [.. ClaimMatches(world, uid)
            .Concat(new PlayTime(world, uid).ClaimEarlier())
            .GroupBy(reward => reward with { Value = 0 })
            .Select(same => same.Key with { Value = same.Sum(reward => reward.Value) })];
        if (rewards.Count > 0)
        {
            world.Mails.Send(uid, Letter.ForYesterday(Reward.Write(rewards)));
        }
    }

    /// <summary>
    /// Looks at the day on which an account has last played: on the days before it he was looked at then.
    /// </summary>
    private static IEnumerable<Reward> ClaimMatches(World world, int uid)
    {
        long last = world.Database.Number(
            $"SELECT max(ended) FROM matches WHERE uid = {uid} AND ended < {world.Today.Start}");
        Day day = Day.At(last);
        return last == 0 || !world.Bank.Claim(uid, $"leftovers/{day.Number}")
            ? []
            : WinBoxRequests.ClaimAll(world, uid, day).Concat(new Quests(world, uid, day).ClaimAll());
    }
}
