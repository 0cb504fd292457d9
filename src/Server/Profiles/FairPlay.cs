namespace BackEnd;

/// <summary>
/// An account's reputation, of which 100 is spotless. Who leaves matches between people for good loses some, and earns
/// it back by finishing others. With a low one they pay half, and some are closed to him until he has finished others.
/// </summary>
internal static class FairPlay
{
    private const int Spotless = 100;

    /// <summary>The credit after a match between people.</summary>
    public static int After(int credit, bool hasLeft) => Math.Clamp(
        credit + (hasLeft ? -Economy.Rule("credit_left") : Economy.Rule("credit_finished")), 0, Spotless);

    /// <summary>An account's credit, and what it takes to play ranked matches, or in a party of three.</summary>
    public static object Describe(Account account) => new
    {
        credit = account.Credit,
        credit_ranked = Economy.Rule("credit_ranked"),
        credit_party = Economy.Rule("credit_party"),
    };

    /// <summary>Refuses players for a match if the credit of one is too low for it.</summary>
    public static void Check(QueueKind kind, IEnumerable<Player> players, bool isParty)
    {
        int least = kind.Type == QueueKind.Ranked ? Economy.Rule("credit_ranked")
            : isParty && kind.SideSize == 3 ? Economy.Rule("credit_party")
            : 0;
        if (players.FirstOrDefault(player => player.Account.Credit < least) is { Name: var name })
        {
            throw Refusal.Toast(
                $"This takes a credit of {least}, which {name} lacks. Matches with people in which the computer fills in for nobody raise it.",
                $"需要{least}点信誉值，{name}还不够。打完电脑没有补位的真人对战就能提升。");
        }
    }

    /// <summary>What such a match earns somebody with that credit.</summary>
    public static Earnings Judge(int credit, Earnings earnings) => credit >= Economy.Rule("credit_fair")
        ? earnings
        : new(
            earnings.Exp / 2,
            [.. earnings.Rewards.Select(reward => reward with { Value = reward.Value / 2 }).Where(reward => reward.Value > 0)]);
}
