/*
 * Gives each of the sample's other accounts a team and a level, counting up from 1, so that
 * GetRegularInfo has people to offer.
 */
namespace BackEnd;

public static class RegularSeasonSample
{
    /// <summary>Others who can be met.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, int uid) in sample.Others.Index())
        {
            sample.Database.Execute($"""
                INSERT INTO regular_teams (uid, level, best, player1, player2, player3)
                VALUES ({uid}, {index + 1}, {index + 1}, 5, {(index % 2 == 0 ? 14 : 18)}, 4)
                """);
        }
    }
}
