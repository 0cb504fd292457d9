namespace BackEnd;

/// <summary>What was won on an earlier day and not taken before midnight comes by mail.</summary>
internal static class Leftovers
{
    public static void Send(World world, int uid)
    {
        SendChests(world, uid);
        if (Add(ClaimMatches(world, uid).Concat(new PlayTime(world, uid).ClaimEarlier())) is { Length: > 0 } rewards)
        {
            world.Mails.Send(uid, Letter.ForYesterday(rewards));
        }
    }

    /// <summary>The same for the chests of his club, which nobody can take any more who has left it.</summary>
    public static void SendChests(World world, int uid, bool isLeaving = false)
    {
        if (Add(world.ClubWeeks.ClaimLeftovers(uid, isLeaving)) is { Length: > 0 } chests)
        {
            world.Mails.Send(uid, Letter.FromClub(chests));
        }
    }

    /// <summary>One line for each kind: three quests would give coins three times.</summary>
    private static string Add(IEnumerable<Reward> rewards) => Reward.Write(rewards
        .GroupBy(reward => reward with { Value = 0 })
        .Select(same => same.Key with { Value = same.Sum(reward => reward.Value) }));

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
