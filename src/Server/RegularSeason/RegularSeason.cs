namespace BackEnd;

/// <summary>
/// The regular season: matches against the three of another account, whom the computer plays. Each win raises an account's level
/// there, each defeat lowers it.
/// </summary>
internal static class RegularSeason
{
    /// <summary>The client's number for such a match.</summary>
    public const int Mode = 7;

    private const int FirstLevel = 1;

    /// <summary>An account's level, and the best that it has had.</summary>
    public static (int Level, int Best) StandingOf(Database database, int uid) => database.Find<(int, int)?>(
        $"SELECT level, best FROM regular_teams WHERE uid = {uid}",
        row => (row.GetInt32(0), row.GetInt32(1))) ?? (FirstLevel, FirstLevel);

    /// <summary>Takes the level that a defeat costs when a match begins: who gives it up, or closes the game, has lost.</summary>
    public static void Begin(Database database, int uid)
    {
        (int before, int best) = StandingOf(database, uid);
        Write(database, uid, before - 1, best, stake: before);
    }

    /// <summary>Moves an account by the end of a match, from where it stood at its beginning.</summary>
    public static void End(Database database, int uid, bool isWon)
    {
        (int now, int best) = StandingOf(database, uid);
        long stake = database.Number($"SELECT stake FROM regular_teams WHERE uid = {uid}");
        int before = stake == 0 ? now : (int)stake;
        Write(database, uid, before + (isWon ? 1 : -1), best, stake: 0);
    }

    /// <summary>The three of an account; none while it has chosen nobody.</summary>
    public static int[] TeamOf(Database database, int uid) => database.Find(
        $"SELECT player1, player2, player3 FROM regular_teams WHERE uid = {uid} AND player1 > 0",
        row => new[] { row.GetInt32(0), row.GetInt32(1), row.GetInt32(2) }) ?? [];

    private static void Write(Database database, int uid, int level, int best, int stake)
    {
        level = Math.Max(level, FirstLevel);
        best = Math.Max(best, level);
        database.Execute($"""
            INSERT INTO regular_teams (uid, level, best, stake) VALUES ({uid}, {level}, {best}, {stake})
            ON CONFLICT DO UPDATE SET level = {level}, best = {best}, stake = {stake}
            """);
    }
}
