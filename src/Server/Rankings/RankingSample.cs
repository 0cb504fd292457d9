/*
 * Gives each account of the sample up to 12 matches in mode 3, fewer if sample.Lines is less, so
 * that the rankings have different totals to sort.
 */
namespace BackEnd;

public static class RankingSample
{
    /// <summary>Matches between people, of which each has won and lost some more.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, int uid) in sample.Others.Append(sample.Uid).Index())
        {
            for (int match = 0; match < sample.Lines && match < 12; match++)
            {
                // With 12 matches, index 7 wins 7 and is MVP in 2.
                sample.Database.Execute($"""
                    INSERT INTO matches (uid, mode, begun, ended, report, character, won, mvp)
                    VALUES ({uid}, 3, {sample.World.Now}, {sample.World.Now}, '', {(index % 2 == 0 ? 2 : 5)},
                        {match < index % 12}, {match < index % 5})
                    """);
            }
        }
    }
}
