namespace BackEnd;

/// <summary>A match that an account has played to its end, or left.</summary>
/// <param name="Mode">What it counts as, by the client's numbers.</param>
/// <param name="Character">Whom the player has played himself.</param>
/// <param name="IsWon">Whether he has won it.</param>
/// <param name="IsMvp">Whether he was its most valuable player.</param>
internal sealed record PlayedMatch(int Mode, int Character, bool IsWon, bool IsMvp) : Figures
{
    /// <summary>All that an account has played, the earliest first.</summary>
    public static List<PlayedMatch> Of(Database database, int uid) => database.All(
        $"""
        SELECT mode, character, won, mvp, points, threes, rebounds, blocks, assists, steals, loose_balls FROM matches
        WHERE uid = {uid} AND ended IS NOT NULL ORDER BY ended, id
        """,
        row => new PlayedMatch(row.GetInt32(0), row.GetInt32(1), row.GetBoolean(2), row.GetBoolean(3))
        {
            Points = row.GetInt32(4),
            Threes = row.GetInt32(5),
            Rebounds = row.GetInt32(6),
            Blocks = row.GetInt32(7),
            Assists = row.GetInt32(8),
            Steals = row.GetInt32(9),
            LooseBalls = row.GetInt32(10),
        });

    /// <summary>The most matches in a row that were won.</summary>
    public static int LongestStreak(IEnumerable<PlayedMatch> matches)
    {
        (int now, int longest) = (0, 0);
        foreach (PlayedMatch match in matches)
        {
            now = match.IsWon ? now + 1 : 0;
            longest = Math.Max(longest, now);
        }

        return longest;
    }
}
