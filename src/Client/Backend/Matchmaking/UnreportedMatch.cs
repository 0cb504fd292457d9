/// <summary>
/// The match against the computer that is being played. The back end pays only for one that it knows to have begun, and
/// nobody confirms that word: it is said again over every new connection until the report goes out. Said later, it would
/// make a second match of a report that is repeated.
/// </summary>
internal static class UnreportedMatch
{
    private const int StatusAgainstComputer = 3;

    private static bool s_isPlayed;

    public static void Begin()
    {
        s_isPlayed = true;
        Announce();
    }

    public static void Announce()
    {
        if (s_isPlayed)
        {
            HttpModule.instance.ResetMatchStatus(StatusAgainstComputer);
        }
    }

    /// <summary>It is being reported, or was given up.</summary>
    public static void End() => s_isPlayed = false;
}
