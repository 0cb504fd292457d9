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

    /// <summary>Moves an account by the end of a match.</summary>
    public static void Move(Database database, int uid, bool isWon)
    {
        (int before, int best) = StandingOf(database, uid);
        int level = Math.Max(before + (isWon ? 1 : -1), FirstLevel);
        best = Math.Max(best, level);
        database.Execute($"""
            INSERT INTO regular_teams (uid, level, best) VALUES ({uid}, {level}, {best})
            ON CONFLICT DO UPDATE SET level = {level}, best = {best}
            """);
    }

    /// <summary>The three of an account; none while it has chosen nobody.</summary>
    public static int[] TeamOf(Database database, int uid) => database.Find(
        $"SELECT player1, player2, player3 FROM regular_teams WHERE uid = {uid} AND player1 > 0",
        row => new[] { row.GetInt32(0), row.GetInt32(1), row.GetInt32(2) }) ?? [];
}
