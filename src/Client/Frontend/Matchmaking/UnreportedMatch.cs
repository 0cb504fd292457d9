/// <summary>
/// The match against the computer that is being played. The back end pays only for one that it knows to have begun, and
/// nobody confirms that word: it is said again over every new connection until the report goes out. Said later, it would
/// make a second match of a report that is repeated.
/// </summary>
internal static class UnreportedMatch
{
    private const int StatusAgainstComputer = 3;

    /// <summary>He practises, or watches a replay. That is not paid, and his party keeps his place.</summary>
    private const int StatusAside = 4;

    /// <summary>What the back end is told of it; 0 for nothing.</summary>
    private static int s_status;

    public static void Begin(bool isPaid = true)
    {
        s_status = isPaid ? StatusAgainstComputer : StatusAside;
        Announce();
    }

    public static void Announce()
    {
        if (s_status != 0)
        {
            HttpModule.instance.ResetMatchStatus(s_status);
        }
    }

    /// <summary>It is being reported, or was given up.</summary>
    public static void End() => s_status = 0;
}
