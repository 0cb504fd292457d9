namespace BackEnd;

/// <summary>
/// An account's reputation, of which 100 is spotless. Who leaves matches between people for good loses some, and earns
/// it back by finishing others. With a low one they pay half.
/// </summary>
internal static class FairPlay
{
    private const int Spotless = 100;

    /// <summary>The credit after a match between people.</summary>
    public static int After(int credit, bool hasLeft) => Math.Clamp(
        credit + (hasLeft ? -Economy.Rule("credit_left") : Economy.Rule("credit_finished")), 0, Spotless);

    /// <summary>What such a match earns somebody with that credit.</summary>
    public static Earnings Judge(int credit, Earnings earnings) => credit >= Economy.Rule("credit_fair")
        ? earnings
        : new(
            earnings.Exp / 2,
            [.. earnings.Rewards.Select(reward => reward with { Value = reward.Value / 2 }).Where(reward => reward.Value > 0)]);
}
